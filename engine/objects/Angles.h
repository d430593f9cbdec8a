#pragma once

#include "engine/objects/Vectors.h"

namespace Engine
{

// Turns about z first, then about x, then about y.
Quaternion FromAngles(const Vector3& degrees);
// The angles read back, each from 0 to 360; one that is less than 0.01 below 0 stays as it is.
Vector3 ToAngles(const Quaternion& rotation);
// The front points along the direction, the top as far up as that allows.
Quaternion Facing(const Vector3& direction);

} // namespace Engine
