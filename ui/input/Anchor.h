#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>

namespace Ambrell
{

// Nine points of a rectangle, row by row.
enum class Anchor : std::int32_t
{
    LowerLeft,
    LowerCenter,
    LowerRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    UpperLeft,
    UpperCenter,
    UpperRight
};

// Where it lies between the lower left corner, (0, 0), and the upper right one, (1, 1).
inline Engine::Vector2 ShareOf(Anchor anchor)
{
    const int number = static_cast<int>(anchor);
    return Engine::Vector2(number % 3, number / 3) / 2.0f;
}

} // namespace Ambrell
