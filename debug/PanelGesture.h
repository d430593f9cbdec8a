#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>
#include <optional>

namespace Engine
{

struct Mouse;

} // namespace Engine

namespace Tarmora
{

// Makes a mouse for Dear ImGui out of a finger, which also has to scroll. A press is held back until it is clear what
// it is, so that a drag sets nothing off. Pixels count from the top-left.
class PanelGesture
{
public:
    // Once a frame. `unit` is the size of a pixel of a 540 x 960 screen; `isOnSlider` is about PressPoint.
    void Step(const Engine::Mouse& pointer, float seconds, float unit, bool isOnSlider);

    Engine::Vector2 PressPoint() const { return _pressPoint; }

    // Where ImGui's mouse is, if anywhere, and whether its button is down.
    const std::optional<Engine::Vector2>& MousePoint() const { return _mousePoint; }
    bool IsMouseDown() const
    {
        return _state == State::Tapping || _state == State::Holding || _state == State::Sliding;
    }
    // How far the list moves up in this frame.
    float Scroll() const { return _scroll; }

private:
    enum class State : std::uint8_t
    {
        Idle,
        Undecided,
        Tapping, // the finger is gone again, and the mouse is down for one frame
        Holding,
        Sliding,
        Scrolling
    };

    void Follow(Engine::Vector2 point, float seconds, float unit, bool isOnSlider);
    void Lift(bool isCancelled);

    State _state = State::Idle;
    Engine::Vector2 _pressPoint{0, 0};
    float _pressSeconds = 0;
    float _lastHeight = 0;
    // Pixels a second. The list glides on with it.
    float _speed = 0;

    std::optional<Engine::Vector2> _mousePoint;
    float _scroll = 0;
};

} // namespace Tarmora
