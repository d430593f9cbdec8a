#pragma once

#include <memory>

namespace Engine
{

// A current OpenGL ES 3.0 context. Its framebuffer 0 is as large as the Screen says and has depth and stencil.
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
