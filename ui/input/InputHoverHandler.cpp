/*
 * Compares the controls under the mouse with the hoverable ones remembered from the pass before,
 * and turns the difference into enter, over and exit calls, with the wheel passed on along the
 * way. The list of hoverables is the only state kept between passes.
 */
#include "ui/input/InputHoverHandler.h"

#include "engine/objects/Guard.h"
#include "ui/elements/ControlExtensions.h"

#include <algorithm>
#include <utility>

namespace Ambrell::UI::Core
{

void InputHoverHandler::Process(const RawHoverInputData& data)
{
    const Engine::Vector2 position = data.InputHover.InputPoint.WorldPosition;
    const std::vector<Engine::Ref<IHoverable>> before = std::exchange(_hoverableHandlers, {});
    for (const Engine::Ref<IControl>& control : data.Controls)
        Engine::Guard(ControlExtensions::GetComponent(control).Get(), [&] {
            if (const auto scrollable = ControlExtensions::As<IScrollable>(control))
                scrollable->OnScroll(data.InputHover.ScrollDelta);
            const auto hoverable = ControlExtensions::As<IHoverable>(control);
            if (!hoverable)
                return;
            _hoverableHandlers.push_back(hoverable);
            // A newcomer hears OnHoverEnter and OnHoverOver in the same pass.
            if (std::ranges::find(before, hoverable) == before.end())
                hoverable->OnHoverEnter(position);
            hoverable->OnHoverOver(position);
        });
    // Exits come last: from A to B, B hears enter and over before A hears exit.
    for (const Engine::Ref<IHoverable>& left : before)
        if (left && !data.Controls.Contains(left))
            Engine::Guard(ControlExtensions::GetComponent(left).Get(), [&] { left->OnHoverExit(); });
}

} // namespace Ambrell::UI::Core
