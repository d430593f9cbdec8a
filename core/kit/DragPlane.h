#pragma once

#include "engine/graphics/Camera.h"

#include <optional>

namespace Tarmora
{

// Where a finger at that place of the screen is on the plane on which things are dragged. None if the plane isn't
// under it within that distance of the camera.
std::optional<Engine::Vector3> PointOnDragPlane(const Engine::Camera& camera, Engine::Vector2 finger, float reach);

} // namespace Tarmora
