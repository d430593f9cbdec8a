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

    // The present moment, into the context's own framebuffer, which is as large as the screen and the bands.
    void Draw();
    // What Draw() fills on either side of the picture.
    void SetBands(int width, const Color& color);
    // Draw() smooths edges also where the context's framebuffer doesn't.
    void SetSmooth(bool isSmooth) { _isSmooth = isSmooth; }
    // The same as a picture, always smooth.
    Picture Shoot();

    // Of the last picture.
    const PaintStatistics& Statistics() const { return _statistics; }

private:
    void Paint();
    Canvas& TheCanvas();

    Painter _painter;
    DrawList _list;
    std::vector<View> _views;
    std::unique_ptr<Canvas> _canvas;
    PaintStatistics _statistics;
    int _bandWidth = 0;
    Color _bandColor;
    bool _isSmooth = false;
};

} // namespace Engine
