/*
 * Turns mouse and touch input into one press and tells the components under it. Each frame, Step
 * has Follow find out what changed, updates the places and flags, and only then calls the
 * listeners, so that they read the new state. The listeners are chosen when the press begins and
 * stay the same until it ends, wherever the finger goes.
 */
#include "engine/physics/Pointer.h"

#include "engine/objects/Guard.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Pick.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <optional>
#include <vector>

namespace Engine
{

namespace
{

struct Press
{
    // The finger that presses, or none for the mouse.
    std::optional<int> Finger;
    // What was on top when the press began; a click needs the same one on release.
    Ref<Engine::Collider> Collider;
    // References rather than pointers, since a component may vanish during the press.
    std::vector<Ref<Component>> Listeners;
    Vector2 Position{0, 0}, LastPosition{0, 0};
    // In units. It stays when the screen's size changes.
    Vector2 Place{0, 0};
    std::vector<Vector2> Seen;
    bool IsOn = false;
    bool WentDown = false;
    bool WentUp = false;
};

Press& ThePress()
{
    static Press& press = *new Press;
    return press;
}

enum class Change : std::uint8_t
{
    None,
    Down,
    Up,
    Cancelled
};

struct Contact
{
    Change What = Change::None;
    // Not filled in when a finger is cancelled, so Step leaves the last known place alone then.
    Vector2 Position{0, 0};
};

// What became of the finger or button that presses, or else whether one does now.
Contact Follow(Press& press)
{
    const Mouse& mouse = Input::GetMouse();
    const std::vector<Touch>& touches = Input::Touches();
    if (press.IsOn && press.Finger) {
        // Found by its id, as its index changes when other fingers come and go.
        const auto touch = std::ranges::find(touches, *press.Finger, &Touch::Id);
        if (touch == touches.end() || touch->Phase == TouchPhase::Cancelled)
            return {Change::Cancelled};
        return {touch->Phase == TouchPhase::Ended ? Change::Up : Change::None, touch->Position};
    }
    if (press.IsOn) {
        if (mouse.WentUp)
            return {mouse.IsCancelled ? Change::Cancelled : Change::Up, mouse.Position};
        // A button that is no longer held without having gone up counts as cancelled.
        return {mouse.IsHeld ? Change::None : Change::Cancelled, mouse.Position};
    }
    if (mouse.IsPresent) {
        press.Finger.reset();
        return {mouse.WentDown ? Change::Down : Change::None, mouse.Position};
    }
    // Only a touch that begins in this frame starts a press; a finger left over from before
    // doesn't.
    if (touches.empty() || touches[0].Phase != TouchPhase::Began)
        return {};
    press.Finger = touches[0].Id;
    return {Change::Down, touches[0].Position};
}

// A callback may end the press, and may make a list of its own shorter.
template<class Call>
void Tell(Press& press, Call call)
{
    // Goes by index and reads the size each time, because a callback may call Reset, which empties
    // this very list.
    for (std::size_t i = 0; i < press.Listeners.size(); ++i)
        if (Component* listener = press.Listeners[i].Get())
            Guard(listener, [&] { call(*listener); });
}

} // namespace

Vector2 Pointer::Position() { return ThePress().Position; }
Vector2 Pointer::Place() { return ThePress().Place; }
Vector2 Pointer::LastPosition() { return ThePress().LastPosition; }

const std::vector<Vector2>& Pointer::Seen() { return ThePress().Seen; }

int Pointer::StepsBetween(const Vector2& from, const Vector2& to, float step)
{
    // 100 pixels at 50 per unit are 2 units; with a step of 0.6 that is 3.3, so 4 parts. The step
    // must be above zero.
    const float way = glm::distance(from, to) / Screen::PixelsInUnit();
    return std::max(static_cast<int>(std::ceil(way / step)), 1);
}

bool Pointer::WentDown() { return ThePress().WentDown; }
bool Pointer::IsHeld() { return ThePress().IsOn; }
bool Pointer::WentUp() { return ThePress().WentUp; }

void Pointer::Step()
{
    Press& press = ThePress();
    const Contact contact = Follow(press);
    press.LastPosition = press.Position;
    // Still true in the frame of the release, so the last stretch of the way counts.
    const bool goesOn = press.IsOn && contact.What != Change::Cancelled;
    if (contact.What == Change::Down || goesOn) {
        press.Position = contact.Position;
        press.Place = press.Position / Screen::PixelsInUnit();
    }
    press.Seen.clear();
    for (const Move& move : Input::Moves())
        if (goesOn && move.Finger == press.Finger)
            press.Seen.push_back(move.Position);
    // Without reported moves the way still ends at Position.
    if (press.Seen.empty() && contact.What != Change::Cancelled)
        press.Seen.push_back(press.Position);
    press.WentDown = contact.What == Change::Down;
    press.WentUp = contact.What == Change::Up || contact.What == Change::Cancelled;
    switch (contact.What) {
    case Change::Down:
        // Otherwise the way would lead here from where the previous press ended.
        press.LastPosition = press.Position;
        press.IsOn = true;
        press.Collider = Pick::Top(contact.Position);
        // Collected before any is told, so a callback that changes the object's components doesn't
        // disturb this loop.
        if (press.Collider)
            for (Component* component : press.Collider->Object().Components())
                if (component->IsRunning())
                    press.Listeners.emplace_back(component);
        Tell(press, [](Component& listener) { listener.OnPointerPressed(); });
        break;
    case Change::None:
        Tell(press, [](Component& listener) {
            if (listener.IsRunning())
                listener.OnPointerHeld();
        });
        break;
    case Change::Up:
    case Change::Cancelled: {
        // Settled before the release is told, as the listeners may then change what lies on top.
        const bool isClick = contact.What == Change::Up && press.Collider && !press.Listeners.empty() &&
                             Pick::Top(contact.Position) == press.Collider;
        press.IsOn = false;
        // Unlike the held call, this one also reaches listeners that have stopped running.
        Tell(press, [](Component& listener) { listener.OnPointerReleased(); });
        if (isClick)
            Tell(press, [](Component& listener) { listener.OnPointerClicked(); });
        press.Listeners.clear();
        break;
    }
    }
}

// Assigned in place, so the reference that Step holds stays valid when a callback calls this.
void Pointer::Reset() { ThePress() = {}; }

} // namespace Engine
