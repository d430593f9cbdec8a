#include "tests/minigames/Player.h"

#include "tests/minigames/SeatingPeople/Cabin.h"

namespace Tarmora::SeatingPeople
{

namespace
{

// Leads whoever is called up the aisle and into his row, takes the upgrade and taps the feed away.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        for (;;) {
            Thumb.Wait(20);
            if (Cabin::IsOfferOpen())
                Thumb.Tap("AirplaneSeatUpgradePopup/Upgrade");
            else if (Cabin::IsFeedOpen())
                Thumb.Tap(Test::Aim::Share(0.5f, 0.5f));
            else if (const auto passenger = Cabin::Called()) {
                const PassengerSeat& seat = Cabin::Seat(passenger->PlaceNumber());
                Thumb.DragAlong({passenger, Cabin::AisleAt(seat), seat}, 500);
            }
        }
    }
};

const Test::Enrolled<Player> enrolled(GameModes::SeatingPeople);

} // namespace

} // namespace Tarmora::SeatingPeople
