#pragma once

#include "engine/graphics/GpuObject.h"
#include "engine/graphics/Picture.h"

namespace Engine
{

// Somewhere to paint without a window, with smooth edges.
class Canvas
{
public:
    Canvas(int width, int height) : _width(width), _height(height) {}

    int Width() const { return _width; }
    int Height() const { return _height; }
    // From now on everything is drawn here.
    void Bind();
    Picture Read();
    // Puts it into the context's own framebuffer, so many pixels from the left edge.
    void Show(int left);

private:
    void Create();
    void Smooth();
    void CopyTo(std::uint32_t framebuffer, int left = 0);

    int _width, _height;
    GpuObject _framebuffer, _color, _depth;
    GpuObject _smoothFramebuffer, _smoothColor;
};

} // namespace Engine
