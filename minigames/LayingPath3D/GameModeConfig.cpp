/*
 * Lists for the engine the fields of the config: the templates of bus and plane, and the looks
 * that go with the passenger types.
 */
#include "minigames/LayingPath3D/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

void GameModeConfig::CharacterData::Describe(Fields<CharacterData>& fields)
{
    fields.Add<&CharacterData::Type, &CharacterData::Template>();
}

void GameModeConfig::Describe(Fields<GameModeConfig>& fields)
{
    fields.Base<BaseGameModeConfigOptions>();
    fields.Add<&GameModeConfig::BusTemplate, &GameModeConfig::PlaneTemplate, &GameModeConfig::CharacterInfo>();
}

} // namespace Tarmora::LayingPath3D
