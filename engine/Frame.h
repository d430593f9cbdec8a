#pragma once

#include "engine/tasks/Event.h"

namespace Engine
{

class Graphics;

// The loop's one turn. Everything that happens by itself happens in here, in an order that the game relies on.
class Frame
{
public:
    // Before the frame steps of all components.
    static inline Event<> BeforeSteps;
    // When everything has moved, also in frames that nobody draws.
    static inline Event<> BeforeDrawing;

    // Draws what it comes to, if there is something to draw with.
    static void Run(Graphics* graphics = nullptr);
};

} // namespace Engine
