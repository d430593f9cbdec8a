#include "minigames/LayingPath3D/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/LayingPath3D/GameMode.h"
#include "minigames/LayingPath3D/ReceptionDesk.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

void Register()
{
    AssetTypes::Add<GameModeConfig>();
    ComponentTypes::Add<GameMode, GameController, Domino, Bus, Passenger, Plane, ReceptionDesk>();
    ComponentTypes::Add<LevelInstance, LevelInstanceWithCommonDomino, LevelInstanceWithUselessDomino>();
}

} // namespace Tarmora::LayingPath3D
