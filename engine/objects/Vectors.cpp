/*
 * Grows, tests and transforms boxes that lie along the axes.
 */
#include "engine/objects/Vectors.h"

#include <glm/common.hpp>
#include <glm/vector_relational.hpp>

namespace Engine
{

void Bounds::Add(const Vector3& point)
{
    Min = glm::min(Min, point);
    Max = glm::max(Max, point);
}

void Bounds::Add(const Bounds& other)
{
    Min = glm::min(Min, other.Min);
    Max = glm::max(Max, other.Max);
}

bool Bounds::Contains(const Vector3& point) const
{
    return glm::all(glm::lessThanEqual(Min, point)) && glm::all(glm::lessThanEqual(point, Max));
}

Bounds Bounds::Transformed(const Matrix& matrix) const
{
    // Without this an empty box would turn into a point.
    if (IsEmpty())
        return {};
    const Vector3 center(matrix * Vector4(Center(), 1));
    const Vector3 half = Size() * 0.5f;
    // The columns say where each axis goes, and absolute values add up the farthest reach: a half
    // size of (2, 1, 1) turned 90 degrees about z reaches (1, 2, 1).
    const Vector3 reach = glm::abs(Vector3(matrix[0])) * half.x + glm::abs(Vector3(matrix[1])) * half.y +
                          glm::abs(Vector3(matrix[2])) * half.z;
    return {center - reach, center + reach};
}

} // namespace Engine
