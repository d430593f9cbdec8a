#pragma once

#include "engine/objects/Fields.h"
#include "engine/objects/Vectors.h"

namespace Tarmora
{

// How a level draws its lines.
struct DrawData
{
    // When the finger is farther than this from the last key point, the next one is made, so far from it.
    float MaxKeyPointsSplitDistance = 0.3f;
    float TargetKeyPointsSplitDistance = 0.2f;
    // The more, the straighter.
    float BezierFactor = 3;
    // Between the points of the smooth line.
    float MinDistance = 0.2f;
    float Width = 1;
    // Of the plane in which it lies.
    float Height = 0.4f;
    Engine::Color LineColor{0.99f, 0.84f, 0.51f, 1};

    static void Describe(Engine::Fields<DrawData>& fields);
};

} // namespace Tarmora
