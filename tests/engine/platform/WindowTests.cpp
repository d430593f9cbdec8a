/*
 * Checks the window on SDL's offscreen driver: its contexts, its input, the shape of its picture
 * and the ways in which it ends. Events are pushed into SDL's queue, taken out by PollEvents and
 * read through Input after Platform::StartFrame. Positions are turned from SDL's top left origin
 * to one at the bottom left of the picture, which is centred between two bands when the window is
 * too wide. Drawing is checked by reading single pixels back from OpenGL, so a context must be
 * open by then.
 */
#include "engine/graphics/Graphics.h"
#include "engine/platform/Application.h"
#include "engine/platform/GameWindow.h"
#include "engine/platform/Input.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"
#include "engine/platform/ScreenKeyboard.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <array>
#include <csignal>
#include <functional>
#include <gtest/gtest.h>

using namespace Engine;

namespace
{

// Counts from the bottom left, as OpenGL does. The bytes are widened to int so that they compare
// with plain number arrays and print as numbers in a failure.
std::array<int, 4> PixelAt(int x, int y)
{
    std::array<GLubyte, 4> pixel{};
    glReadPixels(x, y, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, pixel.data());
    return {pixel[0], pixel[1], pixel[2], pixel[3]};
}

// Reads the far corner because it lies inside the surface only if that is as large as Screen says.
std::array<int, 4> TopRightPixelAfterClear(float green)
{
    glClearColor(0, green, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    return PixelAt(Screen::Width() - 1, Screen::Height() - 1);
}

// The event starts zeroed, so whatever fill leaves alone is 0, such as a y at the top edge. The
// fill runs before Send returns, so it may capture locals by reference.
void Send(Uint32 type, const std::function<void(SDL_Event&)>& fill)
{
    SDL_Event event{};
    event.type = type;
    fill(event);
    SDL_PushEvent(&event);
}

} // namespace

class WindowTests : public testing::Test
{
protected:
    static constexpr const char* Icon = "sprites/Icon.png";

