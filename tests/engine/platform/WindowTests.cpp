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
#include <gtest/gtest.h>

using namespace Engine;

namespace
{

std::array<int, 4> TopRightPixelAfterClear(float green)
{
    glClearColor(0, green, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    std::array<GLubyte, 4> pixel{};
    glReadPixels(Screen::Width() - 1, Screen::Height() - 1, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, pixel.data());
    return {pixel[0], pixel[1], pixel[2], pixel[3]};
}

} // namespace

class WindowTests : public testing::Test
{
protected:
    static constexpr const char* Icon = "sprites/Icon.png";

    void SetUp() override
    {
        Platform::Reset();
        SDL_SetHint("SDL_VIDEODRIVER", "offscreen");
    }
    void TearDown() override { Platform::Reset(); }
};

TEST_F(WindowTests, OffscreenContextsFollowEachOther)
{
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

    const auto send = [](Uint32 type, auto fill) {
        SDL_Event event{};
        event.type = type;
        fill(event);
        SDL_PushEvent(&event);
    };
    const auto sendKey = [&](Uint32 type, SDL_Keycode key) {
        send(type, [key](SDL_Event& event) { event.key.keysym.sym = key; });
    };
    ScreenKeyboard keyboard("a");
    window->PollEvents();
    send(SDL_MOUSEBUTTONDOWN, [](SDL_Event& event) {
        event.button.button = SDL_BUTTON_LEFT;
        event.button.x = 10;
        event.button.y = 20;
    });
    send(SDL_FINGERDOWN, [](SDL_Event& event) {
        event.tfinger.fingerId = 99;
        event.tfinger.x = 0.5f;
        event.tfinger.y = 0.25f;
    });
    sendKey(SDL_KEYDOWN, SDLK_BACKSPACE);
    send(SDL_TEXTINPUT, [](SDL_Event& event) { SDL_strlcpy(event.text.text, "ж", sizeof event.text.text); });
    sendKey(SDL_KEYDOWN, SDLK_RETURN);
    sendKey(SDL_KEYDOWN, SDLK_ESCAPE);
    sendKey(SDL_KEYUP, SDLK_ESCAPE);
    send(SDL_QUIT, [](SDL_Event&) {});
    window->PollEvents();
    Platform::StartFrame();

    EXPECT_TRUE(Input::GetMouse().IsPresent);
    EXPECT_TRUE(Input::GetMouse().WentDown);
    EXPECT_EQ(Input::GetMouse().Position, Vector2(10, 380));
    ASSERT_EQ(Input::Touches().size(), 1u);
    EXPECT_EQ(Input::Touches()[0].Position, Vector2(100, 300));
    EXPECT_EQ(keyboard.Text(), "ж");
    EXPECT_EQ(keyboard.Status(), KeyboardStatus::Done);
    EXPECT_TRUE(Input::BackKeyReleased());
    EXPECT_EQ(Application::ExitCode(), 0);
    window->Present();
}

TEST_F(WindowTests, FitsTheDesktopAndEndsWithItsTerminal)
{
    const std::unique_ptr<GameWindow> window = GameWindow::Open("Test", Icon);
    ASSERT_NE(window, nullptr);
    SDL_Rect desktop{};
    ASSERT_EQ(SDL_GetDisplayUsableBounds(0, &desktop), 0);
    const int free = desktop.h - Screen::Height();
    EXPECT_GE(free, desktop.h / 20);
    EXPECT_LE(free, desktop.h / 5);
    EXPECT_EQ(Screen::Width(), Screen::Height() * 9 / 16);

    window->PollEvents();
    EXPECT_FALSE(Application::ExitCode());
    std::raise(SIGHUP);
    window->PollEvents();
    EXPECT_EQ(Application::ExitCode(), 0);
}
