#include "engine/graphics/ShadowFit.h"

#include <algorithm>
#include <cmath>
#include <glm/ext/matrix_clip_space.hpp>
#include <glm/ext/matrix_transform.hpp>
#include <glm/geometric.hpp>
#include <glm/matrix.hpp>

namespace Engine
{

ShadowFit FitShadow(const Matrix& toCamera, const Matrix& projection, const Vector3& toSun, float distance, int pixels)
{
    // The corners of what the camera sees, cut at the distance.
    const Matrix fromPicture = glm::inverse(projection);
    Vector3 corners[8];
    int count = 0;
    for (const float x : {-1.0f, 1.0f}) {
        for (const float y : {-1.0f, 1.0f}) {
            const Vector4 near = fromPicture * Vector4(x, y, -1, 1), far = fromPicture * Vector4(x, y, 1, 1);
            const Vector3 first = Vector3(near) / near.w, last = Vector3(far) / far.w;
            const float end = std::clamp((distance - first.z) / (last.z - first.z), 0.0f, 1.0f);
            corners[count++] = first;
            corners[count++] = first + (last - first) * end;
        }
    }
    // The smallest ball around them has its centre on the line of sight, at equal distance from near and far corners.
    const float nearZ = corners[0].z, farZ = corners[1].z;
    const float nearSide = glm::length(Vector2(corners[0])), farSide = glm::length(Vector2(corners[1]));
    const float middle =
        farZ > nearZ
            ? std::clamp((farZ + nearZ + (farSide * farSide - nearSide * nearSide) / (farZ - nearZ)) / 2, nearZ, farZ)
            : nearZ;
    float radius = 0;
    for (const Vector3& corner : corners)
        radius = std::max(radius, glm::length(corner - Vector3(0, 0, middle)));
    radius = std::ceil(radius * 16) / 16;

    const Vector3 centre(glm::inverse(toCamera) * Vector4(0, 0, middle, 1));
    const Vector3 forward = -glm::normalize(toSun);
    const Vector3 up = std::abs(forward.y) > 0.99f ? Vector3(0, 0, 1) : Vector3(0, 1, 0);
    const Matrix turn = glm::lookAtLH(Vector3(0), forward, up);
    const float pixel = 2 * radius / static_cast<float>(pixels);
    Vector3 place(turn * Vector4(centre, 1));
    place = Vector3(std::round(place.x / pixel) * pixel, std::round(place.y / pixel) * pixel, place.z);
    return {glm::orthoLH_NO(place.x - radius, place.x + radius, place.y - radius, place.y + radius, place.z - radius,
                            place.z + radius) *
                turn,
            pixel};
}

} // namespace Engine
