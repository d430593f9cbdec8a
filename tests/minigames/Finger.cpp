/*
 * Turns gestures into touch events for the input feed and runs the game's frames while they last.
 * Each event is fed before a frame runs, so the game meets it in that frame. The frames go through
 * RunFrame, where DoUntil's condition is checked and can end a gesture midway by an exception. A
 * gesture cut short like that may leave the finger down.
 */
#include "tests/minigames/Finger.h"

#include "engine/objects/Numbers.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"

#include <cstdlib>
#include <stdexcept>
#include <string>
#include <utility>

namespace Tarmora::Test
{

using namespace Engine;

namespace
{

constexpr double LongestWait = 60;

float Quickness()
{
    // Read once, at the first movement; a text that isn't a number makes std::stof throw.
    static const char* const wanted = std::getenv("SKYQUAY_FINGER");
    static const float quickness = wanted ? std::stof(wanted) : 1;
    return quickness;
}

// Leaves the action of a DoUntil.
struct BreakOff
{};

} // namespace

void Finger::Tap(const Aim& aim)
{
    Press(aim);
    RunFrame();
    Lift();
}

void Finger::DragAlong(const std::vector<Aim>& way, float speed)
{
    Press(way.at(0));
    // A thumb rests for a moment at both ends.
    RunFrame();
    for (std::size_t i = 1; i < way.size(); ++i)
        MoveTo(way[i], speed);
    RunFrame();
    Lift();
}

void Finger::HoldUntil(const Aim& aim, const Condition& isSo, Line line)
{
    Press(aim);
    WaitUntil(isSo, line);
    Lift();
}

void Finger::Press(const Aim& aim)
{
    if (_isDown)
        throw std::logic_error("The finger is down already");
    _position = aim.OnScreen();
    _isDown = true;
    InputFeed::TouchBegan(0, FromBottomLeft());
    RunFrame();
}

void Finger::MoveTo(const Aim& aim, float speed)
{
    const double end = Clock::UnscaledTime() + LongestWait;
    while (!MoveTowards(aim, speed))
        if (Clock::UnscaledTime() > end)
            throw std::runtime_error("The finger doesn't catch up with its aim");
}

bool Finger::MoveTowards(const Aim& aim, float speed)
{
    if (!_isDown)
        throw std::logic_error("The finger has to be down to move");
    const Vector2 target = aim.OnScreen();
    // At a speed of 900 and 60 frames a second this is 15 pixels, which PixelScale then fits to
    // the screen.
    const float way = speed * Quickness() * static_cast<float>(Clock::UnscaledFrameTime());
    _position = Engine::MoveTowards(_position, target, way * Aim::PixelScale());
    InputFeed::TouchMoved(0, FromBottomLeft());
    RunFrame();
    return _position == target;
}

void Finger::Lift()
{
    // The flag falls before the last frame runs, so the finger counts as up even if that frame
    // throws.
    if (!std::exchange(_isDown, false))
        return;
    InputFeed::TouchEnded(0, FromBottomLeft());
    RunFrame();
}

void Finger::Wait(int frames)
{
    // The hundredth of a step absorbs rounding: Wait(30) ends at 29.99 steps, which the 30th frame
    // passes, so there is no 31st.
    const double end = Clock::UnscaledTime() + (frames - 0.01) * Clock::Step;
    while (Clock::UnscaledTime() < end)
        RunFrame();
}

void Finger::WaitUntil(const Condition& isSo, Line line)
{
    for (const double end = Clock::UnscaledTime() + LongestWait; !isSo();) {
        if (Clock::UnscaledTime() > end)
            throw std::runtime_error(std::string(line.file_name()) + ":" + std::to_string(line.line()) +
                                     " has waited in vain for a minute");
        RunFrame();
    }
}

void Finger::DoUntil(const Condition& isOver, const std::function<void()>& action)
{
    // Conditions nest: an inner DoUntil also stops for the outer one, and then passes the
    // exception on so that the outer action ends too. Each way out puts the outer condition back,
    // because the lambda refers to this call's locals.
    const Condition outer = _isOver;
    _isOver = [&] { return isOver() || (outer && outer()); };
    try {
        action();
    } catch (const BreakOff&) {
        _isOver = outer;
        if (outer && outer())
            throw;
    } catch (...) {
        _isOver = outer;
        throw;
    }
    _isOver = outer;
}

void Finger::RunFrame()
{
    // Whatever else a test does within the frame isn't part of the action, and is never broken off.
    Condition isOver = std::exchange(_isOver, {});
    _runFrame();
    _isOver = std::move(isOver);
    if (_isOver && _isOver())
        throw BreakOff();
}

Vector2 Finger::FromBottomLeft() const { return {_position.x, static_cast<float>(Screen::Height()) - _position.y}; }

} // namespace Tarmora::Test
