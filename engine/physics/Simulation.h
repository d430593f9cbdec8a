#pragma once

#include "engine/objects/Ref.h"

#include <span>

namespace Engine
{

class Collider;

// Moves the bodies that are not kinematic. They push each other, and everything else solid stands in their way.
class Simulation
{
public:
    static void Step(float seconds);

    struct Touch
    {
        Ref<Collider> One, Other;
    };
    // Who pushed whom in the last step.
    static std::span<const Touch> Touches();
};

} // namespace Engine
