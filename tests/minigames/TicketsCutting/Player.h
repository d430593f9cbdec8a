#pragma once

#include "minigames/TicketsCutting/Blade.h"
#include "tests/minigames/Player.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::TicketsCutting
{

// Taps whenever a line is under the blade.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

    // Whether the blade is just over that z of its stack, or about to be.
    static bool IsBladeAt(float z)
    {
        const Engine::Ref<Blade> blade = Find<Blade>();
        return std::abs(blade->CurrentPack->Object().ToLocal(blade->Object().Position()).z - z) < 0.003f;
    }
    static bool IsBladeAtLine() { return std::ranges::any_of(Tickets::Points, IsBladeAt); }

private:
    void Play() override;
};

} // namespace Tarmora::TicketsCutting
