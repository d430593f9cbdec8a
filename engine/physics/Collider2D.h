#pragma once

#include "engine/physics/Collider.h"

namespace Engine
{

// A flat box: a rectangle in its object's x and y. It can be touched from both sides.
class Collider2D final : public Collider
{
public:
    ColliderShape Shape() const override { return ColliderShape::Flat; }

    // In the object's own space.
    const Vector2& Offset() const { return _offset; }
    void SetOffset(Vector2 offset);
    const Vector2& Size() const { return _size; }
    void SetSize(Vector2 size);

    // Whether it covers the point for someone who looks along z.
    bool Covers(Vector2 worldPoint) const;

    std::optional<SurfacePoint> Meet(const Ray& ray) const override;
    Hull Piece(std::size_t index) const override;

    static void Describe(Fields<Collider2D>& fields);

private:
    Bounds FindBounds() const override;

    Vector2 _offset{0, 0};
    Vector2 _size{1, 1};
};

} // namespace Engine
