#pragma once

#include "engine/graphics/Camera.h"

namespace Tarmora::WeightSuitcases
{

// Where the finger points on the plane that things and the stamp are dragged over; the origin if that is out of reach.
Engine::Vector3 PointOnDragPlane(const Engine::Camera& camera, float reach);

// This frame's step of something that trails the finger.
Engine::Vector3 Trail(const Engine::Vector3& from, const Engine::Vector3& target);

} // namespace Tarmora::WeightSuitcases
