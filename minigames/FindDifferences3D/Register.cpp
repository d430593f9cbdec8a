/*
 * Adds the mode, its controller, the fields, the differences and both marks to the engine's
 * component types.
 */
#include "minigames/FindDifferences3D/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/FindDifferences3D/GameMode.h"

namespace Tarmora::FindDifferences3D
{

void Register()
{
    Engine::ComponentTypes::Add<GameMode, GameController, Field, Difference, CompletionIcon, ErrorIcon>();
}

} // namespace Tarmora::FindDifferences3D
