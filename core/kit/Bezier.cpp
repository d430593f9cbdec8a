/*
 * Finds points along a smooth curve between two points of a way. The neighbours on either side
 * bend it through two control points, which CubeBezierPoint blends with the ends. GetCurveImpruved
 * walks along t in even steps and refines a step that came out too short.
 */
#include "core/kit/Bezier.h"

#include <glm/geometric.hpp>

namespace Tarmora::SeatingPeople
{

using Engine::Vector3;
using glm::distance;

Vector3 Bezier::CubeBezierPoint(float t, const Vector3& p0, const Vector3& p1, const Vector3& p2, const Vector3& p3)
{
    const float u = 1 - t;
    return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
}

Bezier::Points Bezier::GetCurveImpruved(int iterations, const Vector3& point0, const Vector3& point1,
                                        const Vector3& point2, const Vector3& point3, float factor, float minDistance)
{
    Points points;
    const float way = distance(point1, point2);
    // The way is a divisor below, so two equal points give an empty list.
    if (iterations < 2 || way == 0)
        return points;

    // The arm runs parallel to the line between the neighbours and is at most way / factor long.
    // For points at 0, 1, 2 and 3 and a factor of 3 it is 2 / (3 * 1 / 1 + 3), a third of the way.
    const Vector3 control1 = point1 + (point2 - point0) / (factor * distance(point0, point1) / way + factor);
    const Vector3 control2 = point2 + (point1 - point3) / (factor * distance(point2, point3) / way + factor);
    const auto curve = [&](float t) { return CubeBezierPoint(t, point1, control1, control2, point2); };

    constexpr int Refinements = 10;
    const float step = 1 / static_cast<float>(iterations);
    float shift = 0;
    Vector3 last = point1;
    for (int i = 1; i < iterations; ++i) {
        const float t = shift + static_cast<float>(i) * step;
        if (t >= 1)
            break;
        const float previous = t - step;
        const Vector3 halfWayToEnd = curve(previous + (1 - previous) * 0.5f);
        const Vector3 point = curve(t);
        // The curve comes too near the end here, so one last point closes the list. At t 0.7 with
        // a step of 0.1 it lies at 0.6 + 0.4 * 0.5 = 0.8.
        if (distance(point2, point) < minDistance && distance(last, point2) >= minDistance) {
            points.push_back(halfWayToEnd);
            break;
        }
        if (distance(last, point) >= minDistance) {
            points.push_back(last = point);
            continue;
        }
        // Too near: look for the first that is far enough, a little farther on.
        for (int j = 1; j <= Refinements; ++j) {
            const float more = step / Refinements * static_cast<float>(j);
            const Vector3 refined = curve(t + more);
            if (distance(refined, point2) < minDistance) {
                points.push_back(halfWayToEnd);
                return points;
            }
            if (distance(last, refined) >= minDistance) {
                points.push_back(last = refined);
                shift += more;
                break;
            }
        }
    }
    return points;
}

} // namespace Tarmora::SeatingPeople
