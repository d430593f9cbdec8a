#pragma once

#include "minigames/PassportStamp/Stamp.h"
#include "tests/minigames/Finger.h"

// What the player and the tests do at the desk.
namespace Tarmora::PassportStamp::Officer
{

Engine::Ref<Stamp> StampOf(StampType type);
// The one on the desk, if any.
Engine::Ref<Passport> OpenPassport();
bool CanPickUp(StampType type);
// Picks a stamp up and moves it over the passport. The finger stays down.
void BringOverPassport(Test::Finger& thumb, StampType type);
// Waits for the next passport, and stamps it.
void Decide(Test::Finger& thumb, StampType type);

} // namespace Tarmora::PassportStamp::Officer
