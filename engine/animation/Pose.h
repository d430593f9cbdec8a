#pragma once

#include "engine/objects/Vectors.h"

namespace Engine
{

// Where a joint stands in its parent.
struct JointPose
{
    Vector3 Position{0, 0, 0};
    Quaternion Rotation{1, 0, 0, 0};
    Vector3 Scale{1, 1, 1};
};

// Turns the shorter way.
Quaternion Between(const Quaternion& from, const Quaternion& to, float share);
JointPose Between(const JointPose& from, const JointPose& to, float share);

} // namespace Engine
