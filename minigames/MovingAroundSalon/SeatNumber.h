#pragma once

#include <cstdint>

namespace Tarmora::MovingAroundSalon
{

// The letter is the row. There is no row E.
enum class SeatNumber : std::int32_t
{
    A1 = 0,
    A2 = 1,
    B1 = 2,
    B2 = 3,
    C1 = 4,
    C2 = 5,
    D1 = 6,
    D2 = 7,
    F1 = 8,
    F2 = 9
};

} // namespace Tarmora::MovingAroundSalon
