#pragma once

#include "base/Text/TextData.h"
#include "engine/graphics/Font.h"

#include <memory>
#include <optional>

namespace Ambrell::UI
{

// One character of a label: how it looks, and where it stands in the text.
struct TextInfo
{
    // Nothing can be measured with lengths beyond it.
    static constexpr float LargestSize = 1e9f;

    Engine::Glyph CharacterInfo;
    // What markup says; else the label decides.
    std::optional<Engine::Color> ColorData;
    std::shared_ptr<const UI::GradientData> GradientData;
    std::shared_ptr<const UI::QuadData> QuadData; // a picture in place of the character
    std::shared_ptr<const UI::ShadowData> ShadowData;
    std::shared_ptr<const UI::OutlineData> OutlineData;
    // The height of an em: as written, and as shrunk by the layout.
    float FontSize = 1;
    std::optional<float> ScaledSize;
    Engine::Vector2 Position{0, 0};

    float Size() const { return ScaledSize.value_or(FontSize); }
    // Drawn from the font: neither a picture nor a blank.
    bool IsLetter() const { return !QuadData && CharacterInfo.MaxY > CharacterInfo.MinY; }

    // A point of the glyph, in its pixels, and one of the picture, in ems.
    Engine::Vector2 RelativePosition(const Engine::Vector2& point) const;
    Engine::Vector2 RelativePositionQuad(const Engine::Vector2& point) const { return Position + point * Size(); }
    Engine::Vector2 TopLeftVert() const { return RelativePosition({CharacterInfo.MinX, CharacterInfo.MaxY}); }
    Engine::Vector2 TopRightVert() const;

    // The width that it takes in its line.
    float Advance(float characterSpacing, bool isLast = false, bool beginningOfLine = false) const;
};

} // namespace Ambrell::UI
