/*
 * Adds the minigame's component classes to the engine's component types and its config to the
 * asset types, in one call.
 */
#include "minigames/Runner/Register.h"

#include "engine/objects/Assets.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Values.h"
#include "minigames/Runner/GameMode.h"

namespace Tarmora::Runner
{

void Register()
{
    Engine::ComponentTypes::Add<GameMode, RunnerController, Character, Bounds, Security, OfficerFigure, Star,
                                Suitcase>();
    Engine::AssetTypes::Add<ModeConfig>();
}

} // namespace Tarmora::Runner
