#pragma once

#include "ui/input/ControlSet.h"
#include "ui/input/InputPoint.h"

namespace Ambrell::UI
{

// The pointer as one control hears of it. There may be no control.
struct InputData
{
    Engine::Ref<IControl> Control;
    InputPoint Point;
};

// The pointer with everything that lies under it.
struct RawInputData
{
    ControlSet Controls;
    InputPoint Point;
};

struct InputHover
{
    UI::InputPoint InputPoint;
    Engine::Vector2 ScrollDelta{0, 0};
};

// The mouse with everything that lies under it.
struct RawHoverInputData
{
    ControlSet Controls;
    UI::InputHover InputHover;
};

} // namespace Ambrell::UI
