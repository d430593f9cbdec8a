#pragma once

#include "engine/graphics/Property.h"
#include "engine/objects/Vectors.h"

#include <memory>
#include <span>
#include <vector>

namespace Engine
{

class Texture;

// Values for shader properties: those of a material, or those that one renderer has for itself.
class PropertyValues
{
public:
    // A float stands in x, a color in all four.
    struct Number
    {
        Property Name;
        Vector4 Value;
    };
    struct Picture
    {
        Property Name;
        std::shared_ptr<Texture> Value;
    };

    std::span<const Number> Numbers() const { return _numbers; }
    std::span<const Picture> Pictures() const { return _textures; }

    // Setting what is set already costs next to nothing.
    void SetFloat(Property property, float value) { SetVector(property, {value, 0, 0, 0}); }
    void SetColor(Property property, const Color& color) { SetVector(property, {color.R, color.G, color.B, color.A}); }
    void SetVector(Property property, const Vector4& value);
    void SetTexture(Property property, std::shared_ptr<Texture> texture);
    // How often the texture is repeated, and where it begins.
    void SetTiling(Property texture, const Vector2& tiling, const Vector2& offset = {0, 0})
    {
        SetVector(texture.Tiling(), {tiling, offset});
    }

    void Clear();

    // Null where nothing was set.
    const Vector4* FindVector(Property property) const;
    const std::shared_ptr<Texture>* FindTexture(Property property) const;

    // Whether things with these values can be drawn in one go. Colour and the main texture's tiling may differ: every
    // drawn thing has its own.
    bool DrawsLike(const PropertyValues& other) const;
    // Equal for sets that draw alike.
    std::uint32_t Group() const { return _group; }

private:
    void Regroup();

    std::vector<Number> _numbers;
    std::vector<Picture> _textures;
    std::uint32_t _group = 0;
};

} // namespace Engine
