/*
 * Lays the tiles of LayingPath3D for the tests, either one set in a single stroke or, through the
 * enrolled player, a whole level.
 */
#include "tests/minigames/LayingPath3D/Player.h"

#include "minigames/LayingPath3D/LevelInstance.h"
#include "tests/minigames/Player.h"

namespace Tarmora::LayingPath3D
{

void Sweep(Test::Finger& thumb, const Tiles& tiles)
{
    // Gathered before the finger goes down, because tiles fall during the stroke and would drop
    // out of the list.
    std::vector<Test::Aim> way;
    for (const Engine::Ref<Domino>& tile : tiles)
        if (!tile->IsFell())
            way.emplace_back(tile->Object().Position());
    if (way.empty())
        return;
    thumb.Press(way.front());
    for (const Test::Aim& aim : way)
        thumb.MoveTo(aim);
    thumb.Lift();
}

namespace
{

// Sweeps one route and then the other, first the one with the crossing tile. Goes over what still hangs once more.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        const auto level = Find<LevelInstance>();
        // These are copies, so the swap below leaves the level's own order alone.
        std::array routes{level->YellowPathData.Dominoes, level->BluePathData.Dominoes};
        const auto crossing = Find<LevelInstanceWithCommonDomino>();
        if (crossing && !Contains(routes[0], crossing->CommonDominoData.Domino))
            std::swap(routes[0], routes[1]);

        for (const Tiles& route : routes)
            while (!std::ranges::all_of(route, [](const auto& tile) { return tile->IsFell(); })) {
                // While a busload is on its way, tiles of the other route can refuse the finger.
                // Waiting and sweeping again gets them once the way is free.
                Thumb.Wait(40);
                Sweep(Thumb, route);
            }
    }
};

const Test::Enrolled<Player> enrolled(GameModes::LayingPath3D);

} // namespace

} // namespace Tarmora::LayingPath3D
