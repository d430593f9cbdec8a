/*
 * Names the fields of the queue option and of the mode's config for the engine, adding them to
 * those of the base types.
 */
#include "minigames/PassportControl/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::PassportControl
{

using Engine::Fields;

void Option::CharactersInfo::Describe(Fields<CharactersInfo>& fields)
{
    fields.Add<&CharactersInfo::Goal, &CharactersInfo::Type, &CharactersInfo::Costume>();
}

void Option::Describe(Fields<Option>& fields)
{
    // _goalType is private, so other code reads it through GoalType().
    fields.Base<BaseGameModeOption>().Add<&Option::_goalType, &Option::Characters>();
}

void GameModeConfig::GoalData::Describe(Fields<GoalData>& fields) { fields.Add<&GoalData::Type, &GoalData::Sprite>(); }

void GameModeConfig::Describe(Fields<GameModeConfig>& fields)
{
    fields.Base<BaseGameModeConfigOptions<Option>>().Add<&GameModeConfig::GoalInfo>();
}

} // namespace Tarmora::PassportControl
