/*
 * Names the shop's fields to the engine: the road's path and width, the wall, the parent objects,
 * the cashier and the belt.
 */
#include "minigames/DutyRace/LevelInstance.h"

#include "engine/objects/Values.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void LevelInstance::Describe(Fields<LevelInstance>& fields)
{
    using L = LevelInstance;
    fields.Add<&L::RoadPath, &L::WidthRoad, &L::WallTransform, &L::ThingTransform, &L::CharacterTransform, &L::Cashier,
               &L::ConveyorBelt>();
}

} // namespace Tarmora::DutyRace
