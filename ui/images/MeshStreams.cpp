/*
 * Collects vertices and triangles in pooled lists, then hands them to a mesh in one go. The lists
 * are borrowed at the first vertex or triangle and kept through Clear, so refilling reuses their
 * memory. Positions, colours and first texture coordinates grow in step, while the lists for rarer
 * values stay short until a vertex needs one.
 */
#include "ui/images/MeshStreams.h"

#include "engine/graphics/Mesh.h"

#include <stdexcept>

namespace Ambrell::UI
{

using Engine::Color32, Engine::Vector2, Engine::Vector3;

void MeshStreams::AddVert(const Vector3& position, Color32 color, Vector2 uv0)
{
    Lists& lists = Ready();
    lists.Positions->push_back(position);
    lists.Colors->push_back(color);
    lists.Uv0S->push_back(uv0);
}

void MeshStreams::AddVert(const Vertex& vertex)
{
    // Taken before the vertex is added, so it is the new vertex's own index.
    const std::size_t index = VertexCount();
    AddVert(vertex.Position, vertex.Color, vertex.Uv0);
    const auto add = [index](auto& list, const auto& value, const auto& usual) {
        if (value == usual)
            return;
        // Fills in for earlier vertices that had the usual value. If vertex 3 is the first unusual
        // one, the list grows from 0 to 3 entries and the value lands at index 3. It never holds
        // more than index entries here, so nothing is cut off.
        list->resize(index, usual);
        list->push_back(value);
    };
    add(_lists->Uv1S, vertex.Uv1, Vector2(0));
    add(_lists->Uv2S, vertex.Uv2, Vector2(0));
    add(_lists->Uv3S, vertex.Uv3, Vector2(0));
    add(_lists->Normals, vertex.Normal, DefaultNormal);
    add(_lists->Tangents, vertex.Tangent, DefaultTangent);
}

void MeshStreams::AddTriangle(std::uint32_t idx0, std::uint32_t idx1, std::uint32_t idx2)
{
    std::vector<std::uint32_t>& indices = *Ready().Indices;
    indices.insert(indices.end(), {idx0, idx1, idx2});
}

void MeshStreams::AddQuad(Vector2 posMin, Vector2 posMax, Color32 color, Vector2 uvMin, Vector2 uvMax)
{
    // From (0, 0) to (2, 1) the corners become (0, 0), (0, 1), (2, 1), (2, 0).
    AddQuad({posMin, Vector2(posMin.x, posMax.y), posMax, Vector2(posMax.x, posMin.y)}, color,
            {uvMin, Vector2(uvMin.x, uvMax.y), uvMax, Vector2(uvMax.x, uvMin.y)});
}

void MeshStreams::AddQuad(const std::array<Vector2, 4>& quadPositions, Color32 color,
                          const std::array<Vector2, 4>& quadUVs)
{
    const auto start = static_cast<std::uint32_t>(VertexCount());
    for (std::size_t i = 0; i < 4; ++i)
        AddVert(Vector3(quadPositions[i], 0), color, quadUVs[i]);
    AddTriangle(start, start + 1, start + 2);
    AddTriangle(start + 2, start + 3, start);
}

void MeshStreams::Clear()
{
    if (!_lists)
        return;
    _lists->Positions->clear();
    _lists->Colors->clear();
    _lists->Uv0S->clear();
    _lists->Indices->clear();
    _lists->Uv1S->clear();
    _lists->Uv2S->clear();
    _lists->Uv3S->clear();
    _lists->Normals->clear();
    _lists->Tangents->clear();
}

void MeshStreams::FillMesh(Engine::Mesh& mesh, const Engine::Bounds& bounds) const
{
    mesh.Clear();
    if (VertexCount() > MostVertices)
        throw std::invalid_argument("A mesh holds at most 65000 vertices");
    // Without lists there is nothing to show, and the emptied mesh only gets its bounds.
    if (_lists) {
        mesh.SetPositions(*_lists->Positions);
        mesh.SetColors(*_lists->Colors);
        mesh.SetUvs(*_lists->Uv0S);
        mesh.SetUvs(*_lists->Uv1S, 1);
        mesh.SetUvs(*_lists->Uv2S, 2);
        mesh.SetUvs(*_lists->Uv3S, 3);
        mesh.SetNormals(*_lists->Normals);
        mesh.SetTangents(*_lists->Tangents);
        mesh.SetTriangles(*_lists->Indices);
    }
    mesh.SetBounds(bounds);
}

} // namespace Ambrell::UI
