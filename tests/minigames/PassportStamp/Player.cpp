#include "tests/minigames/Player.h"

#include "tests/minigames/PassportStamp/Officer.h"

namespace Tarmora::PassportStamp
{

namespace
{

// Looks at each photo for half a second, and is never wrong.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        while (true) {
            Thumb.WaitUntil([] { return Officer::CanPickUp(StampType::ConsentStamp) && Officer::OpenPassport(); });
            const bool isTrue = Officer::OpenPassport()->IsCorrectPhoto();
            Officer::Decide(Thumb, isTrue ? StampType::ConsentStamp : StampType::RejectionStamp);
        }
    }
};

const Test::Enrolled<Player> enrolled(GameModes::PassportStamp);

} // namespace

} // namespace Tarmora::PassportStamp
