#include "engine/animation/Pose.h"

#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>

namespace Engine
{

Quaternion Between(const Quaternion& from, const Quaternion& to, float share)
{
    // Turns of some degrees, as sampled clips have them, need no trigonometry.
    const float likeness = glm::dot(from, to);
    if (std::abs(likeness) < 0.99f)
        return glm::slerp(from, to, share);
    return glm::normalize(from * (1 - share) + to * std::copysign(share, likeness));
}

JointPose Between(const JointPose& from, const JointPose& to, float share)
{
    return {glm::mix(from.Position, to.Position, share), Between(from.Rotation, to.Rotation, share),
            glm::mix(from.Scale, to.Scale, share)};
}

} // namespace Engine
