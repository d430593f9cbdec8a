#include "engine/graphics/PropertyValues.h"

#include "engine/graphics/Texture.h"

#include <algorithm>
#include <bit>

namespace Engine
{

namespace
{

// Every drawn thing brings these for itself.
bool IsOwn(Property property)
{
    return property == Property::Color || property == Property(Property::MainTex).Tiling();
}

} // namespace

void PropertyValues::SetVector(Property property, const Vector4& value)
{
    const auto found = std::ranges::find(_numbers, property, &Number::Name);
    if (found == _numbers.end())
        _numbers.push_back({property, value});
    else if (found->Value == value)
        return;
    else
        found->Value = value;
    Regroup();
}

void PropertyValues::SetTexture(Property property, std::shared_ptr<Texture> texture)
{
    const auto found = std::ranges::find(_textures, property, &Picture::Name);
    if (found == _textures.end())
        _textures.push_back({property, std::move(texture)});
    else if (found->Value == texture)
        return;
    else
        found->Value = std::move(texture);
    Regroup();
}

void PropertyValues::Clear()
{
    _numbers.clear();
    _textures.clear();
    _group = 0;
}

const Vector4* PropertyValues::FindVector(Property property) const
{
    const auto found = std::ranges::find(_numbers, property, &Number::Name);
    return found == _numbers.end() ? nullptr : &found->Value;
}

const std::shared_ptr<Texture>* PropertyValues::FindTexture(Property property) const
{
    const auto found = std::ranges::find(_textures, property, &Picture::Name);
    return found == _textures.end() ? nullptr : &found->Value;
}

bool PropertyValues::DrawsLike(const PropertyValues& other) const
{
    if (_group != other._group)
        return false;
    const auto hasAll = [](const PropertyValues& one, const PropertyValues& all) {
        return std::ranges::all_of(one._numbers,
                                   [&](const Number& number) {
                                       const Vector4* value =
                                           IsOwn(number.Name) ? &number.Value : all.FindVector(number.Name);
                                       return value && *value == number.Value;
                                   }) &&
               std::ranges::all_of(one._textures, [&](const Picture& picture) {
                   const std::shared_ptr<Texture>* value = all.FindTexture(picture.Name);
                   return value && *value == picture.Value;
               });
    };
    return hasAll(*this, other) && hasAll(other, *this);
}

void PropertyValues::Regroup()
{
    // A sum, so that the order in which values were set doesn't matter.
    const auto mix = [](std::uint32_t hash, std::uint32_t value) { return (std::rotl(hash, 5) ^ value) * 0x9E3779B1u; };
    _group = 0;
    for (const Number& number : _numbers) {
        if (IsOwn(number.Name))
            continue;
        std::uint32_t hash = number.Name.Number();
        for (int i = 0; i < 4; ++i)
            hash = mix(hash, std::bit_cast<std::uint32_t>(number.Value[i] + 0.0f)); // -0 is 0
        _group += hash;
    }
    for (const Picture& picture : _textures)
        _group += mix(picture.Name.Number(), picture.Value ? picture.Value->Serial() : 0);
}

} // namespace Engine
