/*
 * Adds the passport game's three components and its config asset to the engine's type registries.
 */
#include "minigames/PassportControl/Register.h"

#include "engine/objects/Assets.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Values.h"
#include "minigames/PassportControl/GameMode.h"

namespace Tarmora::PassportControl
{

void Register()
{
    Engine::ComponentTypes::Add<GameMode, GameController, Monitor>();
    Engine::AssetTypes::Add<GameModeConfig>();
}

} // namespace Tarmora::PassportControl
