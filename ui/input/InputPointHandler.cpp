/*
 * Carries one press from down to release. DownHandling picks the followers, PressedHandling tells
 * them of each pass, UpHandling or Cancel releases them one by one, and Clear drops them silently.
 * Each follower pairs a control with a handler lent from its processor's Idle list, and Retire
 * puts it back. A call to a control may come back here and end the press, so the loops take what
 * they need out of the lists first, and _press shows whether the press is still the same.
 */
#include "ui/input/InputPointHandler.h"

#include "engine/objects/Guard.h"
#include "engine/platform/Log.h"
#include "ui/elements/ControlExtensions.h"

#include <algorithm>
#include <stdexcept>
#include <string>
#include <utility>

namespace Ambrell::UI::Core
{

namespace
{

// The next one above a control that takes part in its presses.
Engine::Ref<IControl> ParentOf(const Engine::Ref<IControl>& control)
{
    // Starts above the control's own object. A disabled candidate is passed over and the search
    // goes on upward.
    Engine::Ref<Engine::SceneObject> object = ControlExtensions::GetObject(control).Parent();
    for (; object; object = object->Parent()) {
        const Engine::Ref<IControl> parent = object->Get<IChildControlDetectable>();
        if (parent && ControlExtensions::IsEnabled(parent))
            return parent;
    }
    return {};
}

template<class Call>
void Tell(const Engine::Ref<IControl>& control, Call call)
{
    Engine::Guard(ControlExtensions::GetComponent(control).Get(), call);
}

} // namespace

// --- Kinds of controls ---

void InputPointHandler::AddProcessor(Processor processor)
{
    if (std::ranges::find(_processors, processor.Kind, &Processor::Kind) == _processors.end())
        _processors.push_back(std::move(processor));
    else
        Engine::Log::Warning("[InputHandler] Processor for type " + std::string(processor.Kind) + " already exists.");
}

void InputPointHandler::ClearProcessors()
{
    // Must come first: Retire finds the processor of a follower by its index.
    Clear();
    _processors.clear();
}

void InputPointHandler::SetActive(std::string_view kind, bool active)
{
    const auto processor = std::ranges::find(_processors, kind, &Processor::Kind);
    if (processor == _processors.end())
        return;
    processor->IsActive = active;
    // The followers stay listed, but a reset handler has no control and ignores the rest of the
    // press, even if the kind is switched on again before its end.
    if (!active)
        for (Follower& follower : _followers)
            if (&_processors[follower.Processor] == &*processor)
                follower.Handler->OnReset();
}

bool InputPointHandler::IsActive(std::string_view kind) const
{
    const auto processor = std::ranges::find(_processors, kind, &Processor::Kind);
    if (processor == _processors.end())
        throw std::out_of_range("Processor for type " + std::string(kind) + " not found.");
    return processor->IsActive;
}

// --- A press ---

void InputPointHandler::DownHandling(const RawInputData& data)
{
    _lastInputPoint = data.Point;
    for (const Engine::Ref<IControl>& hit : data.Controls)
        for (Engine::Ref<IControl> control = hit; control; control = ParentOf(control)) {
            // ParentOf gives only enabled controls, so this concerns the hit itself. Its parents
            // still get their turn, and a disabled blocker blocks nothing.
            if (!ControlExtensions::IsEnabled(control))
                continue;
            if (!Begin(control, data.Point))
                return;
            if (ControlExtensions::As<IParentControlDetectionBlocker>(control))
                break;
        }
}

bool InputPointHandler::Begin(const Engine::Ref<IControl>& control, const InputPoint& point)
{
    // Two controls under the pointer may have the same parent.
    if (std::ranges::find(_followers, control, &Follower::Control) != _followers.end())
        return true;
    if (ControlExtensions::As<ICancelable>(control))
        _cancelables.push_back(control);
    const int press = _press;
    for (std::size_t i = 0; i < _processors.size() && control; ++i) {
        Processor& processor = _processors[i];
        if (!processor.IsActive || !processor.Serves(*control))
            continue;
        if (processor.Idle.empty())
            processor.Idle.push_back(processor.Make());
        // The handler lives on the heap, so this reference outlasts the move into _followers and,
        // should OnDown end the press, the move back to Idle.
        ITouchHandler& handler = *processor.Idle.back();
        _followers.push_back({control, i, std::move(processor.Idle.back())});
        processor.Idle.pop_back();
        Tell(control, [&] { handler.OnDown({control, point}); });
        if (_press != press)
            return false;
    }
    return true;
}

void InputPointHandler::PressedHandling(const RawInputData& data)
{
    _lastInputPoint = data.Point;
    // Nobody joins a press, but it may end at any call.
    for (std::size_t i = 0; i < _followers.size(); ++i) {
        // Copied, as the call may empty _followers; the handler then waits in Idle.
        const Engine::Ref<IControl> control = _followers[i].Control;
        ITouchHandler& handler = *_followers[i].Handler;
        Tell(control, [&] {
            handler.OnPress({data.Controls.Contains(control) ? control : Engine::Ref<IControl>(), data.Point});
        });
    }
}

void InputPointHandler::UpHandling(const RawInputData& data)
{
    while (!_followers.empty())
        ReleaseFirst(data.Controls, data.Point);
}

void InputPointHandler::ReleaseFirst(const ControlSet& controls, const InputPoint& point)
{
    // Held here, the follower is out of reach of a Cancel from within OnUp. If a click opens a
    // popup, that Cancel releases the others, while this control, no longer among the cancelables,
    // does not hear OnCancel.
    Follower follower = std::move(_followers.front());
    _followers.erase(_followers.begin());
    std::erase(_cancelables, follower.Control);
    const bool isOver = controls.Contains(follower.Control);
    Tell(follower.Control,
         [&] { follower.Handler->OnUp({isOver ? follower.Control : Engine::Ref<IControl>(), point}); });
    Retire(follower);
}

void InputPointHandler::Cancel()
{
    while (!_cancelables.empty()) {
        const Engine::Ref<ICancelable> control = ControlExtensions::As<ICancelable>(_cancelables.front());
        _cancelables.erase(_cancelables.begin());
        if (control)
            Tell(control, [&] { control->OnCancel(); });
    }
    // No controls are passed, so each handler gets an empty one: holds and presses still end, but
    // no click comes of it.
    while (!_followers.empty())
        ReleaseFirst({}, _lastInputPoint);
    // Needed even when nobody followed: it raises _press, by which InputManager::Handle sees that
    // the press it is just handling is off.
    Clear();
}

void InputPointHandler::Clear()
{
    ++_press;
    _cancelables.clear();
    for (Follower& follower : std::exchange(_followers, {}))
        Retire(follower);
}

void InputPointHandler::Retire(Follower& follower)
{
    // Reset before it is lent again, else the next press could start with _isTouchDragged still
    // set.
    follower.Handler->OnReset();
    _processors[follower.Processor].Idle.push_back(std::move(follower.Handler));
}

} // namespace Ambrell::UI::Core
