#pragma once

#include "engine/platform/GraphicsContext.h"

#include <memory>
#include <string>

namespace Engine
{

// The game's window. It reports its size, the player's hands, focus, pause and closing to the rest of the platform.
class Window : public GraphicsContext
{
public:
    // Nothing, with the reason in the log, where no window can be opened.
    static std::unique_ptr<Window> Open(const std::string& title, int width, int height);

    // Takes in what happened since the last call. Call it before each frame.
    virtual void PollEvents() = 0;
};

} // namespace Engine
