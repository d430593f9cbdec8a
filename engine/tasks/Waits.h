#pragma once

#include "engine/platform/Clock.h"
#include "engine/tasks/Coroutine.h"

#include <chrono>
#include <concepts>
#include <cstdint>
#include <utility>

// What a coroutine can wait for: `co_await Delay(350ms);`. Tasks and tweens can be awaited as well.
namespace Engine
{

using Seconds = std::chrono::duration<double>;

// Whose time a delay runs in: the game's; the same without the limit for long frames; or the real one, pauses included.
enum class TimeKind : std::uint8_t
{
    Game,
    Unscaled,
    Real
};

// Goes on at a later frame's point for waits.
class [[nodiscard("co_await it")]] Frames final : public Wait
{
public:
    explicit Frames(int count) : _end(Clock::Frame() + count) {}
    bool IsOver() override { return Clock::Frame() >= _end; }

private:
    std::int64_t _end;
};

inline Frames NextFrame() { return Frames(1); }

// Goes on after the frame was drawn, or so many frames later at that point.
class [[nodiscard("co_await it")]] FrameEnd final : public Wait
{
public:
    explicit FrameEnd(int later = 0) : _later(later) {}
    bool IsOver() override { return _later-- <= 0; }
    void Begin(Coroutine& waiting) { waiting.WaitAt(FramePoint::FrameEnd, this); }

private:
    int _later;
};

// Goes on at the first point for waits that comes after that time, at once never.
class [[nodiscard("co_await it")]] Delay final : public Wait
{
public:
    explicit Delay(Seconds duration, TimeKind time = TimeKind::Game);
    bool IsOver() override;

private:
    double _end;
    TimeKind _time;
};

// Goes on at the first point for waits that finds the condition true. Inside the call it isn't asked.
template<std::predicate Condition>
class [[nodiscard("co_await it")]] Until final : public Wait
{
public:
    explicit Until(Condition condition) : _condition(std::move(condition)) {}
    bool IsOver() override { return _condition(); }

private:
    Condition _condition;
};

} // namespace Engine
