#pragma once

#include "ui/input/InputData.h"

#include <vector>

namespace Ambrell::UI::Core
{

// Tells controls of the mouse over them, and of its wheel.
class InputHoverHandler
{
public:
    void Process(const RawHoverInputData& data);
    // Forgets what the mouse is over, without a word.
    void Clear() { _hoverableHandlers.clear(); }

private:
    std::vector<Engine::Ref<IHoverable>> _hoverableHandlers;
};

} // namespace Ambrell::UI::Core
