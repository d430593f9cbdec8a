#include "tests/minigames/Player.h"

#include "minigames/BoardingThePlane/GameController.h"
#include "tests/minigames/BoardingThePlane/Apron.h"

namespace Tarmora::BoardingThePlane
{

namespace
{

// Knows a solution of every apron, and draws the lines that are still missing.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        const auto& ways = Apron::Solution();
        for (std::size_t bus = 0; bus < ways.size(); ++bus) {
            Thumb.Wait(20);
            if (!Find<GameController>()->BusController(bus).IsTargetFound())
                Apron::Draw(Thumb, bus, ways[bus]);
        }
    }
};

const Test::Enrolled<Player> enrolled(GameModes::BoardingThePlane);

} // namespace

} // namespace Tarmora::BoardingThePlane
