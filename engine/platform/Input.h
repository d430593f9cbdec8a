#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>
#include <functional>
#include <optional>
#include <vector>

namespace Engine
{

enum class TouchPhase : std::uint8_t
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled
};

struct Touch
{
    int Id = 0; // the smallest that was free
    Vector2 Position{0, 0};
    TouchPhase Phase = TouchPhase::Began;
};

struct Move
{
    std::optional<int> Finger; // a touch's id, or none for the mouse
    Vector2 Position{0, 0};
};

struct Mouse
{
    bool IsPresent = false;
    Vector2 Position{0, 0};
    float Wheel = 0; // notches in this frame, away from the user
    bool WentDown = false;
    bool IsHeld = false; // from the frame it went down to the last one before it went up
    bool WentUp = false;
    bool IsCancelled = false; // it went up because the player went elsewhere
};

// What the player's hands do in this frame. Pixels count from the bottom-left. A press and its release never fall into
// one frame, however short the tap.
namespace Input
{

const Mouse& GetMouse();

// In the order in which they began. An ended touch stays for one frame.
const std::vector<Touch>& Touches();

// Every place at which a finger or the mouse was seen in this frame, in order. Between two frames there may be many.
const std::vector<Move>& Moves();

// The phone's back key, or Escape, was released.
bool BackKeyReleased();

// For a tool that lies over the game. A press that begins where it `covers` the screen is the tool's until it ends, and
// shows neither in the mouse nor among the touches. An empty function takes the tool away.
void SetOverlay(std::function<bool(Vector2)> covers);
// That press, of the mouse or of the first such finger, and the wheel while the mouse is over the tool.
const Mouse& OverlayPointer();

void Reset();
void StartFrame();

} // namespace Input

// Where a window or a script says what the hands did. It shows from the next frame on.
namespace InputFeed
{

void MousePresent(bool present);
void MouseMoved(Vector2 position);
void MouseButton(bool down);
void MouseWheel(float notches);

// `finger` is any number that tells the fingers apart while they are down.
void TouchBegan(std::int64_t finger, Vector2 position);
void TouchMoved(std::int64_t finger, Vector2 position);
void TouchEnded(std::int64_t finger, Vector2 position);

void BackKey(bool down);

// Cancels all touches and lets go of the mouse button: the player went elsewhere.
void CancelAll();

} // namespace InputFeed

} // namespace Engine
