/*
 * Turns a string into a mesh of letters, child objects for the pictures in it, and the parts for
 * shadow and outline. Prepare cleans and parses the value into _parsed, _layout arranges that,
 * BuildMesh makes letters, pictures and colours, and RebuildEffects works from the finished mesh.
 * Setters enter this path as late as their field allows: Rebuild for what alters the characters,
 * RebuildMeshOnly for sizes, Recolor for colours. _textMesh is null until the first build, which
 * tells the later steps that there is nothing to refresh yet.
 */
#include "base/Text/Text.h"

#include "base/Text/LetterBuffer.h"
#include "engine/graphics/GlyphAtlas.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/PropertyData.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"

#include <algorithm>
#include <cmath>

namespace Ambrell::UI
{

namespace
{

// The lower limit of the scale and of both sides of the boundary, so that they stay above zero.
constexpr float Smallest = 0.0001f, Largest = TextInfo::LargestSize;

bool IsClose(float one, float other)
{
    // The tolerance grows with the numbers: 100 and 100.00005 count as equal, 0 and 0.0000001
    // don't.
    return std::abs(one - other) <= 1e-6f * std::max(std::abs(one), std::abs(other));
}

// Stores what is really another value. Numbers that are none change nothing.
bool Change(float& field, float value, float least)
{
    // A NaN has to be caught here, as clamp can't bring it into range.
    if (!std::isfinite(value) || IsClose(field, value))
        return false;
    field = std::clamp(value, least, Largest);
    return true;
}

template<class T>
bool Change(T& field, const T& value)
{
    if (field == value)
        return false;
    field = value;
    return true;
}

// The colour of a character that stands at a place along a gradient.
Engine::Color ColorAt(const GradientData& gradient, float place, float size)
{
    const double time = gradient.Animated ? Engine::Clock::Time() * gradient.AnimationSpeed : 0;
    // One turn of the gradient has the length 1, and only the fraction counts. Without animation,
    // a ScrollSpeed of 0.5, a place of 30, a spread of 0.5 and a size of 20 give 0.5 + 0.75 =
    // 1.25, so 0.25 is looked up; -0.25 would become 0.75.
    const double along = gradient.ScrollSpeed - time + (size != 0 ? place * gradient.GradientSpread / size : 0);
    return gradient.Gradient.At(static_cast<float>(along - std::floor(along)));
}

} // namespace

void Text::Describe(Engine::Fields<Text>& fields)
{
    // What is derived, such as _parsed, _layout and _textMesh, isn't listed, since Rebuild makes
    // it from these fields.
    fields.Add<&Text::_value, &Text::_font, &Text::_fontStyle, &Text::_textAnchor, &Text::_material, &Text::_color,
               &Text::_quality, &Text::_lineSpacing, &Text::_characterSpacing, &Text::_scale, &Text::_isGradientColor,
               &Text::_richText, &Text::_allowEmoji, &Text::_lineBreaking, &Text::_gradientData, &Text::_boundary,
               &Text::Shadow, &Text::_shadowData, &Text::Outline, &Text::_outlineData, &Text::_sortingOrder,
               &Text::_sortingLayerName, &Text::_emojisData, &Text::_isVisible>();
}

// --- Life ---

void Text::OnCreated()
{
    // The mesh holds places in the shared atlas, which have to be read again when the atlas is
    // rebuilt.
    Engine::GlyphAtlas::Rebuilt.Add<&Text::ReadAgain>(*this);
    Rebuild();
}

void Text::OnUpdate()
{
    // Time enters only into the colours, so the corners and the layout can stay.
    if (_parsed.IsAnimated && _isVisible && _textMesh)
        UpdateColors();
}

void Text::OnDestroyed()
{
    // The renderer sits on the label's object and may outlive this component, so it has to let go
    // of the mesh. The pictures are objects of their own, which don't go with the Quad that refers
    // to them.
    if (_renderer)
        _renderer->SetMesh(nullptr);
    _effects.Destroy();
    for (const Quad& quad : _quads)
        Engine::Destroy(quad.SceneObject());
}

// --- What changes the text ---

void Text::SetValue(std::string value)
{
    if (Change(_value, value))
        Rebuild();
}

void Text::SetFont(const std::shared_ptr<Engine::Font>& font)
{
    // Null never gets past this, because AvailableFonts leaves out empty entries.
    if (font == _font || std::ranges::count(AvailableFonts(), font) == 0)
        return;
    _font = font;
    // Materials are listed per font, so the old one doesn't fit and the first of the new font
    // takes its place.
    if (const auto materials = GetMaterialList(font); !materials.empty()) {
        _material = materials.front();
        Renderer().SetSharedMaterial(_material);
        Rebuild();
    }
}

void Text::SetFontStyle(Engine::FontStyle style)
{
    if (Change(_fontStyle, style))
        Rebuild();
}

void Text::SetQuality(int quality)
{
    if (Change(_quality, quality))
        Rebuild();
}

void Text::SetRichText(bool isRich)
{
    if (Change(_richText, isRich))
        Rebuild();
}

void Text::SetAllowEmoji(bool isAllowed)
{
    if (Change(_allowEmoji, isAllowed))
        Rebuild();
}

void Text::SetEmojisData(const UI::EmojisData& data)
{
    _emojisData = data;
    Rebuild();
}

void Text::SetLineBreaking(bool isBreaking)
{
    if (Change(_lineBreaking, isBreaking))
        Rebuild();
}

// --- What changes its place and size ---

void Text::SetLineSpacing(float spacing)
{
    if (Change(_lineSpacing, spacing, 0))
        RebuildMeshOnly();
}

void Text::SetCharacterSpacing(float spacing)
{
    // Unlike the line spacing, this may be negative.
    if (Change(_characterSpacing, spacing, -Largest))
        RebuildMeshOnly();
}

void Text::SetScale(float scale)
{
    if (Change(_scale, scale, Smallest))
        RebuildMeshOnly();
}

void Text::SetBoundary(const Engine::Vector2& boundary)
{
    const Engine::Vector2 box = glm::clamp(boundary, Smallest, Largest), change = box - _boundary;
    // Squared, so moves shorter than 0.00001 are ignored.
    if (change.x * change.x + change.y * change.y > 1e-10f) {
        _boundary = box;
        RebuildMeshOnly();
    }
}

void Text::SetTextAnchor(UI::TextAnchor anchor)
{
    // The anchor reaches the letters through Origin, which BuildMesh asks anew, so the text
    // needn't be arranged again.
    if (Change(_textAnchor, anchor) && _textMesh) {
        BuildMesh();
        RebuildEffects();
    }
}

// --- What changes its look ---

void Text::SetColor(const Engine::Color& color)
{
    // Compared after the conversion, so a step too small to show in a Color32 recolours nothing.
    if (Change(_color, Engine::Color32(color)))
        Recolor();
}

void Text::SetGradientData(const UI::GradientData& gradient)
{
    _gradientData = gradient;
    Recolor();
}

void Text::SetGradientAlphaKeys(std::vector<Engine::Gradient::AlphaKey> keys)
{
    _gradientData.Gradient.AlphaKeys = std::move(keys);
    Recolor();
}

void Text::SetMaterial(const std::shared_ptr<Engine::Material>& material)
{
    // Only a material listed for the present font is accepted; another one is ignored.
    if (std::ranges::count(GetMaterialList(_font), material) == 0)
        return;
    _material = material;
    Renderer().SetSharedMaterial(material);
    RebuildEffects();
}

template<class Action>
void Text::ForEachPart(Action action)
{
    const auto act = [&](const MeshObject& part) {
        // A part's renderer may have been destroyed by others, so a missing one is passed over.
        if (Engine::MeshRenderer* renderer = part.MeshRenderer().Get())
            action(*renderer);
    };
    std::ranges::for_each(_quads, act);
    std::ranges::for_each(_effects.Shadow(), act);
    std::ranges::for_each(_effects.Outline(), act);
}

void Text::SetVisible(bool isVisible)
{
    if (!Change(_isVisible, isVisible))
        return;
    // The label's own renderer stays off while there are no characters, by the same rule as in
    // BuildMesh.
    Renderer().SetEnabled(isVisible && !_layout.Characters().empty());
    ForEachPart([&](Engine::MeshRenderer& part) { part.SetEnabled(isVisible); });
}

void Text::SetSortingOrder(int order)
{
    _sortingOrder = order;
    Renderer().SetSortingOrder(order);
    ForEachPart([&](Engine::MeshRenderer& part) { part.SetSortingOrder(order); });
}

void Text::SetSortingLayerName(const std::string& name)
{
    _sortingLayerName = name;
    Engine::Renderer::CheckSortingLayer(name);
}

// --- Fonts ---

std::vector<std::shared_ptr<Engine::Font>> Text::AvailableFonts()
{
    // A copy, so dropping the empty entries doesn't alter the shared settings.
    std::vector<std::shared_ptr<Engine::Font>> fonts = TextData::Instance().Fonts;
    std::erase(fonts, nullptr);
    return fonts;
}

std::vector<std::shared_ptr<Engine::Material>> Text::GetMaterialList(const std::shared_ptr<Engine::Font>& font)
{
    std::vector<std::shared_ptr<Engine::Material>> materials;
    for (const MaterialData& data : TextData::Instance().Materials)
        if (font && data.Font == font && data.Material)
            materials.push_back(data.Material);
    return materials;
}

// The first ones that there are, where data names none.
bool Text::FindFont()
{
    // The font comes first, since the choice of material depends on it. A missing material doesn't
    // count as a failure.
    if (!_font)
        if (const auto fonts = AvailableFonts(); !fonts.empty())
            _font = fonts.front();
    if (!_material)
        if (const auto materials = GetMaterialList(_font); !materials.empty())
            _material = materials.front();
    return _font != nullptr;
}

void Text::Init()
{
    if (!FindFont())
        return Engine::Log::Error("Font not found! Create new font.");
    // Leaves the parsed text ready, but arranges nothing and makes no mesh.
    Prepare();
}

// --- Building ---

void Text::Prepare()
{
    // Cleans the stored value itself, so the label keeps it without carriage returns and with
    // TabSize spaces for each tab. A second run finds nothing left to change.
    std::erase(_value, '\r');
    for (std::size_t tab = _value.find('\t'); tab != std::string::npos; tab = _value.find('\t', tab))
        _value.replace(tab, 1, TabSize, ' ');
    ParseText(*this, _parsed);
}

void Text::Rebuild()
{
    if (!FindFont())
        return;
    Prepare();
    _layout.Arrange(*this, _parsed);
    BuildMesh();
    RebuildEffects();
    // Comes last, so that listeners find mesh and effects already in line with the new text.
    // RebuildMeshOnly doesn't report, as the value stays the same.
    ValueChanged(_value);
}

void Text::RebuildMeshOnly()
{
    if (!FindFont())
        return;
    if (_parsed.Characters.empty())
        Prepare();
    // Parsing is skipped here, so the new scale has to be written into the parsed records before
    // they are arranged.
    for (TextInfo& record : _parsed.Records)
        record.FontSize = _scale;
    _layout.Arrange(*this, _parsed);
    BuildMesh();
    RebuildEffects();
}

void Text::RebuildEffects()
{
    if (_textMesh)
        _effects.Rebuild(*this, _layout.Records(), *_textMesh);
}

void Text::ReadAgain()
{
    if (!_textMesh)
        return;
    // The characters and their arrangement still hold; only the glyph data is fetched anew, and
    // the mesh and effects are built from it.
    _layout.ReadGlyphs(*this);
    BuildMesh();
    RebuildEffects();
}

Engine::MeshRenderer& Text::Renderer()
{
    // Takes a renderer that is already on the object before adding one. If it gets destroyed, the
    // next call finds or makes another.
    if (!_renderer)
        _renderer = Object().Get<Engine::MeshRenderer>();
    if (!_renderer)
        _renderer = Object().Add<Engine::MeshRenderer>();
    return *_renderer;
}

void Text::BuildMesh()
{
    Engine::MeshRenderer& renderer = Renderer();
    // Done once, at the first build; later changes of material and order go to the renderer from
    // their setters.
    if (!_textMesh) {
        _textMesh = std::make_shared<Engine::Mesh>();
        _textMesh->SetChangingOften(true);
        renderer.SetMesh(_textMesh);
        renderer.SetSharedMaterials({_material});
        renderer.SetSortingOrder(_sortingOrder);
        Engine::Renderer::CheckSortingLayer(_sortingLayerName);
    }
    // Set at every build, since the atlas may have another texture by now.
    renderer.SetTexture(Engine::Property::MainTex, Engine::GlyphAtlas::Texture());
    renderer.SetEnabled(_isVisible && !_layout.Characters().empty());

    // Shared by all labels, so only one may be built at a time, and on one thread.
    static LetterBuffer letters;
    letters.Clear();
    const Engine::Vector2 origin = Origin();
    for (const TextInfo& character : _layout.Records())
        if (character.IsLetter())
            letters.Add(character, origin);
    letters.Fill(*_textMesh);
    BuildQuads();
    // Has to come after Fill, which hands over the letters without colours. It picks them by the
    // same IsLetter test in the same order, so the colours match the corners.
    UpdateColors();
}

void Text::BuildQuads()
{
    std::size_t count = 0;
    for (const TextInfo& character : _layout.Records()) {
        if (!character.QuadData)
            continue;
        // Quads are used again in order: with three from before and two pictures now, two are
        // rebuilt and the third is removed below; with five pictures, two are added.
        if (count == _quads.size())
            _quads.emplace_back(*this);
        _quads[count++].Rebuild(character, Origin());
    }
    // The objects go before the entries are erased, because a Quad only refers to its object and
    // the reference would be lost.
    for (std::size_t i = count; i < _quads.size(); ++i)
        Engine::DestroyNow(_quads[i].SceneObject());
    _quads.erase(_quads.begin() + static_cast<std::ptrdiff_t>(count), _quads.end());
    for (Quad& quad : _quads)
        quad.SetColor(_color);
}

void Text::Recolor()
{
    // Before the first build nothing needs recolouring, as BuildMesh will take the stored colours.
    if (!_textMesh)
        return;
    UpdateColors();
    for (Quad& quad : _quads)
        quad.SetColor(_color);
    RebuildEffects();
}

void Text::UpdateColors()
{
    // The label's alpha multiplies that of gradients and characters' own colours, so everything
    // fades together: 0.5 on a colour with 0.8 gives 0.4. The plain _color already contains it.
    const float alpha = Color().A;
    const auto faded = [&](Engine::Color color) {
        color.A *= alpha;
        return Engine::Color32(color);
    };
    // Kept from call to call, so that a fading label takes no memory.
    static std::vector<Engine::Color32> colors;
    colors.clear();
    for (const TextInfo& character : _layout.Records()) {
        if (!character.IsLetter())
            continue;
        // A character's own gradient comes first, then its own colour, then the label's gradient
        // if that is switched on, and last the label's plain colour.
        const UI::GradientData* gradient = character.GradientData.get();
        if (!gradient && !character.ColorData && _isGradientColor)
            gradient = &_gradientData;
        Engine::Color32 top = _color, bottom = _color;
        if (gradient) {
            const bool isVertical = gradient->Direction == UI::GradientData::GradientDirection::Vertical;
            const float size = character.Size();
            const float place = isVertical ? character.Position.y : character.TopLeftVert().x + Origin().x;
            top = bottom = faded(ColorAt(*gradient, place, size));
            // One size further up means GradientSpread further along the gradient: with a spread
            // of 0.5, the top is half a turn ahead of the bottom. In the other cases a letter has
            // a single colour.
            if (isVertical && gradient->SmoothGradient)
                top = faded(ColorAt(*gradient, place + size, size));
        } else if (character.ColorData) {
            top = bottom = faded(*character.ColorData);
        }
        // In the order of LetterBuffer's corners: the upper two, then the lower two.
        colors.insert(colors.end(), {top, top, bottom, bottom});
    }
    _textMesh->SetColors(colors);
}

// --- Where the text is ---

Engine::Vector3 Text::TextOffset() const
{
    // Anchors are numbered in rows of three from the upper left, so 5 is column 2 of row 1, the
    // right middle. A text of 6 by 2 in a boundary of 10 by 4 has a room of 2 by 1: anchor 0 moves
    // it by -2 and 1, anchor 5 by 2 and 0.
    const int column = static_cast<int>(_textAnchor) % 3, row = static_cast<int>(_textAnchor) / 3;
    const Engine::Vector2 room = (_boundary - TextSize()) / 2.0f;
    return {room.x * static_cast<float>(column - 1), room.y * static_cast<float>(1 - row), 0};
}

Engine::Vector2 Text::Origin() const
{
    const Engine::Vector2 corner = Engine::Vector2(TextOffset()) + TextSize() / 2.0f;
    // Brings the layout's top to the upper edge of the text. For a text 2 high around 0 whose Top
    // is 0.8, the origin lies at 0.2, and 0.2 + 0.8 is 1.
    return {corner.x, corner.y - _layout.Top()};
}

Engine::Vector3 Text::GetTextEndPosition() const
{
    Engine::Vector3 end = TextOffset() + Engine::Vector3(TextSize() / 2.0f, 0);
    // Lowers the end by half the font's ascent, brought to the label's scale. Without a font there
    // is no ascent to go by.
    if (_font)
        end.y -=
            FactorSize() * _scale * static_cast<float>(_font->Ascent()) / static_cast<float>(_font->FontSize()) / 2;
    // An empty text has no last character and keeps the position found so far.
    if (!_layout.Records().empty()) {
        const TextInfo& last = _layout.Records().back();
        end += Engine::Vector3(last.TopRightVert().x, last.Position.y, 0);
    }
    return end;
}

} // namespace Ambrell::UI
