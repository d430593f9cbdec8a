/*
 * Makes the minigame's component types and its config asset type known to the engine, in a single
 * call that lists them by class.
 */
#include "minigames/MovingAroundSalon/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/MovingAroundSalon/GameMode.h"
#include "minigames/MovingAroundSalon/ServingHint.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

void Register()
{
    ComponentTypes::Add<GameMode, GameController, Cart, PassengerSeat, Passenger, Product, ServingHint>();
    AssetTypes::Add<GameModeConfig>();
}

} // namespace Tarmora::MovingAroundSalon
