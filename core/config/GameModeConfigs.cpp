/*
 * Finds the scene of a mini-game by way of its settings, and lists the map that holds them.
 */
#include "core/config/GameModeConfigs.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

std::optional<Ambrell::SceneReference> GameModeConfigs::SceneOf(Tarmora::GameModes mode)
{
    const Engine::Ref<BaseGameModeConfig> config = GetModeConfig(mode);
    // Settings alone are not enough: a scene with build index -1 gives none as well.
    return config && config->Scene().BuildIndex() != -1 ? std::optional(config->Scene()) : std::nullopt;
}

void GameModeConfigs::Describe(Engine::Fields<GameModeConfigs>& fields) { fields.Add<&GameModeConfigs::_gameModes>(); }

} // namespace Tarmora
