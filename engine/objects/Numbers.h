#pragma once

#include "engine/objects/Vectors.h"

namespace Engine
{

// Whether two numbers differ by no more than calculating with them brings about.
bool Approximately(float a, float b);

// Where a value lies between `from` (0) and `to` (1), kept within these. Over an empty range it is 0.
float InverseLerp(float from, float to, float value);

// The colour that lies so far between `from` (0) and `to` (1).
Color Mix(const Color& from, const Color& to, float share);

// A step of at most that length towards the target, and never beyond it.
float MoveTowards(float from, float target, float step);
Vector2 MoveTowards(const Vector2& from, const Vector2& target, float step);
Vector3 MoveTowards(const Vector3& from, const Vector3& target, float step);

} // namespace Engine
