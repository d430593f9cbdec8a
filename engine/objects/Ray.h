#pragma once

#include "engine/objects/Vectors.h"

#include <optional>

namespace Engine
{

// A straight line that begins somewhere and goes on for ever.
struct Ray
{
    Vector3 Origin{0, 0, 0};
    Vector3 Direction{0, 0, 1}; // its length is 1

    Vector3 At(float distance) const { return Origin + Direction * distance; }
    // Where it meets the plane through a point, from either side; nothing if it runs beside the plane or away from it.
    std::optional<Vector3> MeetPlane(const Vector3& pointOfPlane, const Vector3& normal) const;
    // The distance at which it enters a ball; nothing if it begins inside.
    std::optional<float> EnterBall(const Vector3& center, float radius) const;
};

} // namespace Engine
