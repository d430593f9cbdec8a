#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Engine
{

// The number of a layer, 0 to 31, in a field that data sets by the layer's name.
struct Layer
{
    int Number = 0;

    operator int() const { return Number; }

    // By the names in assets/Layers.json.
    static std::optional<Layer> Named(std::string_view name);
    // "Default"; the number of a layer without a name.
    std::string Name() const;
};

// A set of layers.
struct LayerMask
{
    std::uint32_t Bits = 0;

    static constexpr LayerMask Everything() { return {~0u}; }
    static constexpr LayerMask Of(int layer) { return {1u << layer}; }

    constexpr bool Has(int layer) const { return (Bits >> layer & 1) != 0; }
    constexpr LayerMask operator|(LayerMask other) const { return {Bits | other.Bits}; }
    constexpr LayerMask operator&(LayerMask other) const { return {Bits & other.Bits}; }
    constexpr LayerMask operator~() const { return {~Bits}; }
    bool operator==(const LayerMask&) const = default;
};

} // namespace Engine
