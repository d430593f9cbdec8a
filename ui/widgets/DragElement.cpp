/*
 * Moves an element with a press and keeps track of the one drop target beneath it. Each hold moves
 * the element first and searches afterwards, so the target is the one under the element's new
 * position, not under the finger. A release drops on the last target found and then leaves it; a
 * cancel only leaves it.
 */
#include "ui/widgets/DragElement.h"

#include "engine/physics/Physics.h"
#include "ui/input/InputPoint.h"

#include <cmath>
#include <utility>

namespace Ambrell::UI
{

void DragElement::OnDown(const InputPoint& point)
{
    IsPressed = true;
    TouchPositionOnDown = ScreenToWorld(point.Position);
    TouchPosition = TouchPositionOnDown;
    PositionOnDown = Position2D();
    IsHorizontalMoved = IsVerticalMoved = false;
    IsHorizontalTouchDragged = IsVerticalTouchDragged = false;
    Down();
}

void DragElement::OnHold(const InputPoint& point)
{
    IsPressed = true;
    TouchPosition = ScreenToWorld(point.Position);
    if (!IsSelected())
        return;
    SetPosition(Move(TouchPosition));

    const Engine::Vector2 touched = glm::abs(Engine::Vector2(TouchPositionOnDown) - TouchPosition);
    const Engine::Vector2 moved = glm::abs(PositionOnDown - Position2D());
    // Once set, these stay set until the next press, so a finger that goes out and comes back
    // still counts as having dragged.
    IsHorizontalTouchDragged |= touched.x > HorizontalDragDetectionOffset;
    IsVerticalTouchDragged |= touched.y > VerticalDragDetectionOffset;
    IsHorizontalMoved |= moved.x > HorizontalDragDetectionOffset;
    IsVerticalMoved |= moved.y > VerticalDragDetectionOffset;

    Hover(FindTarget());
    if (_container)
        _container->OnHoverOver();
}

void DragElement::OnRelease(const InputPoint&)
{
    IsPressed = false;
    OnDroppedOver(_container);
    Hover({});
}

void DragElement::OnCancel()
{
    IsPressed = false;
    Hover({});
}

Engine::Ref<IDragItemHoverable> DragElement::FindTarget() const
{
    // Colliders without a target are passed over; the first one that has it wins.
    for (const Engine::Ref<Engine::Collider>& collider : Engine::Physics::OverlapPoint(Position2D()))
        if (const auto target = collider->Object().Get<IDragItemHoverable>())
            return target;
    return {};
}

void DragElement::Hover(const Engine::Ref<IDragItemHoverable>& target)
{
    if (target == _container)
        return;
    // Emptied before the call, so if the handler ends the press and comes back here, the target
    // isn't told twice.
    if (const Engine::Ref<IDragItemHoverable> left = std::exchange(_container, {}))
        left->OnHoverExit();
    // Hearing that may have ended the press.
    if (!IsPressed || !target)
        return;
    _container = target;
    _container->OnHoverEnter();
}

} // namespace Ambrell::UI
