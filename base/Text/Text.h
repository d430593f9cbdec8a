#pragma once

#include "base/Text/Quad.h"
#include "base/Text/TextData.h"
#include "base/Text/TextEffects.h"
#include "base/Text/TextLayout.h"
#include "base/Text/TextMarkup.h"
#include "engine/graphics/Color32.h"
#include "engine/graphics/Font.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/tasks/Event.h"

#include <memory>
#include <span>
#include <string>
#include <vector>

namespace Engine
{
class Mesh;
class MeshRenderer;
} // namespace Engine

namespace Ambrell::UI
{

// A label: draws a text inside a box around its object, and shrinks it when it doesn't fit. Lengths are units of the
// object, and a character of size 1 is one em high. A label without a font takes the first one of TextData.
//
//     label.SetValue("Day <c=Yellow>3</c>");
class Text final : public Engine::Component
{
public:
    // So many blanks stand for a tab.
    static constexpr int TabSize = 4;

    // Told after every change of what is said, with the text.
    Engine::Event<const std::string&> ValueChanged;

    const std::string& Value() const { return _value; }
    void SetValue(std::string value);

    // One of AvailableFonts; others are ignored.
    const std::shared_ptr<Engine::Font>& Font() const { return _font; }
    void SetFont(const std::shared_ptr<Engine::Font>& font);
    Engine::FontStyle FontStyle() const { return _fontStyle; }
    void SetFontStyle(Engine::FontStyle style);
    // Where in the box the text stands. Lines are aligned to each other at the next change of text or size.
    UI::TextAnchor TextAnchor() const { return _textAnchor; }
    void SetTextAnchor(UI::TextAnchor anchor);
    // One of GetMaterialList of the font; others are ignored.
    const std::shared_ptr<Engine::Material>& Material() const { return _material; }
    void SetMaterial(const std::shared_ptr<Engine::Material>& material);
    // Of all that markup gives no colour; its alpha fades everything.
    Engine::Color Color() const { return Engine::Color(_color); }
    void SetColor(const Engine::Color& color);
    // The pixel size in which characters and emoji are drawn before they are scaled.
    int Quality() const { return _quality; }
    void SetQuality(int quality);
    // 1 adds nothing between lines, 2 one unit.
    float LineSpacing() const { return _lineSpacing; }
    void SetLineSpacing(float spacing);
    // In pixels of the quality.
    float CharacterSpacing() const { return _characterSpacing; }
    void SetCharacterSpacing(float spacing);
    // The height of an em. Sizes that markup gave are lost until the text changes.
    float Scale() const { return _scale; }
    void SetScale(float scale);
    // The box that the text has to fit.
    const Engine::Vector2& Boundary() const { return _boundary; }
    void SetBoundary(const Engine::Vector2& boundary);

    // Whether the text's markup is read. Leave it off where players type.
    bool RichText() const { return _richText; }
    void SetRichText(bool isRich);
    bool AllowEmoji() const { return _allowEmoji; }
    void SetAllowEmoji(bool isAllowed);
    // Whether words move into a new line where the box ends.
    bool LineBreaking() const { return _lineBreaking; }
    void SetLineBreaking(bool isBreaking);

    // Colours the text with the gradient, from the next change of colour or text on.
    bool IsGradient() const { return _isGradientColor; }
    void SetIsGradient(bool isGradient) { _isGradientColor = isGradient; }
    const UI::GradientData& GradientData() const { return _gradientData; }
    void SetGradientData(const UI::GradientData& gradient);
    const std::vector<Engine::Gradient::AlphaKey>& GetGradientAlphaKeys() const
    {
        return _gradientData.Gradient.AlphaKeys;
    }
    void SetGradientAlphaKeys(std::vector<Engine::Gradient::AlphaKey> keys);

    // For the whole text. Call RebuildEffects after a change.
    bool Shadow = false;
    bool Outline = false;
    UI::ShadowData& ShadowData() { return _shadowData; }
    UI::OutlineData& OutlineData() { return _outlineData; }

    const UI::EmojisData& EmojisData() const { return _emojisData; }
    void SetEmojisData(const UI::EmojisData& data);
    int CountEmojis() const { return _parsed.CountEmojis; }
    bool OnlyOneEmoji() const { return _parsed.OnlyOneEmoji; }

    bool Visible() const { return _isVisible; }
    void SetVisible(bool isVisible);
    int SortingOrder() const { return _sortingOrder; }
    void SetSortingOrder(int order);
    const std::string& SortingLayerName() const { return _sortingLayerName; }
    void SetSortingLayerName(const std::string& name);

    // How much the text was shrunk to fit: 1 at the most.
    float FactorSize() const { return _layout.FactorSize(); }
    const Engine::Vector2& TextSize() const { return _layout.Size(); }
    // From the middle of the box to that of the text.
    Engine::Vector3 TextOffset() const;
    // Behind the last character, in the object's space.
    Engine::Vector3 GetTextEndPosition() const;

    Engine::MeshRenderer& Renderer();
    // The pictures in the text.
    std::span<const Quad> Quads() const { return _quads; }

    // Takes a font and reads the text, without showing it; an error if there is no font.
    void Init();
    // Setters call what they need of these: everything anew; the lines and letters of the text as it was read; shadow
    // and outline.
    void Rebuild();
    void RebuildMeshOnly();
    void RebuildEffects();

    static std::vector<std::shared_ptr<Engine::Font>> AvailableFonts();
    static std::vector<std::shared_ptr<Engine::Material>> GetMaterialList(const std::shared_ptr<Engine::Font>& font);

    static void Describe(Engine::Fields<Text>& fields);

private:
    void OnCreated() override;
    void OnUpdate() override;
    void OnDestroyed() override;

    bool FindFont();
    void ReadAgain();
    void Prepare();
    void BuildMesh();
    void BuildQuads();
    void Recolor();
    void UpdateColors();
    Engine::Vector2 Origin() const;
    template<class Action>
    void ForEachPart(Action action);

    std::string _value = "Text";
    std::shared_ptr<Engine::Font> _font;
    Engine::FontStyle _fontStyle = Engine::FontStyle::Normal;
    UI::TextAnchor _textAnchor = UI::TextAnchor::MiddleCenter;
    std::shared_ptr<Engine::Material> _material;
    Engine::Color32 _color;
    int _quality = 64;
    float _lineSpacing = 1;
    float _characterSpacing = 0;
    float _scale = 1;
    Engine::Vector2 _boundary{2, 2};
    bool _richText = false;
    bool _allowEmoji = false;
    bool _lineBreaking = false;
    bool _isGradientColor = false;
    UI::GradientData _gradientData;
    UI::ShadowData _shadowData;
    UI::OutlineData _outlineData;
    UI::EmojisData _emojisData;
    bool _isVisible = true;
    int _sortingOrder = 0;
    std::string _sortingLayerName;

    ParsedText _parsed;
    TextLayout _layout;
    std::shared_ptr<Engine::Mesh> _textMesh;
    Engine::Ref<Engine::MeshRenderer> _renderer;
    std::vector<Quad> _quads;
    TextEffects _effects;
};

} // namespace Ambrell::UI
