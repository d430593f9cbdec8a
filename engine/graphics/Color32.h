#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>

namespace Engine
{

// A colour in four bytes, as meshes and pictures hold it.
struct Color32
{
    std::uint8_t R = 255, G = 255, B = 255, A = 255;

    Color32() = default;
    constexpr Color32(int r, int g, int b, int a = 255)
        : R(static_cast<std::uint8_t>(r)), G(static_cast<std::uint8_t>(g)), B(static_cast<std::uint8_t>(b)),
          A(static_cast<std::uint8_t>(a))
    {}
    // The nearest bytes; parts beyond 0 to 1, as an overshooting tween makes them, are held at the ends.
    explicit Color32(const Color& color) : R(Byte(color.R)), G(Byte(color.G)), B(Byte(color.B)), A(Byte(color.A)) {}

    explicit operator Color() const { return {R / 255.0f, G / 255.0f, B / 255.0f, A / 255.0f}; }
    bool operator==(const Color32&) const = default;

private:
    static std::uint8_t Byte(float part)
    {
        return part > 0 ? part < 1 ? static_cast<std::uint8_t>(part * 255 + 0.5f) : 255 : 0;
    }
};

} // namespace Engine
