/*
 * Gives a collider the form of a ball. Its piece, its bounds and its meeting with rays all rest on
 * the same world center and world radius, worked out at each call from the object's transform. The
 * setters store the new value first and then call Reshaped().
 */
#include "engine/physics/SphereCollider.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <glm/common.hpp>

namespace Engine
{

void SphereCollider::Describe(Fields<SphereCollider>& fields)
{
    fields.Base<Collider>().Add<&SphereCollider::_center, &SphereCollider::_radius>();
}

void SphereCollider::SetCenter(const Vector3& center)
{
    _center = center;
    Reshaped();
}

void SphereCollider::SetRadius(float radius)
{
    _radius = radius;
    Reshaped();
}

float SphereCollider::WorldRadius() const
{
    // Mirrored axes count by their size: radius 0.5 under scale (-3, 1, 2) gives 1.5.
    const Vector3 scale = glm::abs(Object().WorldScale());
    return _radius * std::max({scale.x, scale.y, scale.z});
}

Hull SphereCollider::Piece(std::size_t) const { return Hull::Ball(Object().ToWorld(_center), WorldRadius()); }
Bounds SphereCollider::FindBounds() const { return Piece(0).Around(); }

std::optional<SurfacePoint> SphereCollider::Meet(const Ray& ray) const
{
    const Vector3 center = Object().ToWorld(_center);
    const std::optional<float> distance = ray.EnterBall(center, WorldRadius());
    if (!distance)
        return {};
    const Vector3 point = ray.At(*distance);
    // A point on the surface is one radius away from the center, so the division gives a normal of
    // length 1.
    return SurfacePoint{point, (point - center) / WorldRadius(), *distance, {}};
}

} // namespace Engine
