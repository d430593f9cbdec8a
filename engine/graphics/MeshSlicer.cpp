/*
 * Cuts a mesh along a plane into two new meshes. Slice measures each vertex's signed height over
 * the plane, and a mesh that the plane does not cross is copied whole. Otherwise one PieceBuilder
 * collects the side with positive heights; the heights are then negated and a second one collects
 * the other side. A builder first gathers its triangles as points on source edges and only then
 * mixes the vertex streams, so one list of points serves all streams.
 */
#include "engine/graphics/MeshSlicer.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/SceneObject.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <glm/matrix.hpp>
#include <map>

namespace Engine
{

namespace
{

// A vertex of a piece: so far along an edge of the source. One that the source has too is From and To at once.
struct EdgePoint
{
    std::uint32_t From, To;
    float Share;
};

template<class T>
T Mix(const T& from, const T& to, float share)
{
    return from + (to - from) * share;
}

std::uint8_t Mix(std::uint8_t from, std::uint8_t to, float share)
{
    // Mix<float> can only mean the template, so this does not call itself. lround goes to the
    // nearest number: 10 and 20 at 0.25 give 12.5 and so 13.
    return static_cast<std::uint8_t>(std::lround(Mix<float>(from, to, share)));
}

Color32 Mix(const Color32& from, const Color32& to, float share)
{
    return {Mix(from.R, to.R, share), Mix(from.G, to.G, share), Mix(from.B, to.B, share), Mix(from.A, to.A, share)};
}

Surface Mix(const Surface& from, const Surface& to, float share)
{
    return {Mix(from.Roughness, to.Roughness, share), Mix(from.Emission, to.Emission, share),
            share < 0.5f ? from.Joint : to.Joint};
}

// Collects what lies on one side of the plane.
class PieceBuilder
{
public:
    // Each vertex's height above the plane, counted towards that side.
    PieceBuilder(const Mesh& source, std::span<const float> heights) : _source(source), _heights(heights) {}

    std::shared_ptr<Mesh> Build()
    {
        std::vector<MeshPart> parts;
        for (const MeshPart& part : _source.Parts()) {
            const auto first = static_cast<std::uint32_t>(_triangles.size());
            for (std::uint32_t i = 0; i < part.Count; i += 3)
                AddTriangle(_source.Triangles().subspan(part.First + i, 3));
            // Parts left without triangles are kept too, so that part numbers still match the
            // material slots.
            parts.push_back({part.Slot, first, static_cast<std::uint32_t>(_triangles.size()) - first});
        }
        auto piece = std::make_shared<Mesh>();
        CarryStreams(*piece);
        piece->SetTriangles(_triangles);
        piece->SetParts(std::move(parts));
        return piece;
    }

private:
    void AddTriangle(std::span<const std::uint32_t> corners)
    {
        // A triangle that touches the plane from the other side with a corner or an edge would
        // only add a sliver without area.
        if (std::ranges::none_of(corners, [&](std::uint32_t corner) { return _heights[corner] > 0; }))
            return;
        std::uint32_t outline[4];
        std::size_t count = 0;
        // Walks round the triangle, which keeps its winding. Heights 1, 1, -1 give two corners and
        // two cuts, so four points and two triangles; heights 2, -1, -1 give one corner and two
        // cuts, so one triangle.
        for (std::size_t i = 0; i < 3; ++i) {
            const std::uint32_t from = corners[i], to = corners[(i + 1) % 3];
            if (_heights[from] >= 0)
                outline[count++] = VertexOn(from, from);
            // Neighbouring triangles may run along an edge in opposite directions; sorting its
            // ends gives both the same key.
            if (_heights[from] * _heights[to] < 0)
                outline[count++] = VertexOn(std::min(from, to), std::max(from, to));
        }
        for (std::size_t i = 2; i < count; ++i)
            _triangles.insert(_triangles.end(), {outline[0], outline[i - 1], outline[i]});
    }

    // Triangles that share an edge share its cut, too.
    std::uint32_t VertexOn(std::uint32_t from, std::uint32_t to)
    {
        const auto [known, isNew] = _indices.try_emplace({from, to}, static_cast<std::uint32_t>(_points.size()));
        // Heights 3 and -1 cut at 3 / (3 + 1) = 0.75. The signs differ on a cut edge, so the
        // divisor is not 0. Negated heights give the same share, so the two pieces meet at the
        // same points.
        if (isNew)
            _points.push_back({from, to, from == to ? 0 : _heights[from] / (_heights[from] - _heights[to])});
        return known->second;
    }

