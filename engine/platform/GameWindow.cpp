/*
 * Opens the SDL window with its OpenGL ES context, paces the frames and turns SDL events into
 * calls to Application, InputFeed and ScreenKeyboard. Open builds a SystemWindow, whose Create has
 * to succeed before the other methods have a window to work with. ReadSize keeps `_size` and the
 * Screen in step with the window, and ToPixels uses both to move positions from the window into
 * the picture. Present also counts late frames, and WantsSmoothing answers from that count.
 */
#include "engine/platform/GameWindow.h"

#include "engine/platform/Application.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Input.h"
#include "engine/platform/Log.h"
#include "engine/platform/Screen.h"
#include "engine/platform/ScreenKeyboard.h"

#include <SDL.h>
#include <algorithm>
#include <chrono>
#include <csignal>
#include <thread>
#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace Engine
{

namespace
{

#if defined(__ANDROID__) || defined(__IPHONEOS__)
constexpr bool IsPhone = true;
#else
constexpr bool IsPhone = false;
#endif

// In the middle of what the panels leave free. A tenth of its height is for the title bar and some air.
SDL_Rect PlaceOn(const SDL_Rect& desktop, std::optional<PictureSize> size)
{
    // The second limit keeps a 9:16 window from being wider than a narrow desktop. On 1920x1080
    // the height is min(1080, 3413) * 9 / 10 = 972 and the width 546, so the window is placed at
    // 687, 54.
    const int tallest = std::min(desktop.h, desktop.w * 16 / 9) * 9 / 10;
    const auto [width, height] = size.value_or(PictureSize{tallest * 9 / 16, tallest});
    // A size larger than the desktop starts at the desktop's upper left corner instead of outside
    // it.
    return {desktop.x + std::max(desktop.w - width, 0) / 2, desktop.y + std::max(desktop.h - height, 0) / 2, width,
            height};
}

// A terminal that is closed ends the game as any other wish to end it does, unless the game was started to outlive it.
void EndWithTheTerminal()
{
    // signal returns the handler that was there before. If that was SIG_IGN, as under nohup, it is
    // put back. Otherwise the hangup is passed on as SIGTERM, which SDL by default reports as
    // SDL_QUIT.
    if (std::signal(SIGHUP, [](int) { std::raise(SIGTERM); }) == SIG_IGN)
        std::signal(SIGHUP, SIG_IGN);
}

class SystemWindow final : public GameWindow
{
public:
    ~SystemWindow() override
    {
        // The context goes before its window, and the video system that both depend on goes last.
        if (_context != nullptr)
            SDL_GL_DeleteContext(_context);
        if (_window != nullptr)
            SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    bool Create(const std::string& title, std::optional<PictureSize> size)
    {
        // A phone has touches and no mouse. On a desktop the mouse counts, and a touch screen moves it.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, IsPhone ? "0" : "1");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_ORIENTATIONS, "Portrait PortraitUpsideDown");
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
            return false;
        // Where there is no screen, it would draw for nobody, unless asked to.
        if (SDL_GetHint("SDL_VIDEODRIVER") == nullptr && SDL_strcmp(SDL_GetCurrentVideoDriver(), "offscreen") == 0) {
            SDL_SetError("there is no screen");
            return false;
        }
        EndWithTheTerminal();
        // These numbers stay in place if SDL can't tell the usable bounds; they lead to a window
        // of 486x864.
        SDL_Rect desktop{0, 0, 540, 960};
        SDL_GetDisplayUsableBounds(0, &desktop);
        const SDL_Rect place = PlaceOn(desktop, size);

        // The attributes have to be set before the window is created, because its pixel format is
        // chosen by them.
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
        SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
        // Smooth edges where there are any.
        for (const int samples : {4, 0}) {
            SDL_GL_SetAttribute(SDL_GL_MULTISAMPLEBUFFERS, samples > 0);
            SDL_GL_SetAttribute(SDL_GL_MULTISAMPLESAMPLES, samples);
            // The sample count is fixed with the window, so the second round needs a new one. It
            // is reached if four samples gave no context, or gave one that draws in software,
            // where smoothing by samples would load the processor.
            SDL_DestroyWindow(_window);
            _window = SDL_CreateWindow(title.c_str(), place.x, place.y, place.w, place.h,
                                       SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
            _context = _window != nullptr ? SDL_GL_CreateContext(_window) : nullptr;
            // Asks the context that was just created, which SDL has made current.
            _isSoftware = _context != nullptr && DrawsInSoftware();
            if (_context != nullptr && !(_isSoftware && samples > 0))
                break;
            SDL_GL_DeleteContext(_context);
            _context = nullptr;
        }
        if (_context == nullptr)
            return false;
        if (_isSoftware)
            KeepFreedMemory();

        SDL_DisplayMode display{};
        SDL_GetWindowDisplayMode(_window, &display);
        // On a screen faster than 61 Hz the swap doesn't wait for the screen, and the sleep in
        // Present alone sets the pace. An unknown rate is 0 and so waits for the screen.
        SDL_GL_SetSwapInterval(display.refresh_rate > 61 ? 0 : 1);
        InputFeed::MousePresent(!IsPhone);
        // Gives the Screen its size before the first frame, without waiting for a size event.
        ReadSize();
        return true;
    }

    void SetIcon(const Picture& icon)
    {
        SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, icon.Width, icon.Height, 32, SDL_PIXELFORMAT_RGBA32);
        if (surface == nullptr)
            return;
        // The surface starts with its top row and the picture with its bottom row, so rows are
        // copied in reverse: with a height of 64, surface row 0 comes from picture row 63. The
        // pitch is in bytes and may be more than a row of pixels needs.
        for (int y = 0; y < icon.Height; ++y)
            std::copy_n(icon.Pixels.data() + static_cast<std::ptrdiff_t>(icon.Height - 1 - y) * icon.Width, icon.Width,
                        reinterpret_cast<Color32*>(static_cast<char*>(surface->pixels) +
                                                   static_cast<std::ptrdiff_t>(y) * surface->pitch));
        SDL_SetWindowIcon(_window, surface);
        SDL_FreeSurface(surface);
    }

    void Present() override
    {
        SDL_GL_SwapWindow(_window);
        // A very late frame counts for several, but a hitch or two for nothing.
        const std::chrono::duration<double> lateness = SteadyClock::now() - _nextFrame;
        const bool isLate = lateness > std::chrono::milliseconds(2);
        // On-time frames take one off, so a late frame now and then is forgotten. Being three and
        // a half steps late adds 3, and ten steps late adds 5; the cap keeps a long pause from
        // using up the whole allowance at once. Having reached MostLateFrames, the count no longer
        // changes, and smoothing stays off.
        if (_lateFrames < MostLateFrames)
            _lateFrames = isLate ? _lateFrames + std::clamp(static_cast<int>(lateness.count() / Clock::Step), 1, 5)
                                 : std::max(_lateFrames - 1, 0);
        std::this_thread::sleep_until(_nextFrame);
        const auto step = std::chrono::duration_cast<SteadyClock::duration>(std::chrono::duration<double>(Clock::Step));
        // After a hitch the schedule starts again from now. Without the max, the missed frames
        // would be made up for in a burst without any sleep.
        _nextFrame = std::max(_nextFrame + step, SteadyClock::now());
    }

    // A window of 1600x900 has a picture 675 wide, which leaves bands of (1600 - 675) / 2 = 462
    // pixels.
    int BandWidth() const override { return (_size.Width - Screen::Width()) / 2; }

    bool WantsSmoothing() const override { return _isSoftware && _lateFrames < MostLateFrames; }

    void PollEvents() override
    {
        // Text input follows the keyboard that is open now; the comparison avoids starting or
        // stopping it again each frame.
        const bool wantsText = ScreenKeyboard::Current() != nullptr;
        if (wantsText != (SDL_IsTextInputActive() == SDL_TRUE))
            wantsText ? SDL_StartTextInput() : SDL_StopTextInput();

        SDL_Event event;
        while (SDL_PollEvent(&event) != 0)
            Take(event);
        // While hidden and paused, this sleeps until an event comes instead of spinning through
        // frames. The exit code is looked at before each wait, so a quit that was just taken
        // doesn't get stuck here. A pause in a visible window doesn't block.
        while (_isHidden && Application::IsPaused() && !Application::ExitCode() && SDL_WaitEvent(&event) != 0)
            Take(event);
    }

private:
    using SteadyClock = std::chrono::steady_clock;

    static constexpr int MostLateFrames = 30;

    // A driver that draws in software takes and frees some megabytes for every frame. To get them from the system each
    // time would take longer than the frame itself.
    static void KeepFreedMemory()
    {
#ifdef __GLIBC__
        // Up to 256 MiB of free memory stays at the top of the heap, and blocks below 32 MiB come
        // from the heap rather than from a mapping of their own, which would go back to the system
        // as soon as it is freed.
        mallopt(M_TRIM_THRESHOLD, 256 << 20);
        mallopt(M_MMAP_THRESHOLD, 32 << 20);
#endif
    }

    void ReadSize()
    {
        // The drawable size is in pixels, while SDL_GetWindowSize may count in larger units on a
        // dense display.
        SDL_GL_GetDrawableSize(_window, &_size.Width, &_size.Height);
        const auto [width, height] = PictureIn(_size);
        Screen::SetSize(width, height);
    }

    // Parts of the window, from its upper left corner, become pixels from the picture's bottom-left.
    Vector2 ToPixels(float x, float y) const
    {
        // In a window of 1600x900 with bands of 462, the place (0.5, 0.25) becomes 800 - 462 = 338
        // and 0.75 * 900 = 675. On the left band x is negative.
        return {x * static_cast<float>(_size.Width) - static_cast<float>(BandWidth()),
                (1 - y) * static_cast<float>(_size.Height)};
    }

    // A press that begins on a band is nobody's. One that began in the picture may go on there. The half pixel is for
    // presses on the picture's edge, which may come out a hair beside it.
    static bool IsOnBand(Vector2 pixels)
    {
        return pixels.x < -0.5f || pixels.x > static_cast<float>(Screen::Width()) + 0.5f;
    }

    Vector2 MousePixels(int x, int y) const
    {
        // Mouse events use the window's own units, so they are first divided by its size in the
        // same units. Starting from 1 avoids a division by zero if the size isn't filled in.
        int width = 1, height = 1;
        SDL_GetWindowSize(_window, &width, &height);
        return ToPixels(static_cast<float>(x) / static_cast<float>(width),
                        static_cast<float>(y) / static_cast<float>(height));
    }

    void SetHidden(bool hidden)
    {
        // Minimizing and going to the background may both be reported, so Application hears of
        // changes only. A repeated event doesn't set the pause again.
        if (hidden != _isHidden)
            Application::SetPaused(hidden);
        _isHidden = hidden;
    }

    void Take(const SDL_Event& event)
    {
        switch (event.type) {
        case SDL_QUIT:
            Application::Quit();
            break;
        case SDL_APP_DIDENTERBACKGROUND:
            SetHidden(true);
            break;
        case SDL_APP_WILLENTERFOREGROUND:
            SetHidden(false);
            break;
        case SDL_WINDOWEVENT:
            TakeWindowEvent(event.window.event);
            break;
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            TakeKey(event.key.keysym.sym, event.type == SDL_KEYDOWN);
            break;
        case SDL_TEXTINPUT:
            if (ScreenKeyboard* keyboard = ScreenKeyboard::Current())
                keyboard->Type(event.text.text);
            break;
        case SDL_MOUSEMOTION:
            InputFeed::MouseMoved(MousePixels(event.motion.x, event.motion.y));
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT) {
                const bool isDown = event.type == SDL_MOUSEBUTTONDOWN;
                const Vector2 place = MousePixels(event.button.x, event.button.y);
                // MouseButton carries no position, so the move has to come first for the press to
                // count at its own place.
                InputFeed::MouseMoved(place);
                // A release is passed on even over a band; otherwise a press that was dragged
                // there would stay held.
                if (!isDown || !IsOnBand(place))
                    InputFeed::MouseButton(isDown);
            }
            break;
        case SDL_MOUSEWHEEL:
            InputFeed::MouseWheel(event.wheel.preciseY);
            break;
        case SDL_FINGERDOWN:
            // The later motion and release of a finger that is dropped here do no harm, since
            // Input ignores fingers that it isn't tracking.
            if (const Vector2 place = ToPixels(event.tfinger.x, event.tfinger.y); !IsOnBand(place))
                InputFeed::TouchBegan(event.tfinger.fingerId, place);
            break;
        case SDL_FINGERMOTION:
            InputFeed::TouchMoved(event.tfinger.fingerId, ToPixels(event.tfinger.x, event.tfinger.y));
            break;
        case SDL_FINGERUP:
            InputFeed::TouchEnded(event.tfinger.fingerId, ToPixels(event.tfinger.x, event.tfinger.y));
            break;
        default:
            break;
        }
    }

    void TakeWindowEvent(Uint8 event)
    {
        switch (event) {
        case SDL_WINDOWEVENT_SIZE_CHANGED:
            ReadSize();
            // Where a finger was is another place now, and it hasn't moved there.
            InputFeed::CancelAll();
            break;
        case SDL_WINDOWEVENT_FOCUS_GAINED:
            Application::SetFocus(true);
            break;
        case SDL_WINDOWEVENT_FOCUS_LOST:
            Application::SetFocus(false);
            break;
        case SDL_WINDOWEVENT_MINIMIZED:
            SetHidden(true);
            break;
        case SDL_WINDOWEVENT_RESTORED:
            SetHidden(false);
            break;
        default:
            break;
        }
    }

    static void TakeKey(SDL_Keycode key, bool down)
    {
        // This comes first, as BackKey may finish the keyboard; the one asked for below is
        // whatever is current afterwards.
        if (key == SDLK_ESCAPE || key == SDLK_AC_BACK)
            InputFeed::BackKey(down);
        ScreenKeyboard* keyboard = ScreenKeyboard::Current();
        if (keyboard == nullptr || !down)
            return;
        // Repeated key events get here too, so holding the key down goes on deleting.
        if (key == SDLK_BACKSPACE)
            keyboard->DeleteBackwards();
        else if (key == SDLK_RETURN || key == SDLK_KP_ENTER)
            keyboard->Finish(KeyboardStatus::Done);
    }

    SDL_Window* _window = nullptr;
    SDL_GLContext _context = nullptr;
    PictureSize _size; // in pixels
    SteadyClock::time_point _nextFrame = SteadyClock::now();
    int _lateFrames = 0; // more than came in time, of late
    bool _isSoftware = false;
    bool _isHidden = false;
};

} // namespace

PictureSize GameWindow::PictureIn(PictureSize window)
{
    // 1600x900 gives min(1600, 675) = 675 and so has bands; 1080x2400 gives min(1080, 1800) = 1080
    // and fills the window.
    return {std::min(window.Width, window.Height * 3 / 4), window.Height};
}

std::unique_ptr<GameWindow> GameWindow::Open(const std::string& title, const std::string& icon,
                                             std::optional<PictureSize> size)
{
    auto window = std::make_unique<SystemWindow>();
    if (!window->Create(title, size)) {
        // The reason is read before the return destroys what was already created, since that may
        // change SDL's error text.
        Log::Error(std::string("No window with OpenGL ES 3.0: ") + SDL_GetError());
        return nullptr;
    }
    window->SetIcon(Picture::Load(icon));
    return window;
}

} // namespace Engine
