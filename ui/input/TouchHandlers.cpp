/*
 * Turns the down, press and up of one press into hold, press and click calls on one control.
 * OnDown must come first, as it sets the control; OnUp takes it out again, and OnReset readies the
 * handler for reuse. With no control set, OnPress and OnUp call nobody.
 */
#include "ui/input/TouchHandlers.h"

#include "ui/elements/ControlExtensions.h"
#include "ui/views/Config.h"

#include <cmath>
#include <utility>

namespace Ambrell::UI::Core
{

// --- Hold ---

void HoldableHandler::OnDown(const InputData& data)
{
    _control = ControlExtensions::As<IHoldable>(data.Control);
    _control->OnDown(data.Point);
}

void HoldableHandler::OnPress(const InputData& data)
{
    if (_control)
        _control->OnHold(data.Point);
}

// The control is forgotten first: its release may end the press for all.
void HoldableHandler::OnUp(const InputData& data)
{
    if (const Engine::Ref<IHoldable> control = std::exchange(_control, {}))
        control->OnRelease(data.Point);
}

// --- Press ---

void PressableHandler::OnDown(const InputData& data)
{
    _control = ControlExtensions::As<IPressable>(data.Control);
    _isDown = true;
    _control->OnDown(data.Point);
}

void PressableHandler::OnPress(const InputData& data)
{
    // Calls come only on a change: leaving gives one OnUp, and a release out there then gives no
    // second one.
    const bool isOver = data.Control == _control;
    if (!_control || isOver == _isDown)
        return;
    _isDown = isOver;
    if (isOver)
        _control->OnDown(data.Point);
    else
        _control->OnUp(data.Point);
}

void PressableHandler::OnUp(const InputData& data)
{
    const Engine::Ref<IPressable> control = std::exchange(_control, {});
    if (control && _isDown)
        control->OnUp(data.Point);
}

void PressableHandler::OnReset()
{
    _control = {};
    _isDown = false;
}

// --- Click ---

void ClickableHandler::OnDown(const InputData& data)
{
    _control = ControlExtensions::As<IClickable>(data.Control);
    _positionOnDown = ControlExtensions::GetPosition(data.Control);
    _frame = data.Point.Frame;
}

void ClickableHandler::OnPress(const InputData&)
{
    if (!_control)
        return;
    const Engine::Vector3 way = ControlExtensions::GetPosition(_control) - _positionOnDown;
    // Judged per axis and kept once set: 0.4 in both directions is still a click, while 0.6 upward
    // and back again is not.
    _isTouchDragged |= std::abs(way.x) > HorizontalDragDetectionOffset || std::abs(way.y) > VerticalDragDetectionOffset;
}

void ClickableHandler::OnUp(const InputData& data)
{
    const Engine::Ref<IClickable> control = std::exchange(_control, {});
    // Down and up read in one pass have the same Frame; such a click counts only if Config allows
    // it.
    if (control && data.Control == control && !_isTouchDragged &&
        (data.Point.Frame != _frame || Config::AllowOneFrameClick()))
        control->OnClick();
}

void ClickableHandler::OnReset()
{
    _control = {};
    _isTouchDragged = false;
}

} // namespace Ambrell::UI::Core
