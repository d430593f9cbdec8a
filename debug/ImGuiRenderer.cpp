/*
 * Turns ImGui's output into one mesh that the engine can draw. SetFont supplies the texture for
 * the glyphs; Show joins the draw lists and records one mesh part and one clipping rectangle for
 * each command; Draw later adds an item for each such pair.
 */
#include "debug/ImGuiRenderer.h"

#include "engine/graphics/DrawList.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/SceneObject.h"

#include <bit>
#include <imgui.h>

namespace Tarmora
{

using namespace Engine;

void ImGuiRenderer::SetFont(ImFontAtlas& atlas)
{
    unsigned char* coverage = nullptr;
    int width = 0, height = 0;
    atlas.GetTexDataAsAlpha8(&coverage, &width, &height);
    const auto texture = std::make_shared<Texture>(width, height, TextureFormat::Coverage8);
    texture->SetCoverage(0, 0, width, height, {coverage, static_cast<std::size_t>(width) * height});
    SetTexture(Property::MainTex, texture);
}

void ImGuiRenderer::Show(const ImDrawData& drawing)
{
    std::vector<Vector3> positions;
    std::vector<Vector2> uvs;
    std::vector<Color32> colors;
    std::vector<std::uint32_t> triangles;
    std::vector<MeshPart> parts;
    _clips.clear();

    for (const ImDrawList* list : std::span(drawing.CmdLists, static_cast<std::size_t>(drawing.CmdListsCount))) {
        // The order of the three loops matters, since each offset is the size before this list is
        // appended. After a first list of 4 vertices and 6 indices, the second list's index 0
        // becomes 4, and its command with offset 0 starts at 6.
        for (const ImDrawCmd& command : list->CmdBuffer) {
            const ImVec4& clip = command.ClipRect;
            _clips.emplace_back().SetVector("_Clip", {clip.x, clip.y, clip.z, clip.w});
            parts.push_back({{}, static_cast<std::uint32_t>(triangles.size()) + command.IdxOffset, command.ElemCount});
        }
        for (const ImDrawIdx index : list->IdxBuffer)
            triangles.push_back(static_cast<std::uint32_t>(positions.size()) + index);
        for (const ImDrawVert& vertex : list->VtxBuffer) {
            positions.emplace_back(vertex.pos.x, vertex.pos.y, 0);
            uvs.emplace_back(vertex.uv.x, vertex.uv.y);
            // The cast needs both colour types to be four bytes with the same channel order.
            colors.push_back(std::bit_cast<Color32>(vertex.col));
        }
    }

    _mesh.SetChangingOften(true);
    _mesh.SetPositions(positions);
    _mesh.SetUvs(uvs);
    _mesh.SetColors(colors);
    _mesh.SetTriangles(triangles);
    _mesh.SetParts(std::move(parts));
}

void ImGuiRenderer::Draw(DrawList& list)
{
    DrawItem item = MakeItem();
    item.Mesh = &_mesh;
    for (const PropertyValues& clip : _clips) {
        // The item points into _clips, which matches the mesh's parts one to one, so Show must not
        // run between this and the drawing of the list.
        item.SlotValues = &clip;
        list.Add(item);
        ++item.Part;
    }
}

} // namespace Tarmora
