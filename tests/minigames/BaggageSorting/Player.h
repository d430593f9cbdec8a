#pragma once

#include "minigames/BaggageSorting/GameController.h"
#include "tests/minigames/Player.h"

namespace Tarmora::BaggageSorting
{

// Waits until the front item is out of the curtain, and flicks it to its owner.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

    static bool IsItemReady();
    // The side on which the front item's owner stands at the table; the right one if there is none.
    static Direction OwnersSide();
    // A flick's length beside the place where the finger is.
    static Test::Aim Beside(const Test::Finger& finger, Direction side);
    // Waits for the item, and drags it there.
    static void Flick(Test::Finger& finger, Direction side);

private:
    void Play() override;
};

} // namespace Tarmora::BaggageSorting
