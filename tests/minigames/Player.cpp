/*
 * Finds the player enrolled for the mode that runs now and lets it play under one check, which
 * throws on defeat or after too long and ends the play on completion or the caller's condition.
 */
#include "tests/minigames/Player.h"

#include "core/modes/BaseGameMode.h"
#include "engine/platform/Clock.h"

namespace Tarmora::Test
{

using namespace Engine;

std::map<GameModes, Player::Maker>& Player::All()
{
    // Built on first use, so the Enrolled objects of other source files can fill it during static
    // initialisation, in whatever order they come.
    static std::map<GameModes, Maker> all;
    return all;
}

std::unique_ptr<Player> Player::OfRunningLevel(Finger& finger)
{
    const Ref<BaseGameMode> mode = Find<BaseGameMode>(Search::All);
    const auto found = All().find(mode->Mode());
    if (found == All().end())
        throw std::runtime_error(mode->GameModeName() + " has no player");
    return found->second(finger);
}

void Player::Win()
{
    PlayUntil([] { return false; });
}

void Player::PlayUntil(const Finger::Condition& isSo)
{
    constexpr int LongestPlay = 10 * 60 * 60;
    const Ref<BaseGameMode> mode = Find<BaseGameMode>(Search::All);
    const std::int64_t start = Clock::Frame();
    bool isOver = false;
    const auto check = [&] {
        if (mode->IsDefeat())
            throw std::runtime_error("The player has lost " + mode->GameModeName());
        if (Clock::Frame() - start > LongestPlay)
            throw std::runtime_error("The player doesn't get to the end of " + mode->GameModeName());
        // Once true it stays true, even if isSo no longer holds at the next look.
        return isOver = isOver || mode->IsCompleted() || isSo();
    };
    if (!check()) {
        Thumb.DoUntil(check, [&] {
            Play();
            Thumb.WaitUntil(check);
        });
    }
    Thumb.Lift();
}

} // namespace Tarmora::Test
