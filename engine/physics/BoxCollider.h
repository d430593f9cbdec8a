#pragma once

#include "engine/physics/Collider.h"

namespace Engine
{

class BoxCollider final : public Collider
{
public:
    ColliderShape Shape() const override { return ColliderShape::Box; }

    // In the object's own space.
    const Vector3& Center() const { return _center; }
    void SetCenter(const Vector3& center);
    const Vector3& Size() const { return _size; }
    void SetSize(const Vector3& size);

    bool Contains(const Vector3& worldPoint) const;

    std::optional<SurfacePoint> Meet(const Ray& ray) const override;
    Hull Piece(std::size_t index) const override;

    static void Describe(Fields<BoxCollider>& fields);

private:
    Bounds FindBounds() const override;
    Vector3 HalfSize() const;

    Vector3 _center{0, 0, 0};
    Vector3 _size{1, 1, 1};
};

} // namespace Engine
