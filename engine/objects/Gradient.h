#pragma once

#include "engine/objects/Fields.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <vector>

namespace Engine
{

// Colours along a line from 0 to 1; alpha has keys of its own.
class Gradient
{
public:
    enum class BlendMode : std::uint8_t
    {
        Blend,
        Fixed // each key's value holds from the key before it up to its own time
    };

    struct ColorKey
    {
        Engine::Color Color;
        float Time = 0;

        bool operator==(const ColorKey&) const = default;
        static void Describe(Fields<ColorKey>& fields);
    };

    struct AlphaKey
    {
        float Alpha = 1;
        float Time = 0;

        bool operator==(const AlphaKey&) const = default;
        static void Describe(Fields<AlphaKey>& fields);
    };

    // Keys in the order of their times. Without any it is white and opaque.
    std::vector<ColorKey> ColorKeys;
    std::vector<AlphaKey> AlphaKeys;
    BlendMode Mode = BlendMode::Blend;

    Color At(float time) const;

    bool operator==(const Gradient&) const = default;
    static void Describe(Fields<Gradient>& fields);
};

} // namespace Engine
