#include "engine/graphics/LineRenderer.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <glm/common.hpp>
#include <glm/geometric.hpp>

namespace Engine
{

namespace
{

Color Between(const Color& start, const Color& end, float share)
{
    return {glm::mix(start.R, end.R, share), glm::mix(start.G, end.G, share), glm::mix(start.B, end.B, share),
            glm::mix(start.A, end.A, share)};
}

// To the left of a direction, seen from above. Zero where there is no direction.
Vector3 LeftOf(const Vector3& from, const Vector3& to)
{
    const Vector3 left(from.z - to.z, 0, to.x - from.x);
    const float length = glm::length(left);
    return length > 0 ? left / length : Vector3(0);
}

} // namespace

void LineRenderer::Describe(Fields<LineRenderer>& fields)
{
    fields.Base<Renderer>();
    fields.Add<&LineRenderer::_points, &LineRenderer::_startWidth, &LineRenderer::_endWidth, &LineRenderer::_startColor,
               &LineRenderer::_endColor>();
}

void LineRenderer::SetPoints(std::span<const Vector3> points)
{
    _points.assign(points.begin(), points.end());
    _isBuilt = false;
}

void LineRenderer::SetWidth(float start, float end)
{
    _startWidth = start;
    _endWidth = end;
    _isBuilt = false;
}

void LineRenderer::SetColors(const Color& start, const Color& end)
{
    _startColor = start;
    _endColor = end;
    _isBuilt = false;
}

void LineRenderer::Build() const
{
    _isBuilt = true;
    _mesh.Clear();
    if (_points.size() < 2)
        return;
    float length = 0;
    for (std::size_t i = 1; i < _points.size(); ++i)
        length += glm::distance(_points[i - 1], _points[i]);

    std::vector<Vector3> positions;
    std::vector<Vector2> uvs;
    std::vector<Color32> colors;
    std::vector<std::uint32_t> triangles;
    float walked = 0;
    Vector3 left(0);
    for (std::size_t i = 0; i < _points.size(); ++i) {
        const Vector3 before = i > 0 ? LeftOf(_points[i - 1], _points[i]) : Vector3(0);
        const Vector3 after = i + 1 < _points.size() ? LeftOf(_points[i], _points[i + 1]) : Vector3(0);
        if (i > 0)
            walked += glm::distance(_points[i - 1], _points[i]);
        // In a bend the edges keep their distance, but for bends so sharp that they would run away.
        const Vector3 sum = before + after;
        if (const float size = glm::dot(sum, sum); size > 0)
            left = before == Vector3(0) || after == Vector3(0) ? sum : sum * std::min(2 / size, 2 / std::sqrt(size));

        const float share = length > 0 ? walked / length : 0;
        const Vector3 side = left * glm::mix(_startWidth, _endWidth, share) * 0.5f;
        const auto vertex = static_cast<std::uint32_t>(positions.size());
        positions.insert(positions.end(), {_points[i] - side, _points[i] + side});
        uvs.insert(uvs.end(), {{share, 0}, {share, 1}});
        colors.insert(colors.end(), 2, Color32(Between(_startColor, _endColor, share)));
        if (i > 0)
            triangles.insert(triangles.end(), {vertex - 2, vertex - 1, vertex + 1, vertex + 1, vertex, vertex - 2});
    }
    _mesh.SetPositions(positions);
    _mesh.SetUvs(uvs);
    _mesh.SetColors(colors);
    _mesh.SetTriangles(triangles);
}

Bounds LineRenderer::WorldBounds() const
{
    if (!_isBuilt)
        Build();
    return _mesh.LocalBounds();
}

void LineRenderer::Draw(DrawList& list)
{
    if (_points.size() < 2 || !SharedMaterial())
        return;
    DrawItem item = MakeItem();
    item.Bounds = WorldBounds();
    item.Mesh = &_mesh;
    item.Place = Matrix(1); // the points are places in the world already
    list.Add(item);
}

} // namespace Engine
