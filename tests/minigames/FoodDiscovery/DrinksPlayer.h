#pragma once

#include "tests/minigames/Finger.h"

// The steps in which the player makes tea and serves champagne.
namespace Tarmora::FoodDiscovery
{

class Champagne;
class Food;
class TeaBag;

// From the open box until it hangs over the mug.
TeaBag& PickBag(Test::Finger& thumb, Food& tea);
// Returns how many strokes it took.
int Shake(Test::Finger& thumb, Food& champagne);
// Ends with the finger down on the bottle, and the stream over the front of the glasses' round.
void BeginToPour(Test::Finger& thumb, const Champagne& bottle);

} // namespace Tarmora::FoodDiscovery
