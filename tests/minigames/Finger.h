#pragma once

#include "tests/minigames/Aim.h"

#include <functional>
#include <source_location>
#include <vector>

namespace Tarmora::Test
{

// One finger on the screen. The game's frames run while it acts or waits; what it can't do throws, and fails the test.
class Finger
{
public:
    using Condition = std::function<bool()>;
    using Line = std::source_location;

    // Speeds are pixels a second on a screen of 540 x 960. On another one the finger is as quick for the eye. With
    // SKYQUAY_FINGER=3 in the environment it is three times as quick.
    static constexpr float ThumbSpeed = 900;

    explicit Finger(std::function<void()> runFrame) : _runFrame(std::move(runFrame)) {}

    bool IsDown() const { return _isDown; }
    // Where it is, or was last: pixels from the top-left.
    Engine::Vector2 Position() const { return _position; }

    // --- Gestures. Each begins and ends with the finger up. ---

    // Takes three frames.
    void Tap(const Aim& aim);
    void Drag(const Aim& from, const Aim& to, float speed = ThumbSpeed) { DragAlong({from, to}, speed); }
    void DragAlong(const std::vector<Aim>& way, float speed = ThumbSpeed);
    void HoldUntil(const Aim& aim, const Condition& isSo, Line line = Line::current());

    // --- Their parts. Each takes a frame at least. ---

    void Press(const Aim& aim);
    // Until it is there.
    void MoveTo(const Aim& aim, float speed = ThumbSpeed);
    // For one frame, as when steering. True if it is there.
    bool MoveTowards(const Aim& aim, float speed = ThumbSpeed);
    // Does nothing if it is up.
    void Lift();

    // --- Waiting, up or down ---

    // So many sixtieths of a second.
    void Wait(int frames);
    // Not at all if it is so already. Throws after a minute of the game's time, naming the line that waits.
    void WaitUntil(const Condition& isSo, Line line = Line::current());

    // Does something with this finger, but breaks off after the first frame in which the condition holds.
    void DoUntil(const Condition& isOver, const std::function<void()>& action);

private:
    void RunFrame();
    Engine::Vector2 FromBottomLeft() const;

    std::function<void()> _runFrame;
    Condition _isOver;
    Engine::Vector2 _position{0, 0};
    bool _isDown = false;
};

} // namespace Tarmora::Test
