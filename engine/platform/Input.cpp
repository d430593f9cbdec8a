/*
 * Turns the stream of window events into mouse, touch and key states that hold still for a whole
 * frame. InputFeed queues mouse and touch events, and Input::StartFrame takes from the queue what
 * one frame can show and leaves the rest for the next. It then divides the result between the game
 * and an overlay lying above it. The back key skips the queue, since it may have to close the
 * keyboard at once. Everything lives in one global `state`, so the getters show the last
 * StartFrame, not the latest events.
 */
#include "engine/platform/Input.h"

#include "engine/platform/ScreenKeyboard.h"

#include <algorithm>
#include <functional>
#include <utility>

namespace Engine
{

namespace
{

// The mouse kinds have to stay in front of the touch kinds, because IsMouse compares with
// MouseWheel, the last of them.
enum class FeedKind : std::uint8_t
{
    MouseMove,
    MouseDown,
    MouseUp,
    MouseCancel,
    MouseWheel,
    TouchBegin,
    TouchMove,
    TouchEnd,
    TouchCancel
};

struct FeedEvent
{
    FeedKind Kind;
    std::int64_t Finger = 0;
    Vector2 Position{0, 0};
    float Notches = 0;

    bool IsMouse() const { return Kind <= FeedKind::MouseWheel; }
};

// `Finger` is the system's number for the touch, while `Touch.Id` is the small one that BeginTouch
// hands out. A touch that is over stays for the rest of its frame, so that its end can be seen,
// and StartFrame then removes it.
struct TrackedTouch
{
    std::int64_t Finger;
    Engine::Touch Touch;
    // Decided where the touch begins and kept until it ends, wherever the finger goes.
    bool IsOnOverlay = false;

    bool IsOver() const { return Touch.Phase == TouchPhase::Ended || Touch.Phase == TouchPhase::Cancelled; }
};

struct State
{
    Engine::Mouse Mouse;
    std::vector<TrackedTouch> Tracked;
    std::vector<Touch> Touches;
    std::vector<Move> Moves;
    bool BackKeyReleased = false;

    std::function<bool(Vector2)> OverlayCovers;
    bool IsMousePressOnOverlay = false;
    // The mouse as the game sees it, and what the overlay gets of mouse and touches.
    Engine::Mouse GameMouse, OverlayPointer;

