/*
 * Adds the config to the asset types, and the controllers, figures, vehicles, hints and three
 * level classes to the component types, so that one call covers them all.
 */
#include "minigames/LayingPath3D/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/LayingPath3D/GameMode.h"
#include "minigames/LayingPath3D/Hover.h"
#include "minigames/LayingPath3D/ReceptionDesk.h"
#include "minigames/LayingPath3D/SweepHint.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

void Register()
{
    AssetTypes::Add<GameModeConfig>();
    ComponentTypes::Add<GameMode, GameController, Domino, Bus, Passenger, Plane, ReceptionDesk, Hover, SweepHint>();
    ComponentTypes::Add<LevelInstance, LevelInstanceWithCommonDomino, LevelInstanceWithUselessDomino>();
}

} // namespace Tarmora::LayingPath3D
