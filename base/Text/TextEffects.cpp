/*
 * Draws shadow and outline as copies of a label's letters, placed behind them. Rebuild gathers the
 * letters that need each effect into a buffer, and Layer::Show puts the buffer into one mesh that
 * all objects of the layer share. Rebuild then moves the objects apart, which is what makes eight
 * equal copies look like an outline.
 */
#include "base/Text/TextEffects.h"

#include "base/Text/LetterBuffer.h"
#include "base/Text/Text.h"
#include "engine/graphics/GlyphAtlas.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/SceneObject.h"

#include <iterator>

namespace Ambrell::UI
{

namespace
{

// Diagonal copies lie about 0.94 from the middle (0.667 on each axis), nearly as far as the
// straight ones at 1.
constexpr float Slant = 1 / 1.5f;
constexpr Engine::Vector3 Directions[] = {{-1, 0, 0}, {-Slant, Slant, 0}, {0, 1, 0},  {Slant, Slant, 0},
                                          {1, 0, 0},  {Slant, -Slant, 0}, {0, -1, 0}, {-Slant, -Slant, 0}};

Engine::Color Faded(Engine::Color color, float alpha)
{
    color.A *= alpha;
    return color;
}

} // namespace

void TextEffects::Rebuild(Text& label, std::span<const TextInfo> characters, const Engine::Mesh& letters)
{
    // All labels share these buffers, so they are emptied first, and two rebuilds must not
    // overlap.
    static LetterBuffer shadow, outline;
    shadow.Clear();
    outline.Clear();
    const float alpha = label.Color().A, factor = label.FactorSize();
    std::size_t letter = 0;
    for (const TextInfo& character : characters) {
        // Blanks and pictures have no letter in the mesh, so they must not advance the index: in
        // "a b", b is letter 1.
        if (!character.IsLetter())
            continue;
        if (character.ShadowData || label.Shadow) {
            const ShadowData& data = character.ShadowData ? *character.ShadowData : label.ShadowData();
            // Alphas multiply: a label at 0.5 with markup at 0.5 leaves a quarter of the shadow's
            // own alpha.
            const float own = character.ColorData ? character.ColorData->A : 1;
            shadow.Copy(letters, letter, data.Offset * factor, Faded(data.Color, alpha * own));
        }
        if (character.OutlineData || label.Outline) {
            // All copies lie where the last character with an outline of its own wants them.
            if (!label.Outline) {
                label.OutlineData().Position = character.OutlineData->Position;
                label.OutlineData().Offset = character.OutlineData->Offset;
            }
            const OutlineData& data = label.Outline ? label.OutlineData() : *character.OutlineData;
            outline.Copy(letters, letter, {0, 0}, Faded(data.Color, alpha));
        }
        ++letter;
    }

    _shadow.Show(label, shadow, "Shadow", label.Shadow || !shadow.Positions.empty() ? 1 : 0);
    for (const MeshObject& object : _shadow.Objects)
        object.SceneObject()->SetLocalPosition(0, 0, 0.01f * factor);
    _outline.Show(label, outline, "Outline", label.Outline || !outline.Positions.empty() ? std::size(Directions) : 0);
    const OutlineData& place = label.OutlineData();
    // Show leaves at most eight objects, so the index stays within Directions. With offset 0.025,
    // position z 0.02 and factor 0.5, the upward copy lands at (0, 0.0125, 0.01).
    for (std::size_t i = 0; i < _outline.Objects.size(); ++i)
        _outline.Objects[i].SceneObject()->SetLocalPosition((Directions[i] * place.Offset + place.Position) * factor);
}

void TextEffects::Destroy()
{
    _shadow.Destroy();
    _outline.Destroy();
}

void TextEffects::Layer::Show(Text& label, const LetterBuffer& letters, const char* name, std::size_t copies)
{
    // Objects that lost their renderer are dropped before counting, so the loop below makes new
    // ones in their place.
    std::erase_if(Objects, [](const MeshObject& object) { return !object.MeshRenderer(); });
    if (copies == 0)
        return Destroy();
    if (!Mesh) {
        Mesh = std::make_shared<Engine::Mesh>();
        Mesh->SetChangingOften(true);
    }
    letters.Fill(*Mesh);
    while (Objects.size() < copies)
        Objects.emplace_back(label, name);
    for (const MeshObject& object : Objects) {
        object.MeshRenderer()->SetMesh(Mesh);
        object.MeshRenderer()->SetSharedMaterial(label.Material());
        object.MeshRenderer()->SetTexture(Engine::Property::MainTex, Engine::GlyphAtlas::Texture());
    }
}

// The mesh is kept, and Show fills it again when the effect returns.
void TextEffects::Layer::Destroy()
{
    for (const MeshObject& object : Objects)
        Engine::Destroy(object.SceneObject());
    Objects.clear();
}

} // namespace Ambrell::UI
