/*
 * Builds a collider's Bullet shape at the solver's enlarged size and remembers what it was built
 * from: the collider's identity, its shape version and its world scale. The scale is worked into
 * the shape, so a change of any of the three calls for a new SolidShape; an existing one is not
 * adjusted. Boxes, spheres and capsules have shapes of their own, while a mesh becomes a hull if
 * it moves and a tree of triangles if it stands still.
 */
#include "engine/physics/SolidShape.h"

#include "engine/graphics/Mesh.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/SolverSpace.h"

#include <btBulletCollisionCommon.h>
#include <glm/common.hpp>
#include <glm/geometric.hpp>

namespace Engine
{

SolidShape::SolidShape(const Collider& collider, bool isMoving)
    : _owner(collider.Id()), _version(collider.ShapeVersion()), _scale(collider.Object().WorldScale())
{
    if (collider.Shape() == ColliderShape::Mesh)
        MakeMesh(static_cast<const MeshCollider&>(collider), isMoving);
    else
        MakePlain(collider);
}

// These are defined here because the header only declares the Bullet types, and deleting them
// needs the full ones.
SolidShape::SolidShape(SolidShape&&) noexcept = default;
SolidShape& SolidShape::operator=(SolidShape&&) noexcept = default;
SolidShape::~SolidShape() = default;

bool SolidShape::Fits(const Collider& collider) const
{
    // The tolerance grows with the scale, so rounding in the world scale doesn't count as a
    // change. A scale of zero still fits itself.
    return _owner == collider.Id() && _version == collider.ShapeVersion() &&
           glm::distance(_scale, collider.Object().WorldScale()) <= 1e-5f * glm::length(_scale);
}

void SolidShape::MakePlain(const Collider& collider)
{
    const Hull piece = collider.Piece(0);
    const float radius = piece.Skin * SolverSpace::Enlargement;
    if (collider.Shape() == ColliderShape::Box) {
        const auto& box = static_cast<const BoxCollider&>(collider);
        // Bullet wants half the size, and a mirrored scale must not make it negative: size 1 under
        // scale -2 gives 1, enlarged to 100.
        _shape = std::make_unique<btBoxShape>(SolverSpace::To(glm::abs(_scale * box.Size()) * 0.5f));
    } else if (collider.Shape() == ColliderShape::Sphere) {
        _shape = std::make_unique<btSphereShape>(radius);
    } else {
        // Bullet's capsule height runs between the centers of its round ends, without the radius.
        const float height = glm::distance(piece.Points[0], piece.Points[1]) * SolverSpace::Enlargement;
        const Axis along = static_cast<const CapsuleCollider&>(collider).Along();
        if (along == Axis::X)
            _shape = std::make_unique<btCapsuleShapeX>(radius, height);
        else if (along == Axis::Y)
            _shape = std::make_unique<btCapsuleShape>(radius, height);
        else
            _shape = std::make_unique<btCapsuleShapeZ>(radius, height);
    }
}

void SolidShape::MakeMesh(const MeshCollider& collider, bool isMoving)
{
    // Returning here also keeps OwnMesh() from being read for a mesh without pieces.
    if (collider.PieceCount() == 0) {
        _shape = std::make_unique<btEmptyShape>();
        return;
    }
    const std::span<const Vector3> positions = collider.OwnMesh()->Positions();
    const std::span<const std::uint32_t> corners = collider.OwnMesh()->Triangles();
    const auto corner = [&](std::size_t index) { return SolverSpace::To(positions[corners[index]] * _scale); };
    if (isMoving) {
        auto hull = std::make_unique<btConvexHullShape>();
        // Corners shared by triangles are added repeatedly; optimizeConvexHull() reduces them to
        // the hull's own points. Adding with false leaves the bounds stale until
        // recalcLocalAabb().
        for (std::size_t i = 0; i < corners.size(); ++i)
            hull->addPoint(corner(i), false);
        hull->optimizeConvexHull();
        hull->recalcLocalAabb();
        hull->setMargin(0.01f);
        _shape = std::move(hull);
        return;
    }
    _triangles = std::make_unique<btTriangleMesh>();
    for (std::size_t i = 0; i + 2 < corners.size(); i += 3)
        _triangles->addTriangle(corner(i), corner(i + 1), corner(i + 2));
    // The shape only refers to the triangles, so they must live as long as it does.
    _shape = std::make_unique<btBvhTriangleMeshShape>(_triangles.get(), true);
}

} // namespace Engine
