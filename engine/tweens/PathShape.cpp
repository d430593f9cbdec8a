/*
 * Turns the object's local points into a path in the world and keeps it until the points or the
 * object's PlaceVersion change.
 */
#include "engine/tweens/PathShape.h"

#include "engine/objects/Values.h"

#include <algorithm>
#include <utility>

namespace Engine
{

const VertexPath& PathShape::Path() const
{
    const std::uint32_t version = Object().PlaceVersion();
    // The flag covers the first call and new points, the version a changed place. A rebuild
    // overwrites the path that earlier callers hold by reference.
    if (!_isPathMade || _pathVersion != version) {
        std::vector<Vector3> points(_points.size());
        std::ranges::transform(_points, points.begin(), [&](const Vector3& point) { return Object().ToWorld(point); });
        _path = _isSmooth ? VertexPath::Smooth(points) : VertexPath(std::move(points));
        _pathVersion = version;
        _isPathMade = true;
    }
    return _path;
}

void PathShape::SetPoints(std::vector<Vector3> points, bool isSmooth)
{
    _points = std::move(points);
    _isSmooth = isSmooth;
    _isPathMade = false;
}

void PathShape::Describe(Fields<PathShape>& fields) { fields.Add<&PathShape::_points, &PathShape::_isSmooth>(); }

} // namespace Engine
