#pragma once

#include "engine/objects/Vectors.h"

#include <vector>

namespace Engine
{

// A line through points, measured along its length. Before its start and past its end it gives its end points.
class VertexPath
{
public:
    VertexPath() = default;
    // Straight from point to point.
    explicit VertexPath(std::vector<Vector3> points);
    // A smooth curve through the points.
    static VertexPath Smooth(const std::vector<Vector3>& points);

    float Length() const;
    const std::vector<Vector3>& Points() const { return _points; }

    // At a share of the length, 0 to 1.
    Vector3 PointAtShare(float share) const { return PointAt(share * Length()); }

    Vector3 PointAt(float distance) const;
    // Where the path leads.
    Vector3 DirectionAt(float distance) const;
    // Level, to the left of the direction.
    Vector3 NormalAt(float distance) const;
    // Its front along the path, its top up.
    Quaternion RotationAt(float distance) const;

    // How far along the path the point next to this one lies; beyond the end exactly Length().
    float ClosestDistance(const Vector3& point) const;

private:
    struct Place
    {
        std::size_t Segment;
        float Share;
    };
    Place Find(float distance) const;

    std::vector<Vector3> _points;
    // From the start to each point.
    std::vector<float> _distances;
};

} // namespace Engine
