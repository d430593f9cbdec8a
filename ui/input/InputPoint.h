#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>

namespace Ambrell::UI
{

// Flags. Whatever was read from the pointer has None, an idle mouse nothing else.
enum class TouchState : std::int32_t
{
    None = 1,
    Down = 2,
    Up = 4,
    Pressed = 8
};

constexpr TouchState operator|(TouchState a, TouchState b)
{
    return static_cast<TouchState>(static_cast<std::int32_t>(a) | static_cast<std::int32_t>(b));
}

// The one pointer that the UI follows, as of one pass of the input.
struct InputPoint
{
    int FingerId = 0;
    Engine::Vector2 Position{0, 0}; // pixels
    // The same point as the camera sees it through which something was hit; (0, 0, 0) over nothing.
    Engine::Vector3 WorldPosition{0, 0, 0};
    UI::TouchState TouchState{};
    int Frame = 0; // counts the passes

    // Whether it has all these flags.
    constexpr bool HasPointState(UI::TouchState state) const { return (TouchState | state) == TouchState; }
};

} // namespace Ambrell::UI
