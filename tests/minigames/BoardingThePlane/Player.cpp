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
        if (DrawMissingLines())
            return;
        // A line of somebody else's has taken the plane of another bus.
        for (std::size_t bus = 0; bus < Apron::Solution().size(); ++bus)
            if (HasLine(bus))
                Thumb.Tap(Apron::Level().BusData.at(bus).Parent->Position());
        DrawMissingLines();
    }

    // False if one of them didn't hold.
    bool DrawMissingLines()
    {
        bool haveAll = true;
        const auto& ways = Apron::Solution();
        for (std::size_t bus = 0; bus < ways.size(); ++bus) {
            Thumb.Wait(20);
            if (!HasLine(bus))
                Apron::Draw(Thumb, bus, ways[bus]);
            haveAll = haveAll && HasLine(bus);
        }
        return haveAll;
    }

    static bool HasLine(std::size_t bus) { return Find<GameController>()->BusController(bus).IsTargetFound(); }
};

const Test::Enrolled<Player> enrolled(GameModes::BoardingThePlane);

} // namespace

} // namespace Tarmora::BoardingThePlane
