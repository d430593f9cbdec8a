/*
 * Reads the mouse or the first touch on Frame::BeforeSteps, finds the controls under it and passes
 * the pointer on to them. Process fills _inputPoint through Read; Handle then raycasts, fires the
 * static events and only after them feeds InputPointHandler, so listeners come before controls.
 * Focus changes, a pointer taken away by the system and views that open or close all lead to
 * Cancel, which may happen in the middle of Handle.
 */
#include "ui/input/InputManager.h"

#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "ui/input/CameraManager.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePage.h"
#include "ui/views/BasePopup.h"

#include <glm/common.hpp>
#include <stdexcept>
#include <string>

namespace Ambrell::UI
{

namespace
{

// The player went elsewhere or came back, or the system took the pointer away.
bool IsInterrupted()
{
    for (const Engine::ApplicationChange change : Engine::Application::Changes())
        if (change == Engine::ApplicationChange::FocusGained || change == Engine::ApplicationChange::FocusLost)
            return true;
    const std::vector<Engine::Touch>& touches = Engine::Input::Touches();
    return Engine::Input::GetMouse().IsCancelled ||
           (!touches.empty() && touches[0].Phase == Engine::TouchPhase::Cancelled);
}

TouchState StateOf(const Engine::Mouse& mouse)
{
    // None is a bit of its own, so a state that was read is not 0. A mouse that went down and is
    // held gives 1 | 2 | 8 = 11, and one pass then handles both the down and the press.
    TouchState state = TouchState::None;
    if (mouse.WentDown)
        state = state | TouchState::Down;
    if (mouse.WentUp)
        state = state | TouchState::Up;
    if (mouse.IsHeld)
        state = state | TouchState::Pressed;
    return state;
}

TouchState StateOf(const Engine::Touch& touch)
{
    switch (touch.Phase) {
    case Engine::TouchPhase::Began:
        return TouchState::None | TouchState::Down;
    case Engine::TouchPhase::Moved:
    case Engine::TouchPhase::Stationary:
        return TouchState::None | TouchState::Pressed;
    case Engine::TouchPhase::Ended:
    // A cancelled first touch has already made Process cancel the press, so this Up finds no
    // followers left to click.
    case Engine::TouchPhase::Cancelled:
        return TouchState::None | TouchState::Up;
    }
    throw std::out_of_range("A touch is in no known phase: " + std::to_string(static_cast<int>(touch.Phase)));
}

} // namespace

void InputManager::Init()
{
    Engine::SceneObject& object = Engine::SceneObject::Create("InputManager");
    MakePersistent(object);
    _instance = object.Add<InputManager>();
}

void InputManager::OnCreated()
{
    // The order counts: on one control the hold ends first, then the press, and the click comes
    // last.
    InputPointHandler.AddProcessor<IHoldable, Core::HoldableHandler>();
    InputPointHandler.AddProcessor<IPressable, Core::PressableHandler>();
    InputPointHandler.AddProcessor<IClickable, Core::ClickableHandler>();
    BasePage::CloseStart.Add<&InputManager::Cancel>(*this);
    BasePopup::OpenStart.Add<&InputManager::Cancel>(*this);
    BasePopup::CloseStart.Add<&InputManager::Cancel>(*this);
    BaseMessageBox::OpenStart.Add<&InputManager::Cancel>(*this);
    BaseMessageBox::CloseStart.Add<&InputManager::Cancel>(*this);
    Engine::Frame::BeforeSteps.Add<&InputManager::Process>(*this);
}

void InputManager::SetEnable(bool enable)
{
    _enable = enable;
    // Clear and not Cancel, for no control may hear of the end. Before Init only the flag is kept.
    if (!enable && _instance)
        _instance->InputPointHandler.Clear();
}

UI::InputPoint InputManager::InputPoint() { return _instance->_inputPoint; }

void InputManager::Process()
{
    if (IsInterrupted())
        Cancel();
    if (!_enable)
        return;

    ++_inputPoint.Frame;
    const std::vector<Engine::Touch>& touches = Engine::Input::Touches();
    if (const Engine::Mouse& mouse = Engine::Input::GetMouse(); mouse.IsPresent) {
        Read(mouse.Position, 0, StateOf(mouse));
        const ControlSet controls = Handle();
        InputHoverHandler.Process({controls, {_inputPoint, {0, mouse.Wheel}}});
    } else if (!touches.empty()) {
        Read(touches[0].Position, touches[0].Id, StateOf(touches[0]));
        Handle();
    } else {
        Updated({{}, _inputPoint});
    }
}

void InputManager::Read(Engine::Vector2 position, int fingerId, TouchState state)
{
    const Engine::Vector2 farthest = Engine::Vector2(Engine::Screen::Width(), Engine::Screen::Height()) - 1.0f;
    // Keeps the point between 1 and size - 1: on a screen 1920 wide, x = -5 becomes 1 and x = 1920
    // becomes 1919.
    _inputPoint.Position = glm::min(glm::max(position, Engine::Vector2(1)), farthest);
    _inputPoint.FingerId = fingerId;
    _inputPoint.TouchState = state;
}

ControlSet InputManager::Handle()
{
    const RaycastResult under = CameraManager::Raycast(_inputPoint.Position);
    _inputPoint.WorldPosition = under.WorldPosition;
    const RawInputData data{under.Controls, _inputPoint};
    const bool isDown = _inputPoint.HasPointState(TouchState::Down);
    const bool isPressed = _inputPoint.HasPointState(TouchState::Pressed);
    const bool isUp = _inputPoint.HasPointState(TouchState::Up);
    // Taken before the events, whose listeners may open a view and so cancel. Cancel and Clear
    // both raise the count, which the comparison below notices.
    const int press = InputPointHandler.Press();

    if (_inputPoint.TouchState != TouchState::None)
        InputDetected(data);
    if (under.IsValid && isDown)
        Down(data);
    if (under.IsValid && isPressed)
        Pressed(data);
    if (under.IsValid && isUp)
        Up(data);
    Updated(data);

    // A view that came meanwhile, or the end of all input, was meant for this press, too.
    if (InputPointHandler.Press() != press)
        return under.Controls;
    if (isDown)
        InputPointHandler.DownHandling(data);
    if (isPressed)
        InputPointHandler.PressedHandling(data);
    if (isUp) {
        // UpHandling empties the followers; Clear then drops leftover cancelables and raises the
        // count, so that the next press starts anew.
        InputPointHandler.UpHandling(data);
        InputPointHandler.Clear();
    }
    return under.Controls;
}

} // namespace Ambrell::UI
