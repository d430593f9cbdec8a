/*
 * Finds the dragged point by a ray that meets one layer only, and smooths the motion towards it.
 */
#include "minigames/WeightSuitcases/DragPlane.h"

#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

Vector3 PointOnDragPlane(const Camera& camera, float reach)
{
    constexpr int DragLayer = 2;
    const auto hit = Physics::Raycast(camera.RayThrough(Pointer::Position()), reach, LayerMask::Of(DragLayer));
    return hit ? hit->Point : Vector3(0);
}

Vector3 Trail(const Vector3& from, const Vector3& target)
{
    // At 60 frames a second this is half the remaining way; the cap keeps a slow frame from
    // overshooting.
    return glm::mix(from, target, std::min(static_cast<float>(Clock::FrameTime()) * 30, 1.0f));
}

} // namespace Tarmora::WeightSuitcases
