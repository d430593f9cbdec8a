/*
 * Converts between a rotation as angles in degrees about three axes and as a quaternion, working
 * in doubles throughout. ToAngles undoes exactly the order of turns that FromAngles builds, and
 * Facing goes through FromAngles too.
 */
#include "engine/objects/Angles.h"

#include <cmath>
#include <glm/ext/quaternion_double.hpp>
#include <glm/ext/quaternion_trigonometric.hpp>
#include <glm/gtc/quaternion.hpp>

namespace Engine
{

namespace
{

double Wrapped(double radians)
{
    const double degrees = std::fmod(glm::degrees(radians), 360.0);
    // fmod keeps the sign, so -90 becomes 270, while -0.005 stays and doesn't turn into 359.995.
    return degrees <= -0.01 ? degrees + 360 : degrees;
}

} // namespace

Quaternion FromAngles(const Vector3& degrees)
{
    const glm::dvec3 half = glm::radians(glm::dvec3(degrees)) * 0.5;
    const glm::dquat x(std::cos(half.x), std::sin(half.x), 0, 0);
    const glm::dquat y(std::cos(half.y), 0, std::sin(half.y), 0);
    const glm::dquat z(std::cos(half.z), 0, 0, std::sin(half.z));
    // The rightmost factor turns first. The matrix elements picked in ToAngles hold for this order
    // only.
    return Quaternion(y * x * z);
}

Vector3 ToAngles(const Quaternion& rotation)
{
    const glm::dmat3 m = glm::mat3_cast(glm::normalize(glm::dquat(rotation)));
    // The cosine of the x angle, which is never negative here, so x lies within 90 degrees of
    // level.
    const double level = std::hypot(m[0][1], m[1][1]);
    const double x = std::atan2(-m[2][1], level);
    // Looking straight up or down, turning about y and about z are the same: y takes it all.
    if (level < 1e-6)
        return {Wrapped(x), Wrapped(std::atan2(-m[0][2], m[0][0])), 0};
    return {Wrapped(x), Wrapped(std::atan2(m[2][0], m[2][2])), Wrapped(std::atan2(m[0][1], m[1][1]))};
}

Quaternion Facing(const Vector3& direction)
{
    // A positive turn about x lowers the front, hence -y.
    return FromAngles({glm::degrees(std::atan2(-direction.y, std::hypot(direction.x, direction.z))),
                       glm::degrees(std::atan2(direction.x, direction.z)), 0});
}

} // namespace Engine