    void SetUp() override
    {
        Platform::Reset();
        // SDL picks its driver when video starts, so the hint has to be there before a window or
        // context is opened.
        SDL_SetHint("SDL_VIDEODRIVER", "offscreen");
    }
    void TearDown() override { Platform::Reset(); }
};

TEST_F(WindowTests, OffscreenContextsFollowEachOther)
{
    // Each context is destroyed at the end of its round, before the next one opens with another
    // size.
    for (const int size : {64, 100}) {
        Screen::SetSize(size, size * 2);
        const auto context = OpenOffscreenContext();
        ASSERT_NE(context, nullptr);
        EXPECT_EQ(TopRightPixelAfterClear(1), (std::array{0, 255, 0, 255}));
    }
}

TEST_F(WindowTests, EventsBecomeInputFromTheBottomLeft)
{
    const std::unique_ptr<GameWindow> window = GameWindow::Open("Test", Icon, PictureSize{200, 400});
    ASSERT_NE(window, nullptr);
    EXPECT_EQ(TopRightPixelAfterClear(1), (std::array{0, 255, 0, 255}));
    EXPECT_EQ(Screen::Height(), 400);

    const auto sendKey = [&](Uint32 type, SDL_Keycode key) {
        Send(type, [key](SDL_Event& event) { event.key.keysym.sym = key; });
    };
    ScreenKeyboard keyboard("a");
    // Takes out what opening the window may have queued, so that the next poll deals with the
    // events below.
    window->PollEvents();
    Send(SDL_MOUSEBUTTONDOWN, [](SDL_Event& event) {
        event.button.button = SDL_BUTTON_LEFT;
        event.button.x = 10;
        event.button.y = 20;
    });
    Send(SDL_FINGERDOWN, [](SDL_Event& event) {
        event.tfinger.fingerId = 99;
        event.tfinger.x = 0.5f;
        event.tfinger.y = 0.25f;
    });
    // The order matters: backspace removes the "a" that the keyboard began with, the text event
    // puts "ж" in its place, and return finishes the entry.
    sendKey(SDL_KEYDOWN, SDLK_BACKSPACE);
    Send(SDL_TEXTINPUT, [](SDL_Event& event) { SDL_strlcpy(event.text.text, "ж", sizeof event.text.text); });
    sendKey(SDL_KEYDOWN, SDLK_RETURN);
    sendKey(SDL_KEYDOWN, SDLK_ESCAPE);
    sendKey(SDL_KEYUP, SDLK_ESCAPE);
    Send(SDL_QUIT, [](SDL_Event&) {});
    window->PollEvents();
    Platform::StartFrame();

    EXPECT_TRUE(Input::GetMouse().IsPresent);
    EXPECT_TRUE(Input::GetMouse().WentDown);
    // The y is turned over: 400 - 20 = 380.
    EXPECT_EQ(Input::GetMouse().Position, Vector2(10, 380));
    ASSERT_EQ(Input::Touches().size(), 1u);
    // Fingers come as fractions of the window: 0.5 * 200 = 100 across, and 400 - 0.25 * 400 = 300
    // up.
    EXPECT_EQ(Input::Touches()[0].Position, Vector2(100, 300));
    EXPECT_EQ(keyboard.Text(), "ж");
    EXPECT_EQ(keyboard.Status(), KeyboardStatus::Done);
    EXPECT_TRUE(Input::BackKeyReleased());
    // The quit event asks for an end with code 0 and leaves the window usable.
    EXPECT_EQ(Application::ExitCode(), 0);
    window->Present();
}

TEST_F(WindowTests, ThePictureIsNeverWiderThanThreeQuartersOfItsHeight)
{
    // Wide windows are cut to three quarters of their height, as 1080 * 3 / 4 = 810. At 768 by
    // 1024 the ratio is exactly met, and narrower windows keep their full width.
    const std::array<int, 3> cases[] = {{1920, 1080, 810}, {1000, 1000, 750}, {768, 1024, 768}, {540, 960, 540}};
    for (const auto& [width, height, shown] : cases) {
        const PictureSize picture = GameWindow::PictureIn({width, height});
        EXPECT_EQ(picture.Width, shown) << width;
        EXPECT_EQ(picture.Height, height);
    }
}

TEST_F(WindowTests, BandsBesideThePictureTakeNoPressButADragMayGoOnThere)
{
    const std::unique_ptr<GameWindow> window = GameWindow::Open("Test", Icon, PictureSize{800, 400});
    ASSERT_NE(window, nullptr);
    // Handles one event in a frame of its own, since WentDown and WentUp tell about a single
    // frame.
    const auto turnMouse = [&](Uint32 type, int x) {
        Send(type, [&](SDL_Event& event) {
            if (type == SDL_MOUSEMOTION) {
                event.motion.x = x;
            } else {
                event.button.button = SDL_BUTTON_LEFT;
                event.button.x = x;
            }
        });
        window->PollEvents();
        Platform::StartFrame();
    };
    const auto touch = [&](int finger, float x) {
        Send(SDL_FINGERDOWN, [&](SDL_Event& event) {
            event.tfinger.fingerId = finger;
            event.tfinger.x = x;
        });
        window->PollEvents();
        Platform::StartFrame();
    };
    // The picture is 400 * 3 / 4 = 300 wide, which leaves bands of (800 - 300) / 2 = 250. So 100
    // lies in the left band and 700 in the right one.
    for (const int x : {100, 700}) {
        turnMouse(SDL_MOUSEBUTTONDOWN, x);
        EXPECT_FALSE(Input::GetMouse().IsHeld);
        // A press that began in a band stays ignored when it is dragged into the picture, and so
        // does its release there.
        turnMouse(SDL_MOUSEMOTION, 400);
        EXPECT_FALSE(Input::GetMouse().IsHeld);
        turnMouse(SDL_MOUSEBUTTONUP, 400);
        EXPECT_FALSE(Input::GetMouse().WentUp);
        // The x doubles as the finger's id, so the two rounds use different fingers.
        touch(x, static_cast<float>(x) / 800);
        EXPECT_TRUE(Input::Touches().empty());
    }
    touch(1, 0.5f);
    ASSERT_EQ(Input::Touches().size(), 1u);
    // The middle of the window is at 400, less the band of 250. The y of 0 is the top edge and
    // becomes 400.
    EXPECT_EQ(Input::Touches()[0].Position, Vector2(150, 400));

    turnMouse(SDL_MOUSEBUTTONDOWN, 260);
    EXPECT_TRUE(Input::GetMouse().WentDown);
    EXPECT_EQ(Input::GetMouse().Position.x, 10);
    turnMouse(SDL_MOUSEMOTION, 700);
    EXPECT_TRUE(Input::GetMouse().IsHeld);
    // A drag that began in the picture is followed beyond it: 700 - 250 = 450, although the
    // picture ends at 300.
    EXPECT_EQ(Input::GetMouse().Position.x, 450);
    turnMouse(SDL_MOUSEBUTTONUP, 100);
    EXPECT_TRUE(Input::GetMouse().WentUp);

    // A new shape ends the drag. From then on the new bands count.
    turnMouse(SDL_MOUSEBUTTONDOWN, 260);
    // At 400 by 400 the picture is still 300 wide, so each band shrinks to 50. The button is still
    // held from the press at 260.
    SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), 400, 400);
    turnMouse(SDL_MOUSEMOTION, 260);
    EXPECT_TRUE(Input::GetMouse().IsCancelled);
    EXPECT_EQ(window->BandWidth(), 50);
    turnMouse(SDL_MOUSEBUTTONDOWN, 60);
    EXPECT_TRUE(Input::GetMouse().WentDown);
    // The new band counts now: 60 - 50 = 10.
    EXPECT_NEAR(Input::GetMouse().Position.x, 10, 0.01);
}

