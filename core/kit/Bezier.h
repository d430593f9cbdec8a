#pragma once

#include "engine/objects/Vectors.h"
#include "engine/physics/ShortList.h"

namespace Tarmora::SeatingPeople
{

class Bezier
{
public:
    using Points = Engine::ShortList<Engine::Vector3, 10>;

    // At t, 0 to 1, of the curve from p0 to p3.
    static Engine::Vector3 CubeBezierPoint(float t, const Engine::Vector3& p0, const Engine::Vector3& p1,
                                           const Engine::Vector3& p2, const Engine::Vector3& p3);

    // The points between point1 and point2 of a smooth way that comes from point0 and goes on to point3. They are
    // `minDistance` apart, but for the last one: it may lie half way to the end.
    static Points GetCurveImpruved(int iterations, const Engine::Vector3& point0, const Engine::Vector3& point1,
                                   const Engine::Vector3& point2, const Engine::Vector3& point3, float factor,
                                   float minDistance);
};

} // namespace Tarmora::SeatingPeople
