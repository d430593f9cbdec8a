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
            if (!Cabin::IsReady())
                continue;
            // The trolley rolls on as soon as the product has landed, whether the finger is lifted or not.
            Thumb.DoUntil([] { return !Cabin::IsReady(); },
                          [this] { Thumb.Drag(Cabin::OnPlate(), Cabin::FaceIn(*Cabin::Ordering()), 500); });
            Thumb.Lift();
        }
    }
};

const Test::Enrolled<Player> enrolled(GameModes::MovingAroundSalon);

} // namespace

} // namespace Tarmora::MovingAroundSalon
