/*
 * Presses a groove into points by their distance from a middle line that SetReach lengthens.
 * Deform lowers the points near the line, lifts a ring around it and leaves the rest.
 */
#include "minigames/FoodDiscovery/Plates/IceCream/GrooveDeformer.h"

#include "engine/objects/Values.h"

#include <algorithm>
#include <glm/common.hpp>
#include <glm/geometric.hpp>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// In radii from the middle line: where the raised edge begins, is highest, and ends.
constexpr float EdgeStart = 0.75f, EdgeTop = 1.1f, EdgeEnd = 1.6f;

} // namespace

void GrooveDeformer::Describe(Fields<GrooveDeformer>& fields)
{
    using G = GrooveDeformer;
    fields.Base<Deformer>().Add<&G::_length, &G::_radius, &G::_depth, &G::_edgeHeight, &G::_reach>();
}

void GrooveDeformer::SetReach(float reach)
{
    reach = std::clamp(reach, 0.0f, 1.0f);
    // An unchanged reach, such as a second value past 1, asks for no new shape.
    if (std::exchange(_reach, reach) != reach)
        Reshaped();
}

void GrooveDeformer::Deform(std::span<Vector3> points) const
{
    // A reach of 0.1 gives half the depth; from 0.2 on it is full.
    const float sunk = std::min(_reach * 5, 1.0f);
    for (Vector3& point : points) {
        // Zero beside the line, else the distance past its end: with length 1 and reach 0.5, z
        // -0.7 gives -0.2.
        const float along = point.z - std::clamp(point.z, -_length * _reach, 0.0f);
        const float away = glm::length(Vector2(point.x, along)) / _radius;
        if (away >= EdgeEnd)
            continue;
        const float trough = 1 - glm::smoothstep(0.0f, EdgeTop * EdgeTop, away * away);
        const float edge = glm::smoothstep(EdgeStart, EdgeTop, away) - glm::smoothstep(EdgeTop, EdgeEnd, away);
        // What is far above or below the surface stays.
        const float nearness = 1 - glm::smoothstep(_radius, 2 * _radius, std::abs(point.y));
        point.y += (edge * _edgeHeight - trough * _depth) * sunk * nearness;
    }
}

} // namespace Tarmora::FoodDiscovery
