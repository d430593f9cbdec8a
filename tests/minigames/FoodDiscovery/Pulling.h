#pragma once

#include "engine/platform/Screen.h"
#include "minigames/FoodDiscovery/Handle.h"
#include "tests/minigames/Finger.h"

namespace Tarmora::FoodDiscovery
{

// The ways that open a handle fully from its middle, in the views' units: to the right and down.
inline constexpr Engine::Vector2 RingPull{5.4f, 0};
inline constexpr Engine::Vector2 PeelPull{8.6f, 0};
inline constexpr Engine::Vector2 LidPull{0, -6.5f};

// Waits for the handle's turn, takes it and pulls. The finger stays down.
inline void Pull(Test::Finger& thumb, Handle& handle, Engine::Vector2 way)
{
    thumb.WaitUntil([&] { return handle.IsReady(); });
    thumb.Wait(25);
    thumb.Press(handle);
    thumb.MoveTo(Test::Aim::Pixel(thumb.Position() + way * Engine::Screen::PixelsInUnit()), 350);
    thumb.Wait(8);
}

} // namespace Tarmora::FoodDiscovery
