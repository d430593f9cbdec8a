/*
 * Tells left from right by fixed numbers, held in 32 bits.
 */
#pragma once

#include <cstdint>

namespace Tarmora
{

enum class Side : std::int32_t
{
    Left = 0,
    Right = 1
};

} // namespace Tarmora
