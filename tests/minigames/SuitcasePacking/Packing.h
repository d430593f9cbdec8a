#pragma once

#include "minigames/SuitcasePacking/suitcase/Container.h"
#include "tests/minigames/Finger.h"

namespace Tarmora::SuitcasePacking
{

// What the player and the tests know about packing.

struct Placement
{
    Engine::Ref<Thing> What;
    // Of its near left corner.
    GridPlace Where;
};

using Filling = std::vector<Placement>;

// Every way to fill a layer without a gap by some of these things.
std::vector<Filling> Fillings(const std::vector<Engine::Ref<Thing>>& things, GridSize layer);

// Where a thing is to be let go to land with its near left corner in that cell.
Engine::Vector3 DropPoint(const Thing& thing, const Cell& cell);

// The thing that a finger would take at a point of the world, as the player sees it. Perhaps none.
Engine::Ref<Thing> ThingSeenAt(const Engine::Vector3& point);

// A point at which the thing can be taken; nothing if others cover it.
std::optional<Engine::Vector3> FindGrip(const Thing& thing);

// Takes the thing at that point, and lets it go with its pivot over the target.
void Carry(Test::Finger& finger, const Thing& thing, const Engine::Vector3& grip, const Engine::Vector3& target);

} // namespace Tarmora::SuitcasePacking
