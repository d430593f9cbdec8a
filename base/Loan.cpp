/*
 * Marks a thing as lent or given back; End also kills its tweens and the tasks of its components.
 */
#include "base/Loan.h"

#include "engine/objects/Lifecycle.h"
#include "engine/objects/SceneObject.h"
#include "engine/tasks/Tasks.h"
#include "engine/tweens/Tweens.h"

namespace Ambrell::Loan
{

void Begin(Engine::SceneObject& thing) { Engine::Lifecycle::SetOnLoan(thing, true); }

void End(Engine::SceneObject& thing)
{
    Engine::Lifecycle::SetOnLoan(thing, false);
    Engine::Tweens::KillAll(thing);
    // Tasks are ended by the id of their owner, hence one call per component.
    for (const Engine::Ref<Engine::Component>& component : thing.FindAll<Engine::Component>())
        Engine::Tasks::OwnerEnded(component.Id());
}

} // namespace Ambrell::Loan
