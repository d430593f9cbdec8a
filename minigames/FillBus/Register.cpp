/*
 * Makes the minigame's types known to the engine in two registries, one for the components and one
 * for the config asset.
 */
#include "minigames/FillBus/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/FillBus/Carriage.h"
#include "minigames/FillBus/GameMode.h"

namespace Tarmora::FillBus
{

void Register()
{
    Engine::ComponentTypes::Add<GameMode, GameController, AutoButton, Bus, Carriage, Passenger, GridController,
                                TutorialHand>();
    Engine::AssetTypes::Add<GameModeConfig>();
}

} // namespace Tarmora::FillBus
