/*
 * Lists for the engine the fields that a level's template fills in.
 */
#include "minigames/BoardingThePlane/LevelInstance.h"

#include "engine/objects/Values.h"

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

void BusData::Describe(Fields<BusData>& fields)
{
    fields.Add<&BusData::Parent, &BusData::CountPassengers, &BusData::Color, &BusData::CharacterVariants>();
}

void PlaneData::Describe(Fields<PlaneData>& fields) { fields.Add<&PlaneData::Parent, &PlaneData::Color>(); }

void LevelInstance::Describe(Fields<LevelInstance>& fields)
{
    // Inside this class BusData and PlaneData are the names of the lists, which hide the structs
    // of the same names in the namespace.
    fields.Add<&LevelInstance::BusData, &LevelInstance::PlaneData, &LevelInstance::MotionIgnoreZone,
               &LevelInstance::Obstacles, &LevelInstance::DrawData, &LevelInstance::GridCellSize>();
}

} // namespace Tarmora::BoardingThePlane
