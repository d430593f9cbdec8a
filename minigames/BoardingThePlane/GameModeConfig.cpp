/*
 * Lists the config's fields for the engine, on top of the options that come from the base.
 */
#include "minigames/BoardingThePlane/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

void GameModeConfig::CharacterData::Describe(Fields<CharacterData>& fields)
{
    // Describes one entry of CharacterInfo, which pairs a kind of passenger with its template.
    fields.Add<&CharacterData::Type, &CharacterData::Template>();
}

void GameModeConfig::Describe(Fields<GameModeConfig>& fields)
{
    fields.Base<BaseGameModeConfigOptions<Option>>();
    fields.Add<&GameModeConfig::BusTemplate, &GameModeConfig::PlaneTemplate, &GameModeConfig::BrushMotionTexture,
               &GameModeConfig::CharacterInfo>();
}

} // namespace Tarmora::BoardingThePlane
