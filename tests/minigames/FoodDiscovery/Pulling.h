#pragma once

#include "engine/platform/Screen.h"
#include "minigames/FoodDiscovery/Handle.h"
#include "tests/minigames/Finger.h"

namespace Tarmora::FoodDiscovery
{

// The ways that open a handle fully, in shares of the screen: to the right and down.
inline constexpr Engine::Vector2 RingPull{0.25f, 0};
inline constexpr Engine::Vector2 PeelPull{1.0f / 3, 0};
inline constexpr Engine::Vector2 LidPull{0, -0.2f};

// Waits for the handle's turn, takes it and pulls. The finger stays down.
inline void Pull(Test::Finger& thumb, Handle& handle, Engine::Vector2 shares)
{
    thumb.WaitUntil([&] { return handle.IsReady(); });
    thumb.Wait(25);
    thumb.Press(handle);
    const Engine::Vector2 screen(Engine::Screen::Width(), Engine::Screen::Height());
    thumb.MoveTo(Test::Aim::Pixel(thumb.Position() + shares * screen), 350);
    thumb.Wait(8);
}

} // namespace Tarmora::FoodDiscovery
