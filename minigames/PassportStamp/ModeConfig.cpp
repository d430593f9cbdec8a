/*
 * Names the fields of a level option and of its passengers, so that the engine can reach them; the
 * option takes in its base's fields first.
 */
#include "minigames/PassportStamp/ModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::PassportStamp
{

void UnitData::Describe(Engine::Fields<UnitData>& fields)
{
    fields.Add<&UnitData::Name, &UnitData::CharacterTemplate, &UnitData::PassportTemplate, &UnitData::CharacterSpite,
               &UnitData::IsCorrect, &UnitData::IndexHiddenStamp>();
}

void Option::Describe(Engine::Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>().Add<&Option::IsShowTutorial, &Option::_units>();
}

} // namespace Tarmora::PassportStamp
