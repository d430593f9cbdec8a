/*
 * Measures a line of points by its length. The constructor stores the distance from the start to
 * each point, Find turns a distance into a segment and a share of it, and the point, direction,
 * normal and rotation follow from that. Smooth first samples a curve into many short straight
 * pieces, so the same measuring serves both kinds of path.
 */
#include "engine/tweens/VertexPath.h"

#include "engine/objects/Angles.h"
#include "engine/tweens/Curve.h"

#include <algorithm>
#include <glm/geometric.hpp>
#include <utility>

namespace Engine
{

VertexPath::VertexPath(std::vector<Vector3> points)
{
    // Two points at one place have no direction between them.
    points.erase(std::ranges::unique(points).begin(), points.end());
    _points = std::move(points);
    float distance = 0;
    for (std::size_t i = 0; i < _points.size(); ++i) {
        if (i > 0)
            distance += glm::distance(_points[i - 1], _points[i]);
        _distances.push_back(distance);
    }
}

VertexPath VertexPath::Smooth(const std::vector<Vector3>& points)
{
    constexpr int Steps = 16;
    std::vector<Vector3> vertices;
    for (std::size_t i = 0; i + 1 < points.size(); ++i) {
        const Vector3& from = points[i];
        const Vector3& to = points[i + 1];
        // At the ends of the line the curve leaves straight towards the neighbour.
        const Vector3 leaving = (to - (i > 0 ? points[i - 1] : from)) * 0.5f;
        const Vector3 arriving = ((i + 2 < points.size() ? points[i + 2] : to) - from) * 0.5f;
        // Each stretch stops at 15/16, and the last point is added after the loop: three points
        // give 2 * 16 + 1 = 33 vertices.
        for (int step = 0; step < Steps; ++step)
            vertices.push_back(SmoothWay(from, leaving, to, arriving, static_cast<float>(step) / Steps));
    }
    if (!points.empty())
        vertices.push_back(points.back());
    return VertexPath(std::move(vertices));
}

float VertexPath::Length() const { return _distances.empty() ? 0 : _distances.back(); }

VertexPath::Place VertexPath::Find(float distance) const
{
    // The first entry beyond the distance ends the segment, so the divisor below is above zero.
    // With distances 0, 2 and 5, a distance of 3 gives segment 1 and share 1/3; exactly 2 gives
    // segment 1 and share 0.
    const auto next = std::ranges::upper_bound(_distances, distance);
    if (next == _distances.begin())
        return {0, 0};
    // This needs two points at least, or the subtraction would wrap around; the callers deal with
    // shorter paths beforehand.
    if (next == _distances.end())
        return {_distances.size() - 2, 1};
    return {static_cast<std::size_t>(next - _distances.begin()) - 1, (distance - next[-1]) / (*next - next[-1])};
}

Vector3 VertexPath::PointAt(float distance) const
{
    if (_points.size() < 2)
        return _points.empty() ? Vector3(0) : _points.front();
    const Place place = Find(distance);
    if (place.Share == 1)
        return _points[place.Segment + 1];
    return glm::mix(_points[place.Segment], _points[place.Segment + 1], place.Share);
}

Vector3 VertexPath::DirectionAt(float distance) const
{
    if (_points.size() < 2)
        return {0, 0, 1};
    const std::size_t segment = Find(distance).Segment;
    return glm::normalize(_points[segment + 1] - _points[segment]);
}

Vector3 VertexPath::NormalAt(float distance) const
{
    // A direction of (0, 0, 1) gives (-1, 0, 0). Straight up or down the product vanishes and
    // cannot be normalized, so that same vector stands in.
    const Vector3 left = glm::cross(DirectionAt(distance), Vector3(0, 1, 0));
    const float length = glm::length(left);
    return length > 1e-6f ? left / length : Vector3(-1, 0, 0);
}

Quaternion VertexPath::RotationAt(float distance) const { return Facing(DirectionAt(distance)); }

float VertexPath::ClosestDistance(const Vector3& point) const
{
    float closest = 0;
    float smallestGap = 1e30f;
    for (std::size_t i = 0; i + 1 < _points.size(); ++i) {
        const Vector3 way = _points[i + 1] - _points[i];
        // The clamp keeps the foot of the perpendicular on the segment. From (0, 0, 0) to (4, 0,
        // 0), the point (1, 3, 0) has share 4/16 and gap 3, so the distance along the path is 1.
        const float share = std::clamp(glm::dot(point - _points[i], way) / glm::dot(way, way), 0.0f, 1.0f);
        const float gap = glm::distance(point, _points[i] + way * share);
        if (gap < smallestGap) {
            smallestGap = gap;
            // The stored distance is taken at a segment's end, since the sum could round and miss
            // Length() by a little.
            closest = share == 1 ? _distances[i + 1] : _distances[i] + (_distances[i + 1] - _distances[i]) * share;
        }
    }
    return closest;
}

} // namespace Engine
