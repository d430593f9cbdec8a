#pragma once

#include <cstdint>

namespace Ambrell::UI
{

// Flags: on which axes something is as large as the screen.
enum class ResizeType : std::int32_t
{
    None = 0,
    Width = 1,
    Height = 2
};

constexpr ResizeType operator|(ResizeType a, ResizeType b)
{
    return static_cast<ResizeType>(static_cast<std::int32_t>(a) | static_cast<std::int32_t>(b));
}
constexpr bool Has(ResizeType type, ResizeType axis) { return (type | axis) == type; }

} // namespace Ambrell::UI
