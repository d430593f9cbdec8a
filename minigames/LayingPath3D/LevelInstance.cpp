/*
 * Lists for the engine the fields that describe a level. The small structs name their own fields,
 * and LevelInstance gathers them with the colours and the seat spacing. The two special kinds of
 * level add one field each on top of those. GameController reads the values while it builds the
 * level, and asks for the special kinds by type.
 */
#include "minigames/LayingPath3D/LevelInstance.h"

#include "engine/graphics/PropertyData.h"
#include "engine/objects/Values.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

void PathData::Describe(Fields<PathData>& fields) { fields.Add<&PathData::Dominoes, &PathData::FinalPoint>(); }

void BusData::Describe(Fields<BusData>& fields)
{
    fields.Add<&BusData::Parent, &BusData::CountPassengers, &BusData::Color, &BusData::BusType,
               &BusData::CharacterVariants>();
}

void PlaneData::Describe(Fields<PlaneData>& fields)
{
    fields.Add<&PlaneData::Parent, &PlaneData::Color, &PlaneData::BusType>();
}

void ReceptionDeskData::Describe(Fields<ReceptionDeskData>& fields)
{
    fields.Add<&ReceptionDeskData::Parent, &ReceptionDeskData::Material, &ReceptionDeskData::BusType>();
}

void CommonDominoData::Describe(Fields<CommonDominoData>& fields)
{
    // BusLogic takes NumberPreviousDominoes tiles from the front of the route that lacks Domino:
    // with 3, the walk is six tile points and then DrowningPoint.
    fields.Add<&CommonDominoData::Domino, &CommonDominoData::SplashFx, &CommonDominoData::NumberPreviousDominoes,
               &CommonDominoData::DrowningPoint>();
}

void UselessDominoData::Describe(Fields<UselessDominoData>& fields)
{
    // The colour is each decoy's own, while the specular colour comes from the level.
    fields.Add<&UselessDominoData::Domino, &UselessDominoData::Color>();
}

void LevelInstance::Describe(Fields<LevelInstance>& fields)
{
    fields.Add<&LevelInstance::YellowPathData, &LevelInstance::BluePathData, &LevelInstance::ColorEvenNumberedDomino,
               &LevelInstance::ColorOddDomino, &LevelInstance::SpecularColor, &LevelInstance::GridCellSize,
               &LevelInstance::BusData, &LevelInstance::IsNeedDelay, &LevelInstance::ReceptionDeskData,
               &LevelInstance::PlaneData>();
}

void LevelInstanceWithCommonDomino::Describe(Fields<LevelInstanceWithCommonDomino>& fields)
{
    // Base brings in the routes, buses and planes, which GameController needs here too, as it
    // handles this level as a LevelInstance.
    fields.Base<LevelInstance>().Add<&LevelInstanceWithCommonDomino::CommonDominoData>();
}

void LevelInstanceWithUselessDomino::Describe(Fields<LevelInstanceWithUselessDomino>& fields)
{
    fields.Base<LevelInstance>().Add<&LevelInstanceWithUselessDomino::UselessDominoDatas>();
}

} // namespace Tarmora::LayingPath3D
