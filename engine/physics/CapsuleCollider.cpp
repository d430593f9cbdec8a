/*
 * Turns a capsule's own measures into a world-space segment with a skin, and finds where a ray
 * enters it. Piece reads the object's scale, rotation and place at each call, and both FindBounds
 * and Meet build on its result, so they agree on the shape. The setters end in Reshaped, which
 * makes the cached world bounds be found anew.
 */
#include "engine/physics/CapsuleCollider.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>

namespace Engine
{

void CapsuleCollider::Describe(Fields<CapsuleCollider>& fields)
{
    fields.Base<Collider>()
        .Add<&CapsuleCollider::_center, &CapsuleCollider::_radius, &CapsuleCollider::_height,
             &CapsuleCollider::_along>();
}

void CapsuleCollider::SetCenter(const Vector3& center)
{
    _center = center;
    Reshaped();
}

void CapsuleCollider::SetRadius(float radius)
{
    _radius = radius;
    Reshaped();
}

void CapsuleCollider::SetHeight(float height)
{
    _height = height;
    Reshaped();
}

void CapsuleCollider::SetAlong(Axis along)
{
    _along = along;
    Reshaped();
}

Hull CapsuleCollider::Piece(std::size_t) const
{
    const int axis = static_cast<int>(_along);
    const Vector3 scale = glm::abs(Object().WorldScale());
    // The cross-section stays round under uneven scale. With radius 0.5, height 2, along Y and
    // scale (1, 2, 3), this is 0.5 * 3 = 1.5, and the reach is 2 * 0.5 * 2 - 1.5 = 0.5.
    const float radius = _radius * std::max(scale[(axis + 1) % 3], scale[(axis + 2) % 3]);
    Vector3 reach(0);
    // Each round end takes one radius of the height; if nothing is left, both points coincide and
    // the capsule is a ball.
    reach[axis] = std::max(0.0f, _height * 0.5f * scale[axis] - radius);
    reach = Object().Rotation() * reach;
    const Vector3 center = Object().ToWorld(_center);

    Hull capsule;
    capsule.Points.push_back(center - reach);
    capsule.Points.push_back(center + reach);
    capsule.Skin = radius;
    return capsule;
}

Bounds CapsuleCollider::FindBounds() const { return Piece(0).Around(); }

std::optional<SurfacePoint> CapsuleCollider::Meet(const Ray& ray) const
{
    const Hull capsule = Piece(0);
    const Vector3 from = capsule.Points[0];
    const Vector3 along = capsule.Points[1] - from;
    // This is the squared length, and 0 for a ball, so divisions by it need a guard.
    const float length = glm::dot(along, along);
    const float radius = capsule.Skin;
    const auto nearestOnAxis = [&](const Vector3& point) {
        const float share = length > 0 ? std::clamp(glm::dot(point - from, along) / length, 0.0f, 1.0f) : 0;
        return from + along * share;
    };
    if (glm::distance(ray.Origin, nearestOnAxis(ray.Origin)) <= radius)
        return {};

    // The ray starts outside both balls and the cylinder between them, so the least of their entry
    // distances is where it enters the whole.
    std::optional<float> first = ray.EnterBall(from, radius);
    const auto take = [&](float distance) {
        if (!first || distance < *first)
            first = distance;
    };
    if (const std::optional<float> other = ray.EnterBall(capsule.Points[1], radius))
        take(*other);

    // Seen along its axis the side is a circle.
    const auto seen = [&](const Vector3& vector) { return vector - along * (glm::dot(vector, along) / length); };
    if (length > 0) {
        const Vector3 direction = seen(ray.Direction);
        const Vector3 origin = seen(ray.Origin - from);
        const float speed = glm::dot(direction, direction);
        const float nearest = speed > 0 ? -glm::dot(origin, direction) / speed : 0;
        const Vector3 aside = origin + direction * nearest;
        const float depth = radius * radius - glm::dot(aside, aside);
        if (speed > 0 && depth > 0) {
            const float distance = nearest - std::sqrt(depth / speed);
            const float height = glm::dot(ray.At(distance) - from, along);
            // A negative distance lies behind the origin; a height outside 0 to length is past the
            // ends, where the balls decide.
            if (distance >= 0 && height >= 0 && height <= length)
                take(distance);
        }
    }
    if (!first)
        return {};
    const Vector3 point = ray.At(*first);
    return SurfacePoint{point, (point - nearestOnAxis(point)) / radius, *first, {}};
}

} // namespace Engine
