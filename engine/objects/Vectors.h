#pragma once

#include <glm/ext/quaternion_float.hpp>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

// The world is left-handed: x right, y up, z away from the viewer. Angles are degrees.
namespace Engine
{

using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Quaternion = glm::quat;
using Matrix = glm::mat4;

// sRGB, each part 0 to 1.
struct Color
{
    float R = 1, G = 1, B = 1, A = 1;

    bool operator==(const Color&) const = default;
};

struct Rectangle
{
    float X = 0, Y = 0, Width = 0, Height = 0;

    bool operator==(const Rectangle&) const = default;
};

// A box whose sides lie along the axes. A new one is empty and takes in whatever is added first.
struct Bounds
{
    Vector3 Min{1e30f, 1e30f, 1e30f};
    Vector3 Max{-1e30f, -1e30f, -1e30f};

    bool IsEmpty() const { return Min.x > Max.x; }
    Vector3 Center() const { return IsEmpty() ? Vector3(0) : (Min + Max) * 0.5f; }
    Vector3 Size() const { return IsEmpty() ? Vector3(0) : Max - Min; }
    void Add(const Vector3& point);
    void Add(const Bounds& other);
    bool Contains(const Vector3& point) const;
    // Touching counts.
    bool Intersects(const Bounds& other) const
    {
        return Min.x <= other.Max.x && other.Min.x <= Max.x && Min.y <= other.Max.y && other.Min.y <= Max.y &&
               Min.z <= other.Max.z && other.Min.z <= Max.z;
    }
    // The box around this one after it was moved, turned and scaled.
    Bounds Transformed(const Matrix& matrix) const;
};

} // namespace Engine
