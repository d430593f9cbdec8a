/*
 * Gives pools a far-off, persistent root for idle things and marks things as lent or given back.
 * End also kills the tweens and walks down the tree to end the tasks begun there.
 */
#include "base/ObjectPool/Loan.h"

#include "engine/objects/Lifecycle.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneObject.h"
#include "engine/tasks/Tasks.h"
#include "engine/tweens/Tweens.h"

namespace Ambrell::Loan
{

namespace
{

void EndCoroutines(const Engine::SceneObject& object)
{
    // An object and its components have ids of their own, and either may own tasks, so both are
    // ended before the children's turn.
    Engine::Tasks::OwnerEnded(object.Id());
    for (const Engine::Component* component : object.Components())
        Engine::Tasks::OwnerEnded(component->Id());
    for (const Engine::SceneObject* child : object.Children())
        EndCoroutines(*child);
}

} // namespace

Engine::SceneObject& MakeRoot(const std::string& name)
{
    Engine::SceneObject& root = Engine::SceneObject::Create(name).SetPosition({1000, 1000, 0});
    MakePersistent(root);
    return root;
}

void Begin(Engine::SceneObject& thing) { Engine::Lifecycle::SetOnLoan(thing, true); }

void End(Engine::SceneObject& thing)
{
    Engine::Lifecycle::SetOnLoan(thing, false);
    Engine::Tweens::KillAll(thing);
    EndCoroutines(thing);
}

} // namespace Ambrell::Loan
