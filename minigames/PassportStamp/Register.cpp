/*
 * Makes the game's components and its level config known to the engine's type registries, so that
 * data can name them.
 */
#include "minigames/PassportStamp/Register.h"

#include "engine/objects/Assets.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Values.h"
#include "minigames/PassportStamp/GameMode.h"

namespace Tarmora::PassportStamp
{

void Register()
{
    Engine::ComponentTypes::Add<GameMode, GameController, Stamp, Passport, Character, Security>();
    Engine::AssetTypes::Add<ModeConfig>();
}

} // namespace Tarmora::PassportStamp
