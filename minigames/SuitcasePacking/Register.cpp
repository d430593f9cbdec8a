/*
 * Makes the packing game's components and its config asset known to the engine's type registries.
 */
#include "minigames/SuitcasePacking/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/SuitcasePacking/GameMode.h"
#include "minigames/SuitcasePacking/GameModeConfig.h"
#include "minigames/SuitcasePacking/things/Bomb.h"

namespace Tarmora::SuitcasePacking
{

void Register()
{
    // The states are not listed, being plain objects that GameMode makes itself.
    Engine::ComponentTypes::Add<GameMode, Table, Wall, Thing, ThingView, Bomb, Suitcase, BottomPart, CoverPart,
                                Container, Cell, Diaphragm, Roll, Wrapping, Lock>();
    Engine::AssetTypes::Add<GameModeConfig>();
}

} // namespace Tarmora::SuitcasePacking
