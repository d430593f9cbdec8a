#pragma once

#include "engine/tasks/After.h"

#include <utility>

namespace Ambrell
{

// Later calls that can all be stopped together. They end with their owner like any other, and are dropped when it
// returns to its pool. An empty std::function does nothing.
class DelayedCall
{
public:
    // After so much game time, never inside the call.
    template<Engine::Owner T, class Action>
    static Engine::Routine Run(Engine::Seconds delay, const T& owner, Action action)
    {
        return Start(Engine::Delay(delay), owner, std::move(action));
    }

    // At the end of this frame, or so many frames later.
    template<Engine::Owner T, class Action>
    static Engine::Routine RunAfterFrames(int framesDelay, const T& owner, Action action)
    {
        return Start(Engine::FrameEnd(framesDelay), owner, std::move(action));
    }

    template<Engine::Owner T, class Action>
    static Engine::Routine RunNextFrame(const T& owner, Action action)
    {
        return Start(Engine::NextFrame(), owner, std::move(action));
    }

    static void Stop(const Engine::Routine& call) { call.Stop(); }
    static void StopAll() { std::exchange(_pending, {}).Cancel(); }

private:
    template<class Wait, class T, class Action>
    static Engine::Routine Start(Wait wait, const T& owner, Action action)
    {
        return Engine::Routine(
            Engine::CallWhenOver(Engine::LifetimeOf(owner), std::move(wait), std::move(action), _pending.Token()));
    }

    static inline Engine::CancellationSource _pending;
};

} // namespace Ambrell
