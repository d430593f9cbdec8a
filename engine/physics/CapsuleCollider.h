#pragma once

#include "engine/physics/Collider.h"

namespace Engine
{

enum class Axis : std::uint8_t
{
    X,
    Y,
    Z
};

// A cylinder with round ends. Across its axis the greater of the two scales counts.
class CapsuleCollider final : public Collider
{
public:
    ColliderShape Shape() const override { return ColliderShape::Capsule; }

    // In the object's own space. The height counts from tip to tip.
    const Vector3& Center() const { return _center; }
    void SetCenter(const Vector3& center);
    float Radius() const { return _radius; }
    void SetRadius(float radius);
    float Height() const { return _height; }
    void SetHeight(float height);
    Axis Along() const { return _along; }
    void SetAlong(Axis along);

    std::optional<SurfacePoint> Meet(const Ray& ray) const override;
    Hull Piece(std::size_t index) const override;

    static void Describe(Fields<CapsuleCollider>& fields);

private:
    Bounds FindBounds() const override;

    Vector3 _center{0, 0, 0};
    float _radius = 0.5f;
    float _height = 2;
    Axis _along = Axis::Y;
};

} // namespace Engine
