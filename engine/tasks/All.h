#pragma once

#include "engine/tasks/Task.h"

#include <concepts>
#include <utility>
#include <vector>

namespace Engine
{

// Ends with the last of them, and then throws the first error. Their results can be asked for afterwards: await each.
Task<> All(std::vector<Task<>> tasks);

// Makes a task of whatever can be awaited.
inline Task<> AsTask(Task<> task) { return task; }

template<class Awaited>
    requires(!std::derived_from<Awaited, TaskHandle>)
Task<> AsTask(Awaited awaited)
{
    co_await std::move(awaited);
}

// The same for tasks, tweens and waits side by side: `co_await All(Fly(), Delay(1s));`.
template<class... Awaited>
    requires(sizeof...(Awaited) > 1)
Task<> All(Awaited... awaited)
{
    return All(std::vector<Task<>>{AsTask(std::move(awaited))...});
}

} // namespace Engine
