/*
 * Builds the pictures that can stand in a text and tells the engine which fields each settings
 * type has. Every Describe hands member pointers to Fields, and a type held by another, such as
 * the GradientData in a TextPreset, has its own Describe. Pictures made from a texture wrap it in
 * a new sprite first.
 */
#include "base/Text/TextData.h"

#include "engine/graphics/Font.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/Static.h"
#include "engine/objects/Values.h"

namespace Ambrell::UI
{

// Only a reference: the map itself is the one that Engine::Static hands out, and AddRuntimeQuad
// writes to it.
std::map<std::string, QuadData, std::less<>>& TextData::RuntimeQuads =
    Engine::Static<std::map<std::string, QuadData, std::less<>>>();

void ColorData::Describe(Engine::Fields<ColorData>& fields) { fields.Add<&ColorData::Color, &ColorData::Name>(); }

void GradientData::Describe(Engine::Fields<GradientData>& fields)
{
    fields.Add<&GradientData::Name, &GradientData::Gradient, &GradientData::Direction, &GradientData::SmoothGradient,
               &GradientData::GradientSpread, &GradientData::ScrollSpeed, &GradientData::Animated,
               &GradientData::AnimationSpeed>();
}

void MaterialData::Describe(Engine::Fields<MaterialData>& fields)
{
    fields.Add<&MaterialData::Font, &MaterialData::Material>();
}

void ShadowData::Describe(Engine::Fields<ShadowData>& fields) { fields.Add<&ShadowData::Color, &ShadowData::Offset>(); }

void OutlineData::Describe(Engine::Fields<OutlineData>& fields)
{
    fields.Add<&OutlineData::Color, &OutlineData::Offset, &OutlineData::Position>();
}

void TextPreset::Describe(Engine::Fields<TextPreset>& fields)
{
    fields.Add<&TextPreset::Name, &TextPreset::Scale, &TextPreset::IsGradient, &TextPreset::GradientData,
               &TextPreset::Color, &TextPreset::IsShadow, &TextPreset::Shadow, &TextPreset::IsOutline,
               &TextPreset::Outline>();
}

void EmojisData::Describe(Engine::Fields<EmojisData>& fields) { fields.Add<&EmojisData::Size, &EmojisData::Offset>(); }

QuadData::QuadData(std::shared_ptr<Engine::Sprite> sprite, std::string name, const Engine::Vector2& size,
                   const Engine::Vector3& offset)
    : Sprite(std::move(sprite)), Size(size), Offset(offset), Name(std::move(name))
{}

QuadData::QuadData(std::shared_ptr<Engine::Texture> texture)
    : Sprite(std::make_shared<Engine::Sprite>(std::move(texture)))
{
    // Offset is still zero from its default, so this puts the picture an eighth of the sprite's
    // width lower: a width of 1 gives y = -0.125. The texture was moved away, so only Sprite may
    // be read here.
    Offset.y -= Sprite->Size().x * 0.125f;
}

// Size and offset are copied, so a later change of the settings doesn't reach a picture that is
// already made.
QuadData::QuadData(const EmojisData& emojis, std::shared_ptr<Engine::Texture> texture)
    : Sprite(std::make_shared<Engine::Sprite>(std::move(texture))), Size(emojis.Size), Offset(emojis.Offset)
{}

void QuadData::Describe(Engine::Fields<QuadData>& fields)
{
    fields.Add<&QuadData::Sprite, &QuadData::IsColored, &QuadData::Size, &QuadData::Offset, &QuadData::Name,
               &QuadData::Advance>();
}

// To replace a picture, erase its name from RuntimeQuads first.
void TextData::AddRuntimeQuad(const std::string& name, const QuadData& quad) { RuntimeQuads.try_emplace(name, quad); }

void TextData::Describe(Engine::Fields<TextData>& fields)
{
    // RuntimeQuads is static and filled by code, so it isn't among the fields of the asset.
    fields.Add<&TextData::Fonts, &TextData::Materials, &TextData::Colors, &TextData::Gradients, &TextData::Quads,
               &TextData::Presets>();
}

} // namespace Ambrell::UI
