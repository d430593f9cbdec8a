/*
 * Ties tasks to a component, so that they can be stopped together.
 */
#include "engine/tasks/Routine.h"

#include "engine/objects/Component.h"
#include "engine/objects/SceneObject.h"

namespace Engine
{

Routine StartRoutine(const Component& host, Task<> task)
{
    const Routine routine(std::move(task));
    // The task has already run to its first wait, so an inactive host cuts off just the rest.
    if (host.Object().IsActiveInHierarchy())
        routine.BecomeRoutine(host.Id());
    else
        routine.Stop();
    return routine;
}

void StopRoutines(const Component& host) { Tasks::StopRoutines(host.Id()); }

} // namespace Engine
