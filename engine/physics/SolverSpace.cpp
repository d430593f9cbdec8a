/*
 * Translates vectors, rotations and places between the engine and Bullet. Lengths are multiplied
 * by Enlargement on the way in and divided by it on the way out; rotations only change the order
 * of their numbers, as Bullet puts w last.
 */
#include "engine/physics/SolverSpace.h"

#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"

#include <algorithm>

namespace Engine::SolverSpace
{

btVector3 To(const Vector3& vector) { return btVector3(vector.x, vector.y, vector.z) * Enlargement; }
btQuaternion To(const Quaternion& rotation) { return {rotation.x, rotation.y, rotation.z, rotation.w}; }
Vector3 From(const btVector3& vector) { return Vector3(vector.x(), vector.y(), vector.z()) / Enlargement; }
Quaternion From(const btQuaternion& rotation) { return {rotation.w(), rotation.x(), rotation.y(), rotation.z()}; }

btTransform PlaceOf(const SceneObject& object) { return btTransform(To(object.Rotation()), To(object.Position())); }

btTransform PlaceOf(const Collider& collider)
{
    btTransform place = PlaceOf(collider.Object());
    // Plain shapes are built around their own middle, mesh corners around the object's origin.
    if (collider.Shape() != ColliderShape::Mesh)
        place.setOrigin(To(collider.WorldBounds().Center()));
    return place;
}

bool IsSame(const btTransform& one, const btTransform& other)
{
    const btQuaternion turn = one.getRotation();
    const btQuaternion otherTurn = other.getRotation();
    // A quaternion and its negative are the same turn, so the nearer of the two counts.
    return one.getOrigin().distance(other.getOrigin()) <= 1e-3f &&
           std::min((turn - otherTurn).length(), (turn + otherTurn).length()) <= 5e-4f;
}

} // namespace Engine::SolverSpace
