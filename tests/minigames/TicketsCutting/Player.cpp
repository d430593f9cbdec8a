/*
 * Plays the ticket-cutting mode endlessly, tapping at each line and waiting until the blade has
 * left it before looking again.
 */
#include "tests/minigames/TicketsCutting/Player.h"

namespace Tarmora::TicketsCutting
{

void Player::Play()
{
    for (;;) {
        Thumb.WaitUntil(IsBladeAtLine);
        Thumb.Tap(Test::Aim::Share(0.5f, 0.7f));
        Thumb.WaitUntil([] { return !IsBladeAtLine(); });
    }
}

namespace
{

const Test::Enrolled<Player> enrolled(GameModes::TicketsCutting);

} // namespace

} // namespace Tarmora::TicketsCutting