TEST_F(WindowTests, EachFrameFillsTheBands)
{
    const std::unique_ptr<GameWindow> window = GameWindow::Open("Test", Icon, PictureSize{800, 400});
    ASSERT_NE(window, nullptr);
    Graphics graphics;
    graphics.SetBands(window->BandWidth(), {0, 1, 0});
    constexpr std::array Band{0, 255, 0, 255};
    for (const bool isSmooth : {false, true}) {
        SCOPED_TRACE(isSmooth);
        // Clears to black, so that no green from the round before can pass for a band.
        TopRightPixelAfterClear(0);
        graphics.SetSmooth(isSmooth);
        graphics.Draw();
        // Pixels are to be read from the window itself, whichever framebuffer drawing has left
        // bound.
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
        // Looks at both sides of each edge: the bands are 0 to 249 and 550 to 799, with the
        // picture between them.
        for (const auto& [x, isBand] :
             {std::pair(0, true), {249, true}, {250, false}, {549, false}, {550, true}, {799, true}})
            EXPECT_EQ(PixelAt(x, 399) == Band, isBand) << x;
    }
}

TEST_F(WindowTests, FitsTheDesktopAndEndsWithItsTerminal)
{
    const std::unique_ptr<GameWindow> window = GameWindow::Open("Test", Icon);
    ASSERT_NE(window, nullptr);
    SDL_Rect desktop{};
    ASSERT_EQ(SDL_GetDisplayUsableBounds(0, &desktop), 0);
    // With no size given, the window leaves between a twentieth and a fifth of the usable height
    // free. On a height of 1000 it would be 800 to 950 high.
    const int free = desktop.h - Screen::Height();
    EXPECT_GE(free, desktop.h / 20);
    EXPECT_LE(free, desktop.h / 5);
    EXPECT_EQ(Screen::Width(), Screen::Height() * 9 / 16);

    window->PollEvents();
    EXPECT_FALSE(Application::ExitCode());
    // Unhandled, this signal would end the test program. The window turns it into an exit code of
    // 0, which is looked at after the next poll.
    std::raise(SIGHUP);
    window->PollEvents();
    EXPECT_EQ(Application::ExitCode(), 0);
}
