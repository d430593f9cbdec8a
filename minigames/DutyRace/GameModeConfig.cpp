/*
 * Describes the race's data on top of the base classes' fields: the bag template is shared, while
 * shop, runner, colour and bags belong to an option.
 */
#include "minigames/DutyRace/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void Option::Describe(Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>();
    fields.Add<&Option::LevelTemplate, &Option::CharacterTemplate, &Option::CameraBgrColor, &Option::BagData>();
}

void GameModeConfig::Describe(Fields<GameModeConfig>& fields)
{
    fields.Base<BaseGameModeConfigOptions>().Add<&GameModeConfig::BagTemplate>();
}

} // namespace Tarmora::DutyRace
