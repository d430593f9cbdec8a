#include "debug/PanelGesture.h"

#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"

#include <cmath>
#include <glm/geometric.hpp>

namespace Tarmora
{

using Engine::Vector2;

namespace
{

// A finger that has moved so many units drags; one that has rested so many seconds holds.
constexpr float Slop = 10;
constexpr float HoldSeconds = 0.2f;
constexpr float UnitsPerNotch = 60;
// A gliding list keeps this share of its speed after a second.
constexpr float GlideKept = 0.02f;
// A press on a list that glides faster, in units a second, only stops it.
constexpr float CatchSpeed = 100;

} // namespace

void PanelGesture::Step(const Engine::Mouse& pointer, float seconds, float unit, bool isOnSlider)
{
    const Vector2 point(pointer.Position.x, static_cast<float>(Engine::Screen::Height()) - pointer.Position.y);
    _scroll = -pointer.Wheel * UnitsPerNotch * unit;

    if (_state == State::Tapping) {
        _state = State::Idle; // the mouse goes up where it went down
    } else if (pointer.WentDown) {
        _state = std::abs(_speed) > CatchSpeed * unit ? State::Scrolling : State::Undecided;
        _pressPoint = point;
        _pressSeconds = _speed = 0;
        _mousePoint.reset();
    } else if (_state == State::Idle) {
        _mousePoint.reset();
        _scroll += _speed * seconds;
        _speed *= std::pow(GlideKept, seconds);
    } else if (pointer.IsHeld) {
        Follow(point, seconds, unit, isOnSlider);
    } else {
        Lift(pointer.IsCancelled);
    }
    _lastHeight = point.y;
}

void PanelGesture::Follow(Vector2 point, float seconds, float unit, bool isOnSlider)
{
    const Vector2 way = point - _pressPoint;
    _pressSeconds += seconds;
    if ((_state == State::Undecided || _state == State::Holding) && glm::length(way) > Slop * unit)
        _state = isOnSlider && std::abs(way.x) > std::abs(way.y) ? State::Sliding : State::Scrolling;
    else if (_state == State::Undecided && _pressSeconds > HoldSeconds && !isOnSlider)
        _state = State::Holding;

    if (_state == State::Scrolling) {
        _scroll += _lastHeight - point.y;
        if (seconds > 0)
            _speed = std::lerp(_speed, _scroll / seconds, 0.5f);
        _mousePoint.reset();
    } else if (_state == State::Sliding) {
        // It takes hold where it went down.
        _mousePoint = _mousePoint ? point : _pressPoint;
    } else if (_state == State::Holding) {
        _mousePoint = _pressPoint;
    }
}

void PanelGesture::Lift(bool isCancelled)
{
    const bool isTap = _state == State::Undecided && !isCancelled;
    _state = isTap ? State::Tapping : State::Idle;
    if (isTap)
        _mousePoint = _pressPoint;
    else if (isCancelled)
        _mousePoint.reset();
}

} // namespace Tarmora
