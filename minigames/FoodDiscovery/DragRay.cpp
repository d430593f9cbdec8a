/*
 * Casts a ray through the finger onto one layer and returns the step between successive hit
 * points.
 */
#include "minigames/FoodDiscovery/DragRay.h"

#include "engine/graphics/Camera.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"

#include <utility>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

std::optional<Vector3> DragRay::Advance()
{
    constexpr float MaxDistance = 50;
    const Ray ray = Camera::Main()->RayThrough(Pointer::Position());
    const std::optional<RayHit> hit = Physics::Raycast(ray, MaxDistance, LayerMask::Of(_layer));
    if (!hit)
        return std::nullopt;
    // Stores the new point and subtracts the old one. A miss leaves the point alone, so the next
    // hit returns the whole step across the gap.
    return hit->Point - std::exchange(_point, hit->Point);
}

} // namespace Tarmora::FoodDiscovery
