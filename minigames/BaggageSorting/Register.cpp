/*
 * Makes the component types of this game and its config asset known to the engine, each in the
 * registry for its kind.
 */
#include "minigames/BaggageSorting/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/BaggageSorting/GameMode.h"
#include "minigames/BaggageSorting/HangingStrip.h"

namespace Tarmora::BaggageSorting
{

using namespace Engine;

void Register()
{
    ComponentTypes::Add<GameMode, GameController, Product, Checkpoint, Character, ConveyorBelt, ConveyorElement,
                        HangingStrip>();
    AssetTypes::Add<GameModeConfig>();
}

} // namespace Tarmora::BaggageSorting
