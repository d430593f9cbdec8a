#pragma once

#include "engine/objects/Vectors.h"

namespace Engine
{

// The part of the world that a shadow map covers.
struct ShadowFit
{
    Matrix ToMap{1}; // from the world to -1 to 1
    float Pixel = 1; // how wide one of its pixels is in the world
    int Width = 0, Height = 0;
};

// A map of what a camera sees of `receivers`, up to `distance` in front of it; a map of everything up to there would
// have `pixels` pixels a side. It moves by whole pixels, so that edges of shadows keep still while the camera travels.
ShadowFit FitShadow(const Matrix& toCamera, const Matrix& projection, const Vector3& toSun, float distance, int pixels,
                    const Bounds& receivers);

} // namespace Engine
