#pragma once

#include "engine/objects/Vectors.h"

#include <LinearMath/btTransform.h>

// The space in which the solver of moving bodies works. Its tolerances are made for things about as large as 1, ours
// begin at 0.002: so everything is enlarged there, gravity included.
namespace Engine
{

class Collider;
class SceneObject;

namespace SolverSpace
{

inline constexpr float Enlargement = 100;
inline constexpr float Gravity = 9.81f * Enlargement;

btVector3 To(const Vector3& vector);
btQuaternion To(const Quaternion& rotation);
Vector3 From(const btVector3& vector);
Quaternion From(const btQuaternion& rotation);

btTransform PlaceOf(const SceneObject& object);
// Where its shape has its middle.
btTransform PlaceOf(const Collider& collider);
// But for a hair.
bool IsSame(const btTransform& one, const btTransform& other);

} // namespace SolverSpace

} // namespace Engine
