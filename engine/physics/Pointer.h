#pragma once

#include "engine/objects/Vectors.h"

namespace Engine
{

// The one finger that counts: the mouse where there is one, else the first touch. Tells the components of the object
// that it presses.
class Pointer
{
public:
    // Where it presses, or did last: pixels from the bottom-left.
    static Vector2 Position();
    // In this frame. The same for mouse and finger, and already true for whoever hears of the press or the release.
    static bool WentDown();
    // From the frame in which it went down to the last one before it went up.
    static bool IsHeld();
    // In this frame; also when the touch was cancelled.
    static bool WentUp();

    // Once a frame, before the frame steps.
    static void Step();
    // Forgets the press.
    static void Reset();
};

} // namespace Engine
