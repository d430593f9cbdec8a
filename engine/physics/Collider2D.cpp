/*
 * Handles a rectangle in its object's plane: its corners in the world, whether it covers a point
 * seen along z, and where a ray meets it. Covers and Meet both take two edges from the corners
 * that Piece builds, so they depend on the order of those corners.
 */
#include "engine/physics/Collider2D.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <cmath>
#include <glm/geometric.hpp>

namespace Engine
{

void Collider2D::Describe(Fields<Collider2D>& fields)
{
    fields.Base<Collider>().Add<&Collider2D::_offset, &Collider2D::_size>();
}

void Collider2D::SetOffset(Vector2 offset)
{
    _offset = offset;
    Reshaped();
}

void Collider2D::SetSize(Vector2 size)
{
    _size = size;
    Reshaped();
}

Hull Collider2D::Piece(std::size_t) const
{
    Hull rectangle;
    // With y as the inner loop, point 0 is the lower left corner, 1 the one above it and 2 the one
    // to its right, in the object's own axes.
    for (const float x : {-0.5f, 0.5f})
        for (const float y : {-0.5f, 0.5f})
            rectangle.Points.push_back(Object().ToWorld(Vector3(_offset + _size * Vector2(x, y), 0)));
    return rectangle;
}

Bounds Collider2D::FindBounds() const { return Piece(0).Around(); }

bool Collider2D::Covers(Vector2 worldPoint) const
{
    // Most of those that are asked lie elsewhere.
    const Bounds& around = WorldBounds();
    if (worldPoint.x < around.Min.x || worldPoint.x > around.Max.x || worldPoint.y < around.Min.y ||
        worldPoint.y > around.Max.y)
        return false;
    const Hull rectangle = Piece(0);
    const Vector2 corner = rectangle.Points[0];
    const Vector2 up = Vector2(rectangle.Points[1]) - corner;
    const Vector2 right = Vector2(rectangle.Points[2]) - corner;
    const auto cross = [](Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; };
    const float area = cross(right, up);
    // Seen edge-on or without size it covers nothing, and the divisions below would fail.
    if (area == 0)
        return false;
    // Solves point = corner + right * x + up * y. With right (2, 0), up (0, 1) and a point (0.5,
    // 0.25) from the corner, the area is 2 and both shares are 0.25. Mirroring flips the sign of
    // both cross products, so the shares stay right.
    const float x = cross(worldPoint - corner, up) / area;
    const float y = cross(right, worldPoint - corner) / area;
    return x >= 0 && x <= 1 && y >= 0 && y <= 1;
}

std::optional<SurfacePoint> Collider2D::Meet(const Ray& ray) const
{
    const Vector3 normal = Object().Forward();
    const std::optional<Vector3> point = ray.MeetPlane(Object().Position(), normal);
    if (!point)
        return {};
    const Hull rectangle = Piece(0);
    const auto isBetween = [&](const Vector3& from, const Vector3& to) {
        const Vector3 along = to - from;
        const float reach = glm::dot(*point - from, along);
        // Without the last test a side of length 0 would pass, since 0 lies between 0 and 0.
        return reach >= 0 && reach <= glm::dot(along, along) && along != Vector3(0);
    };
    if (!isBetween(rectangle.Points[0], rectangle.Points[1]) || !isBetween(rectangle.Points[0], rectangle.Points[2]))
        return {};
    // The normal is turned to face the side that the ray comes from.
    const bool isFromBehind = glm::dot(normal, ray.Direction) > 0;
    return SurfacePoint{*point, isFromBehind ? -normal : normal, glm::distance(ray.Origin, *point), {}};
}

} // namespace Engine
