/*
 * Turns the sideways travel of the finger with id 0 into a steering share, which is 0.5 when it
 * has not moved.
 */
#include "minigames/Runner/Bounds.h"

#include "engine/objects/Numbers.h"
#include "engine/physics/Pointer.h"
#include "ui/input/InputPoint.h"

namespace Tarmora::Runner
{

using namespace Engine;

float Bounds::GetInverseLerp() const
{
    constexpr float HalfWidth = 10.8f;
    // A finger moved 5.4 to the right is stored as -5.4, which gives 5.4 / 21.6 = 0.25.
    return InverseLerp(-HalfWidth, HalfWidth, _touchPositionX);
}

void Bounds::OnDown(const Ambrell::UI::InputPoint& point)
{
    if (point.FingerId != 0)
        return;
    _clickPosition = Pointer::Place().x;
    _touchPositionX = 0;
}

void Bounds::OnHold(const Ambrell::UI::InputPoint& point)
{
    if (point.FingerId == 0)
        _touchPositionX = _clickPosition - Pointer::Place().x;
}

} // namespace Tarmora::Runner
