#pragma once

#include "engine/objects/Vectors.h"

#include <concepts>
#include <glm/common.hpp>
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
    // Calls for places, in pixels, along its way since the last frame, no further apart than so many units; Position
    // is the last. In the frame of the press that is the only one. A cancelled press has no further way.
    template<std::invocable<Vector2> Call>
    static void AlongWay(float step, Call call)
    {
        for (Vector2 from = LastPosition(); const Vector2& to : Seen()) {
            const int count = StepsBetween(from, to, step);
            // Nearer places are passed over: a mouse may report sixteen a frame, however slowly it moves.
            if (count == 1 && &to != &Seen().back())
                continue;
            for (int i = 1; i <= count; ++i)
                call(glm::mix(from, to, static_cast<float>(i) / static_cast<float>(count)));
            from = to;
        }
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
    static Vector2 LastPosition();
    // Where it was seen since the last frame; Position is the last.
    static const std::vector<Vector2>& Seen();
    static int StepsBetween(const Vector2& from, const Vector2& to, float step);
};

} // namespace Engine
