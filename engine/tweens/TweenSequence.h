#pragma once

#include "engine/tweens/Tween.h"

namespace Engine
{

// A tween that is made of others:
//
//     _sequence = Sequence()
//         .Append(ScaleTo(_icon, 1.2f, 0.3f).Ease(Ease::OutCubic))
//         .Join(Fade(_sprite, 1, 0.3f))
//         .AppendInterval(0.2f)
//         .AppendCallback(*this, &Indicator::OnShown)
//         .Loops(2, Loop::BackAndForth);
//
// What is put into it runs as a part of it. An empty handle takes no time. Keep a sequence as a Tween.
class TweenSequence final : public Tween
{
public:
    // Starts when everything before it has ended.
    TweenSequence Append(Tween member) const;
    // Starts together with what was appended last.
    TweenSequence Join(Tween member) const;
    // Starts so many seconds after the beginning.
    TweenSequence Insert(float seconds, Tween member) const;

    TweenSequence AppendInterval(float seconds) const;

    // Callbacks run once in every loop.
    template<class... Call>
        requires std::constructible_from<TweenCallback, Call...>
    TweenSequence AppendCallback(Call&&... call) const
    {
        return Append(Calling(TweenCallback(std::forward<Call>(call)...)));
    }
    template<class... Call>
        requires std::constructible_from<TweenCallback, Call...>
    TweenSequence JoinCallback(Call&&... call) const
    {
        return Join(Calling(TweenCallback(std::forward<Call>(call)...)));
    }
    template<class... Call>
        requires std::constructible_from<TweenCallback, Call...>
    TweenSequence InsertCallback(float seconds, Call&&... call) const
    {
        return Insert(seconds, Calling(TweenCallback(std::forward<Call>(call)...)));
    }

    // Everything that is in it by now starts later.
    TweenSequence PushBack(float seconds) const;

private:
    friend TweenSequence Sequence();
    explicit TweenSequence(Tween sequence) : Tween(sequence) {}

    static Tween Calling(TweenCallback callback);
};

TweenSequence Sequence();

// A call that can be killed, asked whether it is still to come, and put into a sequence.
template<class... Call>
    requires std::constructible_from<TweenCallback, Call...>
Tween CallAfter(float seconds, Call&&... call)
{
    return Sequence().AppendInterval(seconds).AppendCallback(std::forward<Call>(call)...);
}

} // namespace Engine
