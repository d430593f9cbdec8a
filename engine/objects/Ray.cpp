/*
 * Finds where a ray meets a plane or enters a ball.
 */
#include "engine/objects/Ray.h"

#include <cmath>
#include <glm/geometric.hpp>

namespace Engine
{

std::optional<Vector3> Ray::MeetPlane(const Vector3& pointOfPlane, const Vector3& normal) const
{
    const float approach = glm::dot(Direction, normal);
    // Measured against the normal's length, so the normal needn't have length 1.
    if (std::abs(approach) <= 1e-6f * glm::length(normal))
        return {};
    const float distance = glm::dot(pointOfPlane - Origin, normal) / approach;
    if (distance < 0)
        return {};
    return At(distance);
}

std::optional<float> Ray::EnterBall(const Vector3& center, float radius) const
{
    const float nearest = glm::dot(center - Origin, Direction);
    const Vector3 aside = At(nearest) - center;
    // Half the chord, squared: radius 5 passed at 3 gives 16, so it enters 4 before the nearest
    // point.
    const float depth = radius * radius - glm::dot(aside, aside);
    if (depth <= 0)
        return {};
    const float distance = nearest - std::sqrt(depth);
    if (distance < 0)
        return {};
    return distance;
}

} // namespace Engine
