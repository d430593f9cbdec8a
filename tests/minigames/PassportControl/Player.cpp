#include "tests/minigames/Player.h"

#include "tests/minigames/PassportControl/Gate.h"

namespace Tarmora::PassportControl
{

namespace
{

// Glances at each card, and follows the green arrow.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        while (true) {
            Thumb.WaitUntil([] { return Gate::Hint() != Direction::None; });
            Thumb.Wait(20);
            Gate::Swipe(Thumb, Gate::Hint());
        }
    }
};

const Test::Enrolled<Player> enrolled(GameModes::PassportControl);

} // namespace

} // namespace Tarmora::PassportControl
