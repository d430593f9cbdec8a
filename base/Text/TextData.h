#pragma once

#include "base/EngineExtensions/SettingsAsset.h"
#include "engine/objects/Gradient.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{
class Font;
class Material;
class Sprite;
class Texture;
} // namespace Engine

namespace Ambrell::UI
{

struct ColorData
{
    Engine::Color Color;
    std::string Name = "Color";

    static void Describe(Engine::Fields<ColorData>& fields);
};

struct GradientData
{
    enum class GradientDirection : std::int32_t
    {
        Horizontal,
        Vertical
    };

    std::string Name = "NewGradient";
    Engine::Gradient Gradient;
    GradientDirection Direction = GradientDirection::Horizontal;
    // A vertical one runs through each character, instead of giving it one colour.
    bool SmoothGradient = true;
    // How much of the gradient lies on one em.
    float GradientSpread = 0.1f;
    float ScrollSpeed = 0; // where the gradient begins
    bool Animated = false;
    float AnimationSpeed = 1; // rounds a second

    static void Describe(Engine::Fields<GradientData>& fields);
};

// A material that may draw a font.
struct MaterialData
{
    std::shared_ptr<Engine::Font> Font;
    std::shared_ptr<Engine::Material> Material;

    static void Describe(Engine::Fields<MaterialData>& fields);
};

struct ShadowData
{
    Engine::Color Color{0, 0, 0, 1};
    Engine::Vector2 Offset{0.04f, -0.04f};

    static void Describe(Engine::Fields<ShadowData>& fields);
};

struct OutlineData
{
    Engine::Color Color{0, 0, 0, 1};
    float Offset = 0.025f;
    Engine::Vector3 Position{0, 0, 0.02f};

    static void Describe(Engine::Fields<OutlineData>& fields);
};

// A named style for "<p=Name>".
struct TextPreset
{
    std::string Name = "Text preset";
    float Scale = 1;
    bool IsGradient = false;
    UI::GradientData GradientData;
    Engine::Color Color;
    bool IsShadow = false;
    ShadowData Shadow;
    bool IsOutline = false;
    OutlineData Outline;

    static void Describe(Engine::Fields<TextPreset>& fields);
};

// Size and place of typed emoji, in ems.
struct EmojisData
{
    Engine::Vector2 Size{1, 1};
    Engine::Vector3 Offset{0, 0, 0};

    static void Describe(Engine::Fields<EmojisData>& fields);
};

// A picture that stands in a text like a character. Lengths are ems. Sprites need their pivot in the middle.
struct QuadData
{
    std::shared_ptr<Engine::Sprite> Sprite;
    bool IsColored = false; // takes the label's colour, not only its alpha
    Engine::Vector2 Size{1, 1};
    Engine::Vector3 Offset{0, 0, 0};
    std::string Name = "Quad";
    float Advance = 0;

    QuadData() = default;
    QuadData(std::shared_ptr<Engine::Sprite> sprite, std::string name, const Engine::Vector2& size,
             const Engine::Vector3& offset);
    explicit QuadData(std::shared_ptr<Engine::Texture> texture);
    QuadData(const EmojisData& emojis, std::shared_ptr<Engine::Texture> texture);

    float Width() const { return Size.x + Advance + Offset.x; }
    Engine::Vector3 TopRightVert() const { return Engine::Vector3(Size, 0) + Offset; }

    static void Describe(Engine::Fields<QuadData>& fields);
};

// What all labels share: the fonts, and the names that texts may use for colours, gradients, pictures and styles.
class TextData final : public SettingsAsset<TextData>
{
public:
    static constexpr std::string_view ResourcePath = "Text/TextData";
    static void LogMissing() {}

    std::vector<std::shared_ptr<Engine::Font>> Fonts;
    std::vector<MaterialData> Materials;
    std::vector<ColorData> Colors;
    std::vector<GradientData> Gradients;
    std::vector<QuadData> Quads;
    std::vector<TextPreset> Presets;

    // Pictures that code adds for "<q=Name>"; the asset's own come first.
    static std::map<std::string, QuadData, std::less<>>& RuntimeQuads;
    // The first of a name stays.
    static void AddRuntimeQuad(const std::string& name, const QuadData& quad);

    static void Describe(Engine::Fields<TextData>& fields);
};

} // namespace Ambrell::UI
