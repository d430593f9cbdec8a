#include "minigames/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/FindDifferences3D/GameMode.h"

namespace Tarmora
{

void RegisterMiniGames()
{
    Engine::ComponentTypes::Add<FindDifferences3D::GameMode, FindDifferences3D::GameController,
                                FindDifferences3D::Field, FindDifferences3D::Difference,
                                FindDifferences3D::CompletionIcon, FindDifferences3D::ErrorIcon>();
}

} // namespace Tarmora
