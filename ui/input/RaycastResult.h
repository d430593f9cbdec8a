#pragma once

#include "ui/input/ControlSet.h"

namespace Ambrell::UI
{

// What lies under a point of the screen.
struct RaycastResult
{
    ControlSet Controls; // the nearest first
    // The point as the camera sees it through which the controls were found.
    Engine::Vector3 WorldPosition{0, 0, 0};
    // Something is there, be it only a collider that takes no input.
    bool IsValid = false;
};

} // namespace Ambrell::UI
