/*
 * Plays the checkpoint in an endless loop: wait for a verdict to be due, search the passenger with
 * the window, then press the matching button. The verdict comes from the game's own knowledge of
 * the passenger, not from what the scan shows.
 */
#include "tests/minigames/Player.h"

#include "tests/minigames/HumanXRay/Inspector.h"

namespace Tarmora::HumanXRay
{

namespace
{

using namespace Inspector;

// Looks at a passenger's face, scans the last of his things, and is never wrong.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        while (true) {
            Thumb.WaitUntil(AwaitsVerdict);
            Thumb.Wait(35);
            Search(Passenger());
            Thumb.Tap(ButtonFor(!Passenger().ThereAreProhibitedItems()));
        }
    }

    void Search(const CharacterXRay& passenger)
    {
        Thumb.Press(Window());
        Thumb.MoveTo(passenger.Object().At("Figure/Root/Hips/Torso/Head/Eyes"), 400);
        // A passenger without things would leave nothing to aim at, and waiting for the scan to
        // complete would not end.
        if (!passenger.Hidden().empty()) {
            Thumb.MoveTo(passenger.Hidden().back(), 400);
            Thumb.WaitUntil([] { return Window().IsCompleted(); });
        }
        Thumb.Wait(20);
        // The finger must be up again before Play taps a button.
        Thumb.Lift();
    }
};

const Test::Enrolled<Player> enrolled(GameModes::HumanXRay);

} // namespace

} // namespace Tarmora::HumanXRay
