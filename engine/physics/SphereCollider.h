#pragma once

#include "engine/physics/Collider.h"

namespace Engine
{

// Stays round under an uneven scale: the greatest of its three numbers counts.
class SphereCollider final : public Collider
{
public:
    ColliderShape Shape() const override { return ColliderShape::Sphere; }

    // In the object's own space.
    const Vector3& Center() const { return _center; }
    void SetCenter(const Vector3& center);
    float Radius() const { return _radius; }
    void SetRadius(float radius);

    std::optional<SurfacePoint> Meet(const Ray& ray) const override;
    Hull Piece(std::size_t index) const override;

    static void Describe(Fields<SphereCollider>& fields);

private:
    Bounds FindBounds() const override;
    float WorldRadius() const;

    Vector3 _center{0, 0, 0};
    float _radius = 0.5f;
};

} // namespace Engine
