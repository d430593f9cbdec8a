#pragma once

#include <cstdint>

namespace Tarmora
{

// Where something is sent or swiped.
enum class Direction : std::int32_t
{
    None = 0,
    Left = 1,
    Right = 2
};

} // namespace Tarmora
