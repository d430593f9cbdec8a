#pragma once

#include "engine/objects/Guard.h"
#include "engine/tasks/CallWithFirst.h"
#include "engine/tasks/Lifetime.h"
#include "engine/tasks/Routine.h"
#include "engine/tasks/Waits.h"

#include <utility>

// Later calls: `After(0.3s, *this, [this] { Hide(); });`. They are dropped when their owner is gone or returns to its
// pool, not when it rests, and when their handle stops them. An empty std::function does nothing.
namespace Engine
{

// What the later calls have in common.
template<class Waited, class Action>
Task<> CallWhenOver(const Tracked& owner, Waited wait, Action action, CancellationToken token = {})
{
    co_await StopWith(std::move(token));
    co_await std::move(wait);
    if constexpr (requires { action == nullptr; }) {
        if (action == nullptr)
            co_return;
    }
    Guard(&owner, [&] { CallWithFirst(action); });
}

// At the first point for waits after that time, never inside the call.
template<Owner T, class Action>
Routine After(Seconds delay, const T& owner, Action action, TimeKind time = TimeKind::Game)
{
    return Routine(CallWhenOver(LifetimeOf(owner), Delay(delay, time), std::move(action)));
}

// At the next frame's point for waits.
template<Owner T, class Action>
Routine OnNextFrame(const T& owner, Action action)
{
    return Routine(CallWhenOver(LifetimeOf(owner), NextFrame(), std::move(action)));
}

// At the end of this frame, or so many frames later.
template<Owner T, class Action>
Routine AfterFrames(int count, const T& owner, Action action)
{
    return Routine(CallWhenOver(LifetimeOf(owner), FrameEnd(count), std::move(action)));
}

} // namespace Engine
