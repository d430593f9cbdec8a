#pragma once

#include "engine/tweens/Ease.h"
#include "engine/tweens/TweenCallback.h"

#include <concepts>
#include <cstdint>
#include <utility>

namespace Engine
{

class Curve;
class Coroutine;

enum class Loop : std::uint8_t
{
    Restart,      // each from the values that the first one started from
    BackAndForth, // every second one backwards
    AddUp         // each goes on from where the one before it ended
};

inline constexpr int Endless = -1;

// A handle to a motion, a call or a whole sequence that runs by itself:
//
//     _tween = MoveLocal(_icon, {0, 2, 0}, 0.4f).Ease(Ease::OutBack).Delay(0.1f).OnCompleted(*this, &Icon::OnShown);
//
// It owns nothing: dropping or overwriting it stops nothing. An empty one, or one whose motion is over, takes every
// call and does nothing.
//
// Nothing moves before the next tween step. A motion reads where it starts when its turn comes, after its delay. It
// ends without a word when its target is gone.
class Tween
{
public:
    Tween() = default;

    // --- Set these before the motion starts ---

    // OutQuad, if nothing is said; Linear for a sequence.
    Tween Ease(Engine::Ease ease) const;
    Tween Ease(const Curve& curve) const;
    // Once, before the first loop. A member of a sequence waits in every loop of that sequence.
    Tween Delay(float seconds) const;
    Tween Loops(int count, Loop kind = Loop::Restart) const;
    // In seconds of real time. Says nothing for a member of a sequence.
    Tween InRealTime() const;

    // --- Callbacks. Several of a kind run in the order in which they were added. ---

    // Before the start values are read.
    template<class... Call>
        requires std::constructible_from<TweenCallback, Call...>
    Tween OnStarted(Call&&... call) const
    {
        return Add(TweenMoment::Started, TweenCallback(std::forward<Call>(call)...));
    }

    // After each step.
    template<class... Call>
        requires std::constructible_from<TweenCallback, Call...>
    Tween OnUpdated(Call&&... call) const
    {
        return Add(TweenMoment::Updated, TweenCallback(std::forward<Call>(call)...));
    }

    // At the end of the last loop; for a member in every loop of its sequence.
    template<class... Call>
        requires std::constructible_from<TweenCallback, Call...>
    Tween OnCompleted(Call&&... call) const
    {
        return Add(TweenMoment::Completed, TweenCallback(std::forward<Call>(call)...));
    }

    // Exactly once, when it is over: inside Kill, or after it completed. For a member when the whole sequence is over.
    template<class... Call>
        requires std::constructible_from<TweenCallback, Call...>
    Tween OnEnded(Call&&... call) const
    {
        return Add(TweenMoment::Ended, TweenCallback(std::forward<Call>(call)...));
    }

    // --- At any time ---

    // 3 runs three times as fast from now on.
    Tween TimeScale(float scale) const;
    // A paused one still ends with its target.
    Tween Pause() const;
    Tween Play() const;
    Tween SetPaused(bool isPaused) const { return isPaused ? Pause() : Play(); }
    // Ends it where it stands.
    void Kill() const;
    // Brings it to its end at once, with all that happens until then; an endless one to the end of the present loop.
    void Complete() const;

    // True from the beginning, until it is over. A member is over when its part is.
    explicit operator bool() const;
    // The same, unless it is paused.
    bool IsPlaying() const;

    // `co_await tween` goes on after the tween step in which it is over, and tells whether it completed: false after a
    // kill, or when its target was gone.
    bool IsReady() const { return !*this; }
    void Begin(Coroutine& waiting) const;
    bool Result() const;

    bool operator==(const Tween&) const = default;

protected:
    friend class TweenStore;

    Tween(std::uint32_t slot, std::uint32_t use) : _slot(slot), _use(use) {}
    Tween Add(TweenMoment moment, TweenCallback callback) const;

private:
    std::uint32_t _slot = 0;
    std::uint32_t _use = 0;
};

} // namespace Engine
