/*
 * Shows a picture in place of a character, on a child object with a mesh of four corners. The
 * constructor sets up mesh and material once, Rebuild fits the sprite into the character's box,
 * and SetColor colours the corners. Rebuild empties the mesh and decides whether the picture takes
 * the label's colour, so SetColor has to follow it, as in Text::BuildQuads.
 */
#include "base/Text/Quad.h"

#include "base/Text/TextInfo.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/Log.h"

#include <algorithm>
#include <array>

namespace Ambrell::UI
{

Quad::Quad(Text& label) : MeshObject(label, "Quad"), _mesh(std::make_shared<Engine::Mesh>())
{
    _mesh->SetChangingOften(true);
    MeshRenderer()->SetSharedMaterial(Engine::Material::Load("Materials/TextPicture"));
    MeshRenderer()->SetMesh(_mesh);
}

void Quad::Rebuild(const TextInfo& character, const Engine::Vector2& origin)
{
    if (!SceneObject() || !MeshRenderer())
        return Engine::Log::Error("The object of a picture in a text is missing");
    const QuadData& data = *character.QuadData;
    SceneObject()->SetName(data.Name);
    _isColored = data.IsColored;
    _mesh->Clear();
    // Without a sprite the mesh stays empty and nothing is shown.
    if (!data.Sprite)
        return;

    // The picture keeps its proportions inside a square of the size.
    const Engine::Bounds bounds = data.Sprite->LocalBounds();
    const Engine::Vector2 sprite(bounds.Size()), box = data.Size;
    const float longer = std::max(sprite.x * box.x, sprite.y * box.y);
    // A sprite or box without extent would lead to a division by zero below.
    if (longer <= 0)
        return;
    // A sprite of 2 by 1 in a box of 1 by 1 gets the scale 0.5 and becomes 1 by 0.5.
    const float scale = std::max(box.x, box.y) / longer, size = character.Size();
    const auto place = [&](float x, float y) {
        const Engine::Vector2 corner = Engine::Vector2(x, y) * scale + 0.5f - sprite * scale / 2.0f;
        return Engine::Vector3(corner * box * size, 0);
    };
    const Engine::Vector3 &low = bounds.Min, &high = bounds.Max;
    _mesh->SetPositions(
        std::array{place(low.x, low.y), place(low.x, high.y), place(high.x, high.y), place(high.x, low.y)});
    _mesh->SetUvs(std::array<Engine::Vector2, 4>{{{0, 0}, {0, 1}, {1, 1}, {1, 0}}});
    _mesh->SetTriangles(std::array<std::uint32_t, 6>{0, 1, 2, 0, 2, 3});
    MeshRenderer()->SetTexture(Engine::Property::MainTex, data.Sprite->Texture());

    // Makes up for the shift in place. The same sprite, centred on its pivot, has corners from
    // -0.5 to 0.5 across and 0 to 0.5 upwards; moved by 0.5 and 0.25 it fills 0 to 1 and 0.25 to
    // 0.75, the middle of its square.
    const Engine::Vector2 middle = sprite * box * scale / 2.0f;
    SceneObject()->SetLocalPosition(Engine::Vector3(origin + character.Position, -0.1f) +
                                    (Engine::Vector3(middle, 0) + data.Offset) * size);
}

void Quad::SetColor(const Engine::Color32& color)
{
    std::array<Engine::Color32, 4> colors;
    colors.fill(_isColored ? color : Engine::Color32(255, 255, 255, color.A));
    _mesh->SetColors(colors);
}

} // namespace Ambrell::UI
