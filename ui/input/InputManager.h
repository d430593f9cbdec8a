#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"
#include "ui/input/InputData.h"
#include "ui/input/InputHoverHandler.h"
#include "ui/input/InputPointHandler.h"

namespace Ambrell::UI
{

// Follows one pointer, the mouse where there is one, else the first touch, and brings it to the controls under it.
// Views that come and go, and a change of the program's focus, cancel the press. Lives as long as the process.
class InputManager final : public Engine::Component
{
public:
    // Before the controls hear of it: each frame; with anything but an idle mouse; and, only where something is under
    // the pointer, by what it does.
    static inline Engine::Event<const RawInputData&> Updated, InputDetected, Down, Pressed, Up;

    // Creates the one instance.
    static void Init();

    // Switched off, no control hears anything any more, not even the end of a press.
    static bool Enable() { return _enable; }
    static void SetEnable(bool enable);

    // As it was last seen, also after the finger was lifted.
    static UI::InputPoint InputPoint();

private:
    void OnCreated() override;

    void Process();
    void Read(Engine::Vector2 position, int fingerId, TouchState state);
    // Gives what lies under the pointer.
    ControlSet Handle();
    void Cancel() { InputPointHandler.Cancel(); }

    static inline Engine::Ref<InputManager> _instance;
    static inline bool& _enable = Engine::Static(true);

    Core::InputPointHandler InputPointHandler;
    Core::InputHoverHandler InputHoverHandler;
    UI::InputPoint _inputPoint;
};

} // namespace Ambrell::UI
