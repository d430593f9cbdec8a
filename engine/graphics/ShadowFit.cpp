#include "engine/graphics/ShadowFit.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <glm/ext/matrix_clip_space.hpp>
#include <glm/ext/matrix_transform.hpp>
#include <glm/geometric.hpp>
#include <glm/matrix.hpp>

namespace Engine
{

namespace
{

// A box, perhaps a bent one. Bits 0, 1 and 2 of a corner's number say on which side it lies.
using Corners = std::array<Vector3, 8>;

// Of the box's sides, each with its normal pointing inside.
std::array<Vector4, 6> PlanesOf(const Corners& box)
{
    static constexpr std::size_t Sides[6][4] = {{0, 1, 3, 2}, {4, 5, 7, 6}, {0, 1, 5, 4},
                                                {2, 3, 7, 6}, {0, 2, 6, 4}, {1, 3, 7, 5}};
    std::array<Vector4, 6> planes;
    for (std::size_t i = 0; i < 6; ++i) {
        const auto [a, b, c, d] = Sides[i];
        const Vector3 normal = glm::cross(box[c] - box[a], box[d] - box[b]);
        const Vector4 plane(normal, -glm::dot(normal, box[a]));
        planes[i] = glm::dot(plane, Vector4(box[7 - a], 1)) < 0 ? -plane : plane;
    }
    return planes;
}

// Calls for both ends of what each edge of a box has inside the planes.
template<class Call>
void ClipEdges(const Corners& box, const std::array<Vector4, 6>& planes, Call&& call)
{
    for (std::size_t corner = 0; corner < 8; ++corner) {
        for (const std::size_t side : {1, 2, 4}) {
            if (corner & side)
                continue;
            const Vector3 from = box[corner], way = box[corner | side] - from;
            float first = 0, last = 1;
            for (const Vector4& plane : planes) {
                const float start = glm::dot(plane, Vector4(from, 1)), step = glm::dot(Vector3(plane), way);
                if (step > 0)
                    first = std::max(first, -start / step);
                else if (step < 0)
                    last = std::min(last, -start / step);
                else if (start < 0)
                    last = -1;
            }
            if (first <= last) {
                call(from + way * first);
                call(from + way * last);
            }
        }
    }
}

} // namespace

ShadowFit FitShadow(const Matrix& toCamera, const Matrix& projection, const Vector3& toSun, float distance, int pixels,
                    const Bounds& receivers)
{
    // The corners of what the camera sees, cut at the distance.
    const Matrix fromPicture = glm::inverse(projection);
    Corners corners;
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

    const Matrix fromCamera = glm::inverse(toCamera);
    const Vector3 centre(fromCamera * Vector4(0, 0, middle, 1));
    const Vector3 forward = -glm::normalize(toSun);
    const Vector3 up = std::abs(forward.y) > 0.99f ? Vector3(0, 0, 1) : Vector3(0, 1, 0);
    const Matrix turn = glm::lookAtLH(Vector3(0), forward, up);
    const float pixel = 2 * radius / static_cast<float>(pixels);

    // Of the corners that two boxes share, each lies on an edge of one of them.
    Corners seen, held;
    for (std::size_t i = 0; i < 8; ++i) {
        seen[i] = Vector3(fromCamera * Vector4(corners[i], 1));
        const Vector3 side(i & 1, i >> 1 & 1, i >> 2);
        held[i] = glm::mix(receivers.Min - pixel, receivers.Max + pixel, side);
    }
    Bounds used;
    const auto use = [&](const Vector3& point) { used.Add(Vector3(turn * Vector4(point, 1))); };
    ClipEdges(seen, PlanesOf(held), use);
    ClipEdges(held, PlanesOf(seen), use);
    if (used.IsEmpty())
        return {};
    // Looks may bend a surface a little, and soft edges look further.
    constexpr float Margin = 8;
    const Vector2 least = glm::floor(Vector2(used.Min) / pixel) - Margin;
    const Vector2 most = glm::ceil(Vector2(used.Max) / pixel) + Margin;
    const float nearest = glm::dot(forward, centre) - radius, farthest = used.Max.z + Margin * pixel;
    return {glm::orthoLH_NO(least.x * pixel, most.x * pixel, least.y * pixel, most.y * pixel, nearest, farthest) * turn,
            pixel, static_cast<int>(most.x - least.x), static_cast<int>(most.y - least.y)};
}

} // namespace Engine
