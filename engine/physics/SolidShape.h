#pragma once

#include "engine/objects/Tracked.h"
#include "engine/objects/Vectors.h"

#include <memory>

class btCollisionShape;
class btTriangleMesh;

namespace Engine
{

class Collider;
class MeshCollider;

// A collider's shape as the solver of moving bodies knows it.
class SolidShape
{
public:
    // The mesh of a moving collider is filled out to its hull.
    SolidShape(const Collider& collider, bool isMoving);
    SolidShape(SolidShape&&) noexcept;
    SolidShape& operator=(SolidShape&&) noexcept;
    ~SolidShape();

    // Whether it still is that collider's shape.
    bool Fits(const Collider& collider) const;
    btCollisionShape* Get() const { return _shape.get(); }

private:
    void MakePlain(const Collider& collider);
    void MakeMesh(const MeshCollider& collider, bool isMoving);

    Identity _owner;
    std::uint32_t _version;
    Vector3 _scale;
    std::unique_ptr<btTriangleMesh> _triangles;
    std::unique_ptr<btCollisionShape> _shape;
};

} // namespace Engine
