#pragma once

#include "engine/graphics/PropertyValues.h"
#include "engine/graphics/SerialNumber.h"
#include "engine/objects/Fields.h"

#include <cstdint>
#include <memory>
#include <string>

namespace Engine
{

class Shader;

enum class Blending : std::uint8_t
{
    None,
    Alpha,
    Additive
};

enum class Culling : std::uint8_t
{
    Back,
    Front,
    None
};

// One window can be cut into the picture: a mask opens it, and what is drawn later may keep to its inside or outside.
enum class Window : std::uint8_t
{
    Everywhere,
    Opens, // draws nothing itself
    OnlyInside,
    OnlyOutside
};

// How a surface looks. Shared by all who point to it; a copy is an asset of its own.
class Material
{
public:
    // Opaque looks have queue 2000 at first, blended ones 3000.
    explicit Material(std::shared_ptr<const Shader> shader, Engine::Blending blending = Engine::Blending::None);
    Material(const Material&) = default;
    Material& operator=(const Material&) = delete;

    // "Materials/Lit" is the file Materials/Lit.material:
    //
    //     {"Look": "Lit", "Blending": "Alpha", "Queue": 3005, "Values": {"_Color": "#FF6A55"}}
    //
    // The same path gives the same material. One that is missing or broken names itself once in the log and is grey.
    static std::shared_ptr<Material> Load(const std::string& path);

    const Shader& Look() const { return *_shader; }

    // Every property of the look can be read; one that was never set has the look's default.
    float FloatOf(Property property) const { return VectorOf(property).x; }
    Color ColorOf(Property property) const;
    Vector4 VectorOf(Property property) const;
    std::shared_ptr<Texture> TextureOf(Property property) const;
    Vector2 TilingOf(Property texture) const { return Vector2(VectorOf(texture.Tiling())); }
    Vector2 OffsetOf(Property texture) const;

    void SetFloat(Property property, float value) { _values.SetFloat(property, value); }
    void SetColor(Property property, const Color& color) { _values.SetColor(property, color); }
    void SetVector(Property property, const Vector4& value) { _values.SetVector(property, value); }
    void SetTexture(Property property, std::shared_ptr<Texture> texture)
    {
        _values.SetTexture(property, std::move(texture));
    }
    void SetTiling(Property texture, const Vector2& tiling) { SetTiling(texture, tiling, OffsetOf(texture)); }
    void SetTiling(Property texture, const Vector2& tiling, const Vector2& offset)
    {
        _values.SetTiling(texture, tiling, offset);
    }
    void SetOffset(Property texture, const Vector2& offset) { SetTiling(texture, TilingOf(texture), offset); }
    const PropertyValues& Values() const { return _values; }

    // The place in the drawing order, and nothing else.
    int Queue = 2000;
    Engine::Blending Blending = Engine::Blending::None;
    Engine::Culling Culling = Engine::Culling::Back;
    Engine::Window Window = Engine::Window::Everywhere;
    bool TestsDepth = true;
    bool WritesDepth = true;
    bool WritesColor = true;

    // Tells materials apart, in the order in which they were made.
    std::uint32_t Serial() const { return _serial; }

    static void Describe(Fields<Material>& fields);

private:
    std::shared_ptr<const Shader> _shader;
    PropertyValues _values;
    SerialNumber<Material> _serial;
};

} // namespace Engine
