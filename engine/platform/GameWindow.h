#pragma once

#include "engine/graphics/Picture.h"
#include "engine/platform/GraphicsContext.h"

#include <optional>
#include <string>

namespace Engine
{

// The game's window, or the phone's whole screen. It shows at most 60 frames a second, on faster screens too.
// The Screen is the picture in it.
class GameWindow : public GraphicsContext
{
public:
    // Without a size it is 9:16, and as tall as the desktop has room for. The icon is a picture of the assets. Nothing,
    // with the reason in the log, where no window can be opened.
    static std::unique_ptr<GameWindow> Open(const std::string& title, const std::string& icon,
                                            std::optional<PictureSize> size = {});

    // The game is made for screens held upright. So the picture is as high as the window, but never wider than three
    // quarters of that; in a wider window it stands in the middle, between two bands.
    static PictureSize PictureIn(PictureSize window);
    // In pixels; 0 where the picture fills the window.
    virtual int BandWidth() const = 0;

    // Passes on what happened since the last call: the player's hands, size, focus, pause, closing. Call it before each
    // frame. While the game is paused, it returns only when the pause ends.
    virtual void PollEvents() = 0;

    // Whether edges are to be smoothed on the way into the window. One that is drawn by a graphics card smooths them
    // itself. For a processor that is half of the work: it stops for good once a second's frames came late.
    virtual bool WantsSmoothing() const = 0;
};

} // namespace Engine
