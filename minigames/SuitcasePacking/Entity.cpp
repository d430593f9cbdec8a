/*
 * Turns a screen point into a level point by cutting the ray of the object's camera with a
 * horizontal plane.
 */
#include "minigames/SuitcasePacking/Entity.h"

#include "engine/graphics/Camera.h"
#include "ui/input/CameraManager.h"

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

std::optional<Vector3> Entity::PointAtHeight(Vector2 screenPoint, float height) const
{
    const Ray ray = Ambrell::UI::CameraManager::GetCamera(Object())->RayThrough(screenPoint);
    return ray.MeetPlane({0, height, 0}, {0, 1, 0});
}

} // namespace Tarmora::SuitcasePacking
