/*
 * Lists the private fields of a mini-game's config for the engine; a new field has to be added
 * here too.
 */
#include "core/config/BaseGameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

void BaseGameModeConfig::Describe(Engine::Fields<BaseGameModeConfig>& fields)
{
    fields.Add<&BaseGameModeConfig::_gameMode, &BaseGameModeConfig::_scene, &BaseGameModeConfig::_completeMessage,
               &BaseGameModeConfig::_taskText>();
}

} // namespace Tarmora
