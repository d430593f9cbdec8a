/*
 * Turns a held touch into Drag steps and one Up at its end; OnDown sets the point from which the
 * first step is measured.
 */
#include "minigames/FoodDiscovery/Plates/IceCream/InputManager.h"

#include "ui/input/InputPoint.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::UI::InputPoint;

void InputManager::OnDown(const InputPoint& point) { _lastMousePoint = point.WorldPosition; }

void InputManager::OnHold(const InputPoint& point)
{
    // Moving from x 1 to 3 sends -2.
    Drag(std::exchange(_lastMousePoint, point.WorldPosition) - point.WorldPosition);
}

void InputManager::OnRelease(const InputPoint&)
{
    _lastMousePoint = Vector3(0);
    Up();
}

} // namespace Tarmora::FoodDiscovery
