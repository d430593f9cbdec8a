#pragma once

#include "engine/objects/Vectors.h"

namespace Engine
{

// The part of the world that a shadow map covers.
struct ShadowFit
{
    Matrix ToMap{1}; // from the world to -1 to 1
    float Pixel = 1; // how wide one of its pixels is in the world
};

// A map of `pixels` pixels a side that holds everything up to `distance` in front of a camera. It moves by whole
// pixels, so that edges of shadows keep still while the camera travels.
ShadowFit FitShadow(const Matrix& toCamera, const Matrix& projection, const Vector3& toSun, float distance, int pixels);

} // namespace Engine
