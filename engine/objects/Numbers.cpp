/*
 * Compares and blends numbers, colours and vectors; the three MoveTowards share one template.
 */
#include "engine/objects/Numbers.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <limits>

namespace Engine
{

namespace
{

template<class Point>
Point Towards(const Point& from, const Point& target, float step)
{
    const float distance = glm::distance(from, target);
    // The test for 0 keeps a negative step from dividing by it. From 0 towards 10, a step of 3
    // gives 3; from 9 it gives 10.
    return distance <= step || distance == 0 ? target : from + (target - from) / distance * step;
}

} // namespace

bool Approximately(float a, float b)
{
    const float largest = std::max(std::abs(a), std::abs(b));
    // The tolerance grows with the numbers, to about 0.001 at 1000. Its tiny least value lets 0
    // equal 0.
    return std::abs(a - b) < std::max(1e-6f * largest, 8 * std::numeric_limits<float>::denorm_min());
}

float InverseLerp(float from, float to, float value)
{
    // The range may run backwards: 2.5 between 10 and 0 gives 0.75.
    return from == to ? 0 : std::clamp((value - from) / (to - from), 0.0f, 1.0f);
}

Color Mix(const Color& from, const Color& to, float share)
{
    return {std::lerp(from.R, to.R, share), std::lerp(from.G, to.G, share), std::lerp(from.B, to.B, share),
            std::lerp(from.A, to.A, share)};
}

float MoveTowards(float from, float target, float step) { return Towards(from, target, step); }
Vector2 MoveTowards(const Vector2& from, const Vector2& target, float step) { return Towards(from, target, step); }
Vector3 MoveTowards(const Vector3& from, const Vector3& target, float step) { return Towards(from, target, step); }

} // namespace Engine
