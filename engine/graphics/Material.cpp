#include "engine/graphics/Material.h"

#include "engine/graphics/AssetFiles.h"
#include "engine/graphics/Shader.h"
#include "engine/graphics/Texture.h"

#include <map>
#include <stdexcept>

namespace Engine
{

namespace
{

std::uint32_t NextSerial()
{
    static std::uint32_t last = 0;
    return ++last;
}

} // namespace

Material::Material(std::shared_ptr<const Shader> shader, Engine::Blending blending)
    : Queue(blending == Blending::None ? 2000 : 3000), Blending(blending), _shader(std::move(shader)),
      _serial(NextSerial())
{}

Material::Material(const Material& other)
    : Queue(other.Queue), Blending(other.Blending), Culling(other.Culling), Window(other.Window),
      TestsDepth(other.TestsDepth), WritesDepth(other.WritesDepth), WritesColor(other.WritesColor),
      _shader(other._shader), _values(other._values), _serial(NextSerial())
{}

Vector4 Material::VectorOf(Property property) const
{
    if (const Vector4* value = _values.FindVector(property))
        return *value;
    if (const ShaderProperty* declared = _shader->Find(property))
        return declared->Default;
    return property == property.Tiling() ? Vector4(1, 1, 0, 0) : Vector4(0);
}

Color Material::ColorOf(Property property) const
{
    const Vector4 value = VectorOf(property);
    return {value.x, value.y, value.z, value.w};
}

std::shared_ptr<Texture> Material::TextureOf(Property property) const
{
    const std::shared_ptr<Texture>* texture = _values.FindTexture(property);
    return texture && *texture ? *texture : Texture::White();
}

Vector2 Material::OffsetOf(Property texture) const
{
    const Vector4 value = VectorOf(texture.Tiling());
    return {value.z, value.w};
}

void Material::SetTexture(Property property, std::shared_ptr<Texture> texture)
{
    _values.SetTexture(property, std::move(texture));
}

void Material::SetTiling(Property texture, const Vector2& tiling, const Vector2& offset)
{
    _values.SetTiling(texture, tiling, offset);
}

} // namespace Engine
