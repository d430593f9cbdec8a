#pragma once

#include <memory>

namespace Engine
{

// A current OpenGL ES 3.0 context with a surface to draw on, as large as the Screen says.
class GraphicsContext
{
public:
    virtual ~GraphicsContext() = default;

    // Shows what was drawn.
    virtual void Present() = 0;
};

// Draws without a display or a window. Nothing, with the reason in the log, where there is no OpenGL ES.
std::unique_ptr<GraphicsContext> OpenOffscreenContext(int width, int height);

} // namespace Engine
