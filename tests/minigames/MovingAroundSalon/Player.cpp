#include "tests/minigames/Player.h"

#include "tests/minigames/MovingAroundSalon/Cabin.h"

namespace Tarmora::MovingAroundSalon
{

namespace
{

// Waits for the trolley to stop, and draws a line from the plate to the face below the bubble.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        for (;;) {
            Thumb.Wait(20);
            if (Cabin::IsReady())
                Thumb.Drag(Cabin::OnPlate(), Cabin::FaceIn(*Cabin::Ordering()), 500);
        }
    }
};

const Test::Enrolled<Player> enrolled(GameModes::MovingAroundSalon);

} // namespace

} // namespace Tarmora::MovingAroundSalon
