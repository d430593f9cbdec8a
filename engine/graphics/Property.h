#pragma once

#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

namespace Engine
{

// The name of a shader property, such as "_Color", as a number that is quick to compare.
class Property
{
public:
    // Those that the engine itself reads.
    enum Known : std::uint16_t
    {
        Color,
        MainTex
    };

    constexpr Property(Known known) : _number(known) {}
    Property(std::string_view name);
    Property(const char* name) : Property(std::string_view(name)) {}

    // Of a tiling, the name of its texture.
    const std::string& Name() const;
    constexpr std::uint16_t Number() const { return _number; }
    // Under which a texture's own tiling and offset are kept.
    constexpr Property Tiling() const { return Property(static_cast<Known>(_number | 0x8000)); }
    constexpr bool IsTiling() const { return (_number & 0x8000) != 0; }

    constexpr auto operator<=>(const Property&) const = default;

private:
    std::uint16_t _number;
};

} // namespace Engine
