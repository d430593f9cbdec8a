#pragma once

#include "engine/physics/Collider.h"

namespace Engine
{

// As large as the mesh that its object shows, until a size is set; without one its sides are 1 long.
class BoxCollider final : public Collider
{
public:
    ColliderShape Shape() const override { return ColliderShape::Box; }

    // In the object's own space.
    Vector3 Center() const;
    void SetCenter(const Vector3& center);
    Vector3 Size() const;
    void SetSize(const Vector3& size);

    bool Contains(const Vector3& worldPoint) const;

    std::optional<SurfacePoint> Meet(const Ray& ray) const override;
    Hull Piece(std::size_t index) const override;

    static void Describe(Fields<BoxCollider>& fields);

private:
    void OnCreated() override;
    Bounds FindBounds() const override;
    Vector3 HalfSize() const;

    Vector3 _center{0, 0, 0};
    Vector3 _size{0, 0, 0}; // not set yet
};

} // namespace Engine
