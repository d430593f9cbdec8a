#pragma once

#include "minigames/BoardingThePlane/LevelInstance.h"
#include "tests/minigames/Finger.h"

#include <vector>

// What a player sees of the running level, and how he draws on it.
namespace Tarmora::BoardingThePlane::Apron
{

// Points on the ground, as x and z, from the front of a bus to a plane.
using Way = std::vector<Engine::Vector2>;

const LevelInstance& Level();
// A way for each bus, with which no crowds meet.
const std::vector<Way>& Solution();

// Where the finger has to be for the pencil to be at that point.
Test::Aim Under(Engine::Vector2 point);
// Presses the bus and follows the way. The finger stays down.
void Trace(Test::Finger& finger, std::size_t bus, const Way& way, float speed = Test::Finger::ThumbSpeed);
// The same, and lifts it.
void Draw(Test::Finger& finger, std::size_t bus, const Way& way);

} // namespace Tarmora::BoardingThePlane::Apron
