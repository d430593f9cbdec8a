#pragma once

#include "engine/objects/Vectors.h"

#include <concepts>
#include <vector>

namespace Engine
{

// The one finger that counts: the mouse where there is one, else the first touch. Tells the components of the object
// that it presses.
class Pointer
{
public:
    // Where it presses, or did last: pixels from the bottom-left.
    static Vector2 Position();
    // The same in the views' units. Whatever measures a way or a speed of the finger takes this: pixels differ from
    // screen to screen.
    static Vector2 Place();
    // Calls for places, in pixels, along its way since the last frame, no further apart than so many units, and nearer
    // only where it bends; Position is the last. In the frame of the press that is the only one. A cancelled press has
    // no further way.
    template<std::invocable<Vector2> Call>
    static void AlongWay(float step, Call call)
    {
        for (const Vector2& place : Way(step))
            call(place);
    }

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

private:
    static std::vector<Vector2> Way(float step);
};

} // namespace Engine
