#pragma once

#include "engine/graphics/Canvas.h"
#include "engine/graphics/DrawList.h"
#include "engine/graphics/Painter.h"

#include <memory>

namespace Engine
{

// Draws what the cameras see. Lives as long as the platform's drawing context.
class Graphics
{
public:
    // The classes of this room that data files may name, and models as templates.
    static void Register();

    Graphics();
    ~Graphics();

    // The present moment, into the context's own framebuffer, which is as large as the screen.
    void Draw();
    // The same as a picture.
    Picture Shoot();

    // Of the last picture.
    const PaintStatistics& Statistics() const { return _statistics; }

private:
    void Paint();

    Painter _painter;
    DrawList _list;
    std::vector<View> _views;
    std::unique_ptr<Canvas> _canvas;
    PaintStatistics _statistics;
};

} // namespace Engine
