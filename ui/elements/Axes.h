/*
 * Names the two directions as bits, so that one value can hold either or both.
 */
#pragma once

#include <cstdint>

namespace Ambrell::UI
{

// Flags.
enum class Axes : std::int32_t
{
    Horizontal = 1,
    Vertical = 2
};

constexpr Axes operator|(Axes a, Axes b)
{
    return static_cast<Axes>(static_cast<std::int32_t>(a) | static_cast<std::int32_t>(b));
}
// Adding a flag that is already there changes nothing. Asked for both axes, it wants both to be
// set.
constexpr bool Has(Axes axes, Axes axis) { return (axes | axis) == axes; }

} // namespace Ambrell::UI
