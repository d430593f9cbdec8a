#pragma once

#include <cstdint>

namespace Tarmora::BaggageSorting
{

// The side of a drag, of a queue, of a departure.
enum class Direction : std::int32_t
{
    Left = 0,
    Right = 1,
    None = 2
};

constexpr Direction Opposite(Direction side) { return side == Direction::Left ? Direction::Right : Direction::Left; }

} // namespace Tarmora::BaggageSorting
