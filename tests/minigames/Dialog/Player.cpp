#include "tests/minigames/Player.h"

#include "screens/views/Button.h"

namespace Tarmora::Dialog
{

namespace
{

// Reads for a second, then taps the topmost reply, which is the kind one.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        for (;;) {
            Thumb.WaitUntil([] { return static_cast<bool>(Find<Ambrell::UI::Button>()); });
            Thumb.Wait(60);
            Thumb.Tap(Find<Ambrell::UI::Button>());
        }
    }
};

const Test::Enrolled<Player> enrolled(GameModes::Dialog);

} // namespace

} // namespace Tarmora::Dialog
