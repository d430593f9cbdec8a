/*
 * Gathers the corners of letters and hands them to a mesh as two triangles per letter. Add takes a
 * letter from the layout, Copy takes one from a finished mesh, and Fill passes everything on. The
 * lists run in step with four entries a letter, except that Add leaves Colors alone; whoever uses
 * it colours the mesh afterwards, as Text::UpdateColors does.
 */
#include "base/Text/LetterBuffer.h"

#include "base/Text/TextInfo.h"
#include "engine/graphics/Mesh.h"

#include <cstdint>
#include <span>

namespace Ambrell::UI
{

void LetterBuffer::Clear()
{
    Positions.clear();
    Uvs.clear();
    Colors.clear();
}

void LetterBuffer::Add(const TextInfo& character, const Engine::Vector2& origin)
{
    // The clear pixels around the glyph come along, for smooth edges.
    constexpr float Margin = Engine::Glyph::Margin;
    const Engine::Glyph& glyph = character.CharacterInfo;
    const Engine::Vector2 low = character.RelativePosition({glyph.MinX - Margin, glyph.MinY - Margin}) + origin;
    const Engine::Vector2 high = character.RelativePosition({glyph.MaxX + Margin, glyph.MaxY + Margin}) + origin;
    // The share of the atlas that one unit of the glyph covers. The texture coordinates thus grow
    // by the same margin as the corners, and the glyph isn't stretched: 20 units over 0.1 give
    // 0.005 each.
    const Engine::Vector2 pixel =
        (glyph.UvMax - glyph.UvMin) / Engine::Vector2(glyph.MaxX - glyph.MinX, glyph.MaxY - glyph.MinY);
    const Engine::Vector2 uvLow = glyph.UvMin - pixel * Margin, uvHigh = glyph.UvMax + pixel * Margin;
    Positions.insert(Positions.end(), {{low.x, high.y, 0}, {high, 0}, {high.x, low.y, 0}, {low, 0}});
    Uvs.insert(Uvs.end(), {{uvLow.x, uvHigh.y}, uvHigh, {uvHigh.x, uvLow.y}, uvLow});
}

void LetterBuffer::Copy(const Engine::Mesh& mesh, std::size_t letter, const Engine::Vector2& shift,
                        const Engine::Color& color)
{
    // Letter 2 owns the corners 8 to 11. The mesh must hold that many.
    for (const Engine::Vector3& position : mesh.Positions().subspan(4 * letter, 4))
        Positions.push_back(position + Engine::Vector3(shift, 0));
    const auto uvs = mesh.Uvs().subspan(4 * letter, 4);
    Uvs.insert(Uvs.end(), uvs.begin(), uvs.end());
    Colors.insert(Colors.end(), 4, Engine::Color32(color));
}

void LetterBuffer::Fill(Engine::Mesh& mesh) const
{
    // The triangles of any number of letters begin with those of fewer.
    static std::vector<std::uint32_t> triangles;
    // Twelve corners are three letters and need 18 indices.
    const std::size_t count = Positions.size() / 4 * 6;
    while (triangles.size() < count) {
        // With 12 indices there already, the next letter begins at corner 8 and adds 8, 9, 10, 8,
        // 10, 11.
        const auto first = static_cast<std::uint32_t>(triangles.size() / 6 * 4);
        triangles.insert(triangles.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
    }
    mesh.SetPositions(Positions);
    mesh.SetUvs(Uvs);
    mesh.SetColors(Colors);
    // The list may have grown for a longer text, so only the part for these letters goes in.
    mesh.SetTriangles(std::span(triangles).first(count));
}

} // namespace Ambrell::UI
