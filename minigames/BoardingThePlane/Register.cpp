/*
 * Makes the minigame's types known to the engine: the config as an asset, and the parts that sit
 * on scene objects as components.
 */
#include "minigames/BoardingThePlane/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/BoardingThePlane/GameMode.h"
#include "minigames/BoardingThePlane/Plane.h"

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

void Register()
{
    AssetTypes::Add<GameModeConfig>();
    ComponentTypes::Add<GameMode, GameController, LevelInstance, Bus, Passenger, BaseRayCastTarget, Obstacle, Plane,
                        Pencil>();
}

} // namespace Tarmora::BoardingThePlane
