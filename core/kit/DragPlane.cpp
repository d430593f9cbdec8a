/*
 * Sends a ray from the camera through the finger and tests it against one layer alone, so
 * colliders on other layers don't get in the way.
 */
#include "core/kit/DragPlane.h"

#include "engine/physics/Physics.h"

namespace Tarmora
{

using namespace Engine;

std::optional<Vector3> PointOnDragPlane(const Camera& camera, Vector2 finger, float reach)
{
    constexpr int DragPlaneLayer = 2;
    const auto hit = Physics::Raycast(camera.RayThrough(finger), reach, LayerMask::Of(DragPlaneLayer));
    return hit ? std::optional(hit->Point) : std::nullopt;
}

} // namespace Tarmora
