#include "tests/minigames/Player.h"

#include "minigames/FindDifferences3D/Field.h"

namespace Tarmora::FindDifferences3D
{

namespace
{

// Looks for half a second, then taps the next difference, in the upper and the lower diorama by turns.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        const auto fields = FindAll<Field>();
        const std::size_t count = fields.at(0)->Object().FindAll<Difference>().size();
        for (std::size_t i = 0; i < count; ++i) {
            Thumb.Wait(30);
            Thumb.Tap(fields[i % fields.size()]->Object().FindAll<Difference>().at(i));
        }
    }
};

const Test::Enrolled<Player> enrolled(GameModes::FindDifferences);

} // namespace

} // namespace Tarmora::FindDifferences3D
