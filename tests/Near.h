/*
 * Lets a test compare two vectors by the distance between them and prints both if they differ too
 * much.
 */
#pragma once

#include "engine/objects/Vectors.h"

#include <glm/geometric.hpp>
#include <gtest/gtest.h>

namespace Engine
{

inline void ExpectNear(const Vector3& actual, const Vector3& expected, float tolerance = 1e-3f)
{
    // The axes count together: 0.0006 off on each makes about 0.00104, which fails at the default
    // tolerance.
    EXPECT_LT(glm::distance(actual, expected), tolerance)
        << actual.x << ", " << actual.y << ", " << actual.z << " instead of " << expected.x << ", " << expected.y
        << ", " << expected.z;
}

} // namespace Engine
