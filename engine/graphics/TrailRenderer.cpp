/*
 * Records where an object has been and draws a ribbon through those points. Each late update ages
 * the points, drops the old ones and adds the present position; Draw then makes two vertices per
 * point, turned towards the camera. The vectors keep their memory between frames.
 */
#include "engine/graphics/TrailRenderer.h"

#include "engine/graphics/Billboard.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"

#include <algorithm>
#include <glm/common.hpp>
#include <glm/geometric.hpp>

namespace Engine
{

void TrailRenderer::Describe(Fields<TrailRenderer>& fields)
{
    fields.Base<Renderer>();
    fields
        .Add<&TrailRenderer::Duration, &TrailRenderer::StartWidth, &TrailRenderer::EndWidth, &TrailRenderer::Colors>();
}

// Takes the memory for a point in every frame, so that none is taken on the way.
void TrailRenderer::OnShown()
{
    // With a step of 0.25, a Duration of 0.5 gives 2 + 2 points, so 8 vertices and 24 indices. The
    // limit of 10 seconds holds for the reserve only; longer trails still grow.
    const auto count = static_cast<std::size_t>(std::clamp(Duration, 0.0f, 10.0f) / Clock::Step) + 2;
    _points.reserve(count);
    _positions.reserve(count * 2);
    _colors.reserve(count * 2);
    _triangles.reserve(count * 6);
    _mesh.Reserve(count * 2, count * 6);
}

void TrailRenderer::OnLateUpdate()
{
    const auto time = static_cast<float>(Clock::FrameTime());
    for (Point& point : _points)
        point.Age += time;
    // What stays is younger than Duration, which keeps the shares in Draw below 1.
    std::erase_if(_points, [this](const Point& point) { return point.Age >= Duration; });
    // An object at rest adds no more points, so its ribbon shrinks to a single one, which Draw
    // skips.
    if (const Vector3 position = Object().Position(); _points.empty() || _points.back().Position != position)
        _points.push_back({position, 0});
}

Bounds TrailRenderer::WorldBounds() const
{
    Bounds bounds;
    for (const Point& point : _points)
        bounds.Add(point.Position);
    return bounds;
}

void TrailRenderer::Draw(DrawList& list)
{
    if (_points.size() < 2 || !SharedMaterial())
        return;
    const Billboard view = Billboard::Of(Object().Layer());
    const float scale = std::abs(Object().WorldScale().y);
    _positions.clear();
    _colors.clear();
    _triangles.clear();
    for (std::size_t i = 0; i < _points.size(); ++i) {
        const Vector3& position = _points[i].Position;
        // The direction runs from the point before to the point after; at either end the point
        // itself stands in for the missing neighbour.
        const Vector3 way = _points[std::min(i + 1, _points.size() - 1)].Position - _points[i > 0 ? i - 1 : 0].Position;
        const Vector3 across = glm::cross(way, view.Forward);
        const float length = glm::length(across);
        // At age 0.1 of 0.4 the share is 0.25, so widths of 0.5 and 0 give 0.375.
        const float share = _points[i].Age / Duration;
        const float half = glm::mix(StartWidth, EndWidth, share) * scale * 0.5f;
        // The length is 0 where the way runs straight along the view; both vertices then fall on
        // the point instead of dividing by zero.
        const Vector3 side = length > 0 ? across * (half / length) : Vector3(0);

        const auto first = static_cast<std::uint32_t>(_positions.size());
        _positions.insert(_positions.end(), {position - side, position + side});
        _colors.insert(_colors.end(), 2, Color32(Colors.At(share)));
        // Joins this pair to the one before: the second point gives 0, 1, 3 and 3, 2, 0.
        if (i > 0)
            _triangles.insert(_triangles.end(), {first - 2, first - 1, first + 1, first + 1, first, first - 2});
    }
    _mesh.SetPositions(_positions);
    _mesh.SetColors(_colors);
    _mesh.SetTriangles(_triangles);
    _mesh.SetChangingOften(true);

    DrawItem item = MakeItem();
    item.Bounds = _mesh.LocalBounds();
    item.Mesh = &_mesh;
    // The points are already in world space, so the object's own matrix would move them twice.
    item.Place = Matrix(1);
    item.CastsShadow = false;
    list.Add(item);
}

} // namespace Engine
