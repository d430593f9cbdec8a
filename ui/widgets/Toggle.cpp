/*
 * Turns a press into a new value: OnDown records the starting positions, OnHold moves the
 * indicator by the finger's offset from them, and OnRelease decides between a flip and a snap to
 * the nearer side.
 */
#include "ui/widgets/Toggle.h"

#include "engine/objects/Values.h"
#include "ui/input/InputPoint.h"

namespace Ambrell::UI
{

namespace
{

// To the right. Less is a tap.
constexpr float DragDetectionOffset = 0.5f;

} // namespace

void Toggle::Describe(Engine::Fields<Toggle>& fields) { fields.Add<&Toggle::Indicator>(); }

void Toggle::SetValue(bool value)
{
    // Stored before Changed fires, so handlers that read Value() get the new one.
    _value = value;
    Indicator->MoveTo(value ? RightBorder() : LeftBorder());
    Changed(value);
}

// A track 4 wide with an indicator 1 wide gives 1.5, which keeps the indicator's edge within the
// track.
float Toggle::RightBorder() const { return (Collider()->WorldBounds().Size().x - Indicator->SizeX) / 2; }

void Toggle::OnDown(const InputPoint& point)
{
    _isTouchDragged = false;
    _indicatorPositionOnTouch = Indicator->LocalPosition().x;
    _touchDownPosition = _touchPosition = ScreenToWorld(point.Position).x;
}

void Toggle::OnHold(const InputPoint& point)
{
    _isTouchDragged |= _touchPosition - _touchDownPosition > DragDetectionOffset;
    _touchPosition = ScreenToWorld(point.Position).x;
    Indicator->SetPosition(*this, _indicatorPositionOnTouch + _touchPosition - _touchDownPosition);
}

void Toggle::OnRelease(const InputPoint&)
{
    const bool isRight = Indicator->LocalPosition().x >= 0;
    // A drag that ends on the side it started from only snaps back, without raising Changed.
    if (!_isTouchDragged)
        SetValue(!_value);
    else if (isRight != _value)
        SetValue(isRight);
    else
        Indicator->MoveTo(isRight ? RightBorder() : LeftBorder());
}

} // namespace Ambrell::UI
