/*
 * Turns pointer events into Down, Drag, Up and Click, with MouseDepth as the z of each position.
 * While the blocker's collider is enabled, presses, holds and releases are dropped. A hold that
 * follows no accepted press begins with a Down of its own, which also sets the point from which a
 * click's distance is measured.
 */
#include "core/kit/SimpleInputManager.h"

#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Pointer.h"

#include <glm/gtx/norm.hpp>

namespace Tarmora
{

using Engine::Vector3;

bool SimpleInputManager::IsBlocked() const { return _blockerCollider && _blockerCollider->IsEnabled(); }

void SimpleInputManager::SetBlocked(bool isBlocked)
{
    // The blocker is optional: without one this does nothing, and IsBlocked stays false.
    if (_blockerCollider)
        _blockerCollider->SetEnabled(isBlocked);
}

Vector3 SimpleInputManager::MousePosition() const { return {Engine::Pointer::Position(), MouseDepth}; }

void SimpleInputManager::OnEnabled() { _collider->SetEnabled(true); }
void SimpleInputManager::OnDisabled() { _collider->SetEnabled(false); }

void SimpleInputManager::OnPointerPressed()
{
    if (IsBlocked())
        return;
    _pressPosition = MousePosition();
    _isPressed = true;
    Down(_pressPosition);
}

void SimpleInputManager::OnPointerHeld()
{
    if (IsBlocked())
        return;
    // The finger went down on a blocked surface.
    if (!_isPressed)
        OnPointerPressed();
    Drag(MousePosition());
}

void SimpleInputManager::OnPointerReleased()
{
    if (IsBlocked())
        return;
    _isPressed = false;
    Up(MousePosition());
}

void SimpleInputManager::OnPointerClicked()
{
    // The limit is a squared distance: 100 lets the finger end up to 10 away. At 0 the distance is
    // not checked.
    if (ClickSqrDeltaPos == 0 || glm::distance2(MousePosition(), _pressPosition) <= ClickSqrDeltaPos)
        Click();
}

void SimpleInputManager::Describe(Engine::Fields<SimpleInputManager>& fields)
{
    fields.Add<&SimpleInputManager::_collider, &SimpleInputManager::MouseDepth, &SimpleInputManager::ClickSqrDeltaPos>()
        .AddOptional<&SimpleInputManager::_blockerCollider>();
}

} // namespace Tarmora
