#pragma once

#include <cstdint>

namespace Tarmora::SeatingPeople
{

// A seat's number. The player reads these names.
enum class PlaceNumber : std::int32_t
{
    A1,
    A2,
    A3,
    A4,
    B1,
    B2,
    B3,
    B4
};

} // namespace Tarmora::SeatingPeople