    // What the feed has said and no frame has shown yet.
    std::vector<FeedEvent> Waiting;
    bool IsMousePresent = false;
    bool IsBackKeyDown = false;
    bool IsBackKeySpent = false; // it closed the keyboard, so its release means nothing more
    bool WasBackKeyReleased = false;
};

State state;

bool IsOnOverlay(Vector2 position) { return state.OverlayCovers && state.OverlayCovers(position); }

// The two Take functions return false when the event has to wait for the next frame. Whatever follows a press or a
// release waits, so that each is seen, and seen where it happened.
bool TakeMouse(const FeedEvent& event)
{
    Mouse& mouse = state.Mouse;
    // Once this is true it stays so for the frame, so the later mouse events wait as well and keep
    // their order. If a press, a move and a release arrive together, the first frame shows the
    // press and the second the move and the release.
    if (mouse.WentDown || mouse.WentUp)
        return false;
    if (event.Kind == FeedKind::MouseMove) {
        mouse.Position = event.Position;
        state.Moves.push_back({{}, event.Position});
    } else if (event.Kind == FeedKind::MouseWheel)
        mouse.Wheel += event.Notches;
    else if (event.Kind == FeedKind::MouseDown && !mouse.IsHeld)
        mouse.WentDown = mouse.IsHeld = true;
    else if (mouse.IsHeld && (event.Kind == FeedKind::MouseUp || event.Kind == FeedKind::MouseCancel)) {
        mouse.WentUp = true;
        mouse.IsCancelled = event.Kind == FeedKind::MouseCancel;
        mouse.IsHeld = false;
    }
    return true;
}

bool BeginTouch(const FeedEvent& event)
{
    // A new finger waits until the last one is gone, so that it can have its id and the first place in the list.
    if (std::ranges::any_of(state.Tracked, &TrackedTouch::IsOver))
        return false;
    // Finds the lowest free id: with 0 and 2 in use, the new touch gets 1.
    int id = 0;
    while (std::ranges::any_of(state.Tracked, [id](const TrackedTouch& other) { return other.Touch.Id == id; }))
        ++id;
    state.Tracked.push_back({event.Finger, {id, event.Position, TouchPhase::Began}, IsOnOverlay(event.Position)});
    return true;
}

bool TakeTouch(const FeedEvent& event)
{
    const auto isOfThisFinger = [&event](const auto& other) { return other.Finger == event.Finger; };
    // During StartFrame, Waiting holds just the events already put off in this frame. If one of
    // them is this finger's, the later ones must wait behind it, or a release could overtake its
    // press.
    if (std::ranges::any_of(state.Waiting,
                            [&](const FeedEvent& other) { return !other.IsMouse() && isOfThisFinger(other); }))
        return false;

    const auto tracked = std::ranges::find_if(state.Tracked, isOfThisFinger);
    if (event.Kind == FeedKind::TouchBegin)
        return tracked == state.Tracked.end() || tracked->IsOver() ? BeginTouch(event) : true;
    // Moves and ends of a finger that isn't tracked, or whose touch is over, are used up without
    // effect.
    if (tracked == state.Tracked.end() || tracked->IsOver())
        return true;

    Touch& touch = tracked->Touch;
    // The frame in which a touch begins shows it where it began, so even a quick tap lasts two
    // frames.
    if (touch.Phase == TouchPhase::Began)
        return false;
    // A cancelled touch keeps its last position and adds no move.
    if (event.Kind == FeedKind::TouchCancel) {
        touch.Phase = TouchPhase::Cancelled;
        return true;
    }
    if (event.Kind == FeedKind::TouchEnd)
        touch.Phase = TouchPhase::Ended;
    else if (event.Position != touch.Position)
        touch.Phase = TouchPhase::Moved;
    touch.Position = event.Position;
    state.Moves.push_back({touch.Id, event.Position});
    return true;
}

void ShareOutMouse()
{
    const Mouse& mouse = state.Mouse;
    if (mouse.WentDown)
        state.IsMousePressOnOverlay = IsOnOverlay(mouse.Position);
    // A press belongs to the side it began on, up to and including the frame of its release. With
    // no press, the place under the mouse decides.
    const bool isOverlays = mouse.IsHeld || mouse.WentUp ? state.IsMousePressOnOverlay : IsOnOverlay(mouse.Position);
    // The side that doesn't own the mouse still learns where it is, but sees no button and no
    // wheel.
    const Mouse idle{.IsPresent = mouse.IsPresent, .Position = mouse.Position};
    state.GameMouse = isOverlays ? idle : mouse;
    state.OverlayPointer = isOverlays ? mouse : idle;
}

void ShareOutTouches()
{
    state.Touches.clear();
    for (const TrackedTouch& tracked : state.Tracked)
        if (!tracked.IsOnOverlay)
            state.Touches.push_back(tracked.Touch);

    const auto first = std::ranges::find_if(state.Tracked, &TrackedTouch::IsOnOverlay);
    // The first touch on the overlay takes the place of the mouse there, so this has to run after
    // ShareOutMouse, which would overwrite it. Further fingers on the overlay reach neither side's
    // touches.
    if (first != state.Tracked.end())
        state.OverlayPointer = {.Position = first->Touch.Position,
                                .WentDown = first->Touch.Phase == TouchPhase::Began,
                                .IsHeld = !first->IsOver(),
                                .WentUp = first->IsOver(),
                                .IsCancelled = first->Touch.Phase == TouchPhase::Cancelled};
}

void Post(FeedEvent event) { state.Waiting.push_back(event); }

} // namespace

namespace Input
{

const Mouse& GetMouse() { return state.GameMouse; }
const std::vector<Touch>& Touches() { return state.Touches; }
const std::vector<Move>& Moves() { return state.Moves; }
bool BackKeyReleased() { return state.BackKeyReleased; }
void SetOverlay(std::function<bool(Vector2)> covers) { state.OverlayCovers = std::move(covers); }

const Mouse& OverlayPointer() { return state.OverlayPointer; }

// This forgets the overlay and the mouse's presence too, so both have to be set again.
void Reset() { state = {}; }

void StartFrame()
{
    state.Mouse.IsPresent = state.IsMousePresent;
    state.Mouse.WentDown = state.Mouse.WentUp = state.Mouse.IsCancelled = false;
    state.Mouse.Wheel = 0;
    state.Moves.clear();
    // Finished touches have to go before new events are taken, because BeginTouch puts off a new
    // finger while one of them is left.
    std::erase_if(state.Tracked, std::mem_fn(&TrackedTouch::IsOver));
    for (TrackedTouch& tracked : state.Tracked)
        tracked.Touch.Phase = TouchPhase::Stationary;

    // exchange empties Waiting first, so that the loop walks the old list while events that were
    // put off gather in the new one.
    for (const FeedEvent& event : std::exchange(state.Waiting, {}))
        if (!(event.IsMouse() ? TakeMouse(event) : TakeTouch(event)))
            state.Waiting.push_back(event);

    ShareOutMouse();
    ShareOutTouches();
    state.BackKeyReleased = std::exchange(state.WasBackKeyReleased, false);
}

} // namespace Input

namespace InputFeed
{

void MousePresent(bool present) { state.IsMousePresent = present; }
void MouseMoved(Vector2 position) { Post({.Kind = FeedKind::MouseMove, .Position = position}); }
void MouseButton(bool down) { Post({.Kind = down ? FeedKind::MouseDown : FeedKind::MouseUp}); }
void MouseWheel(float notches) { Post({.Kind = FeedKind::MouseWheel, .Notches = notches}); }

void TouchBegan(std::int64_t finger, Vector2 position) { Post({FeedKind::TouchBegin, finger, position}); }
void TouchMoved(std::int64_t finger, Vector2 position) { Post({FeedKind::TouchMove, finger, position}); }
void TouchEnded(std::int64_t finger, Vector2 position) { Post({FeedKind::TouchEnd, finger, position}); }

void BackKey(bool down)
{
    // Key repeats report a state that is already known and end here.
    if (std::exchange(state.IsBackKeyDown, down) == down)
        return;
    // A press that closes the keyboard is marked as spent, and its release then clears the mark
    // instead of being reported to the game.
    if (ScreenKeyboard* keyboard = down ? ScreenKeyboard::Current() : nullptr) {
        keyboard->Finish(KeyboardStatus::Cancelled);
        state.IsBackKeySpent = true;
    } else if (!down && !std::exchange(state.IsBackKeySpent, false))
        state.WasBackKeyReleased = true;
}

void CancelAll()
{
    Post({.Kind = FeedKind::MouseCancel});
    // The fingers are gathered first, because Post adds to Waiting and would invalidate a loop
    // over it. Those whose beginning is still waiting count too; their cancel queues up behind it.
    // A surplus cancel for the same finger is ignored by TakeTouch.
    std::vector<std::int64_t> fingers;
    for (const TrackedTouch& tracked : state.Tracked)
        fingers.push_back(tracked.Finger);
    for (const FeedEvent& event : state.Waiting)
        if (event.Kind == FeedKind::TouchBegin)
            fingers.push_back(event.Finger);
    for (const std::int64_t finger : fingers)
        Post({FeedKind::TouchCancel, finger});
}

} // namespace InputFeed

} // namespace Engine
