/*
 * Tells the engine which fields of a passenger entry and of a level's queue it handles; the queue
 * adds its own to those of its base.
 */
#include "minigames/WeightSuitcases/ModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

void UnitData::Describe(Fields<UnitData>& fields)
{
    fields.Add<&UnitData::Name, &UnitData::CharacterTemplate, &UnitData::SuitcaseTemplate, &UnitData::MaxWeight>();
}

void OptionConfig::Describe(Fields<OptionConfig>& fields)
{
    fields.Base<BaseGameModeOption>().Add<&OptionConfig::_units>();
}

} // namespace Tarmora::WeightSuitcases
