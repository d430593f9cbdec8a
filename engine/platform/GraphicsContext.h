#pragma once

#include <memory>

namespace Engine
{

// A current OpenGL ES 3.0 context. Its framebuffer 0 has depth and stencil. It is as large as the Screen says; in a
// wide window there are bands besides.
class GraphicsContext
{
public:
    virtual ~GraphicsContext() = default;

    // Shows what was drawn.
    virtual void Present() = 0;
};

// Whether the current context has no graphics card behind it, but draws with the processor.
bool DrawsInSoftware();

// Draws without a display or a window. Nothing, with the reason in the log, where there is no OpenGL ES.
// The framebuffer keeps the size that the Screen has now.
std::unique_ptr<GraphicsContext> OpenOffscreenContext();

} // namespace Engine