    template<class T>
    std::vector<T> Carried(std::span<const T> stream) const
    {
        std::vector<T> values;
        if (stream.empty())
            return values;
        values.reserve(_points.size());
        for (const EdgePoint& point : _points)
            values.push_back(Mix(stream[point.From], stream[point.To], point.Share));
        return values;
    }

    void CarryStreams(Mesh& piece) const
    {
        piece.SetPositions(Carried(_source.Positions()));
        piece.SetColors(Carried(_source.Colors()));
        piece.SetSurfaces(Carried(_source.Surfaces()));
        piece.SetTangents(Carried(_source.Tangents()));
        for (int channel = 0; channel < Mesh::UvChannels; ++channel)
            piece.SetUvs(Carried(_source.Uvs(channel)), channel);
        std::vector<Vector3> normals = Carried(_source.Normals());
        // Mixing shortens unit vectors: halfway between (1, 0, 0) and (0, 1, 0) the length is
        // about 0.71. A zero vector has no direction to restore and stays.
        for (Vector3& normal : normals)
            if (normal != Vector3(0))
                normal = glm::normalize(normal);
        piece.SetNormals(normals);
    }

    const Mesh& _source;
    std::span<const float> _heights;
    std::vector<EdgePoint> _points;
    std::map<std::pair<std::uint32_t, std::uint32_t>, std::uint32_t> _indices;
    std::vector<std::uint32_t> _triangles;
};

} // namespace

SlicedMesh MeshSlicer::Slice(const Mesh& mesh, const Vector3& point, const Vector3& normal)
{
    if (mesh.Triangles().empty())
        return {};
    // The normal need not have length 1, as only the signs and ratios of the heights count.
    std::vector<float> heights;
    heights.reserve(mesh.Positions().size());
    for (const Vector3& position : mesh.Positions())
        heights.push_back(glm::dot(position - point, normal));

    // Only vertices that triangles use are asked. The result is a copy, so changing it leaves the
    // source alone.
    if (std::ranges::all_of(mesh.Triangles(), [&](std::uint32_t corner) { return heights[corner] >= 0; }))
        return {std::make_shared<Mesh>(mesh), nullptr};
    if (std::ranges::all_of(mesh.Triangles(), [&](std::uint32_t corner) { return heights[corner] <= 0; }))
        return {nullptr, std::make_shared<Mesh>(mesh)};

    SlicedMesh pieces;
    pieces.Upper = PieceBuilder(mesh, heights).Build();
    for (float& height : heights)
        height = -height;
    pieces.Lower = PieceBuilder(mesh, heights).Build();
    return pieces;
}

SlicedMesh MeshSlicer::Slice(const SceneObject& object, const Vector3& point, const Vector3& normal)
{
    const Ref<MeshRenderer> renderer = object.Get<MeshRenderer>();
    if (!renderer || !renderer->Mesh())
        return {};
    // A normal goes from the world to local space by the transposed matrix, which holds for uneven
    // scale too. With x scaled by 2, (1, 1, 0) becomes (2, 1, 0); its changed length does no harm
    // to the cut.
    return Slice(*renderer->Mesh(), object.ToLocal(point), glm::transpose(glm::mat3(object.WorldMatrix())) * normal);
}

SceneObject& MeshSlicer::CreatePiece(const SceneObject& source, std::shared_ptr<Mesh> piece)
{
    SceneObject& object = SceneObject::Create(source.Name(), source.Parent());
    object.PutInto(source.Parent(), source.LocalPosition(), source.LocalRotation(), source.LocalScale());
    object.SetOwnLayer(source.Layer());

    // The source must have a MeshRenderer, since its materials are handed on slot by slot.
    const Ref<MeshRenderer> original = source.Get<MeshRenderer>();
    MeshRenderer& renderer = object.Add<MeshRenderer>();
    renderer.SetMesh(std::move(piece));
    for (int slot = 0; slot < original->SlotCount(); ++slot)
        renderer.SetSharedMaterial(original->SharedMaterial(slot), slot);
    return object;
}

} // namespace Engine
