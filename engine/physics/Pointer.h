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

    // Once a frame, before the frame steps.
    static void Step();
    // Forgets the press.
    static void Reset();
};

} // namespace Engine
