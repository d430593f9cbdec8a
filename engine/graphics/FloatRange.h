#pragma once

#include "engine/objects/ValueType.h"
#include "engine/platform/Random.h"

namespace Engine
{

// Any number between two; data spells it [1, 2], or 1 for one that is always the same.
struct FloatRange
{
    float Min = 0;
    float Max = 0;

    constexpr FloatRange(float value = 0) : Min(value), Max(value) {}
    constexpr FloatRange(float min, float max) : Min(min), Max(max) {}

    float Any() const { return Min == Max ? Min : Random::Real(Min, Max); }

    FloatRange operator+(float offset) const { return {Min + offset, Max + offset}; }
    bool operator==(const FloatRange&) const = default;
};

template<>
struct ValueTraits<FloatRange>
{
    static void Read(FloatRange& value, const Data& data, Reading& reading);
    static void Write(const FloatRange& value, DataWriter& out);
};

} // namespace Engine
