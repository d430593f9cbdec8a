#include "engine/objects/Ray.h"

#include <cmath>
#include <glm/geometric.hpp>

namespace Engine
{

std::optional<Vector3> Ray::Meet(const Vector3& pointOfPlane, const Vector3& normal) const
{
    const float approach = glm::dot(Direction, normal);
    if (std::abs(approach) <= 1e-6f * glm::length(normal))
        return {};
    const float distance = glm::dot(pointOfPlane - Origin, normal) / approach;
    if (distance < 0)
        return {};
    return At(distance);
}

} // namespace Engine
