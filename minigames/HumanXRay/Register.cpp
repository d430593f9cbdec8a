/*
 * Makes the mode's component types and its config asset type known to the engine; the hand and the
 * progress bar from core/kit are not in this list.
 */
#include "minigames/HumanXRay/Register.h"

#include "engine/objects/Assets.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Values.h"
#include "minigames/HumanXRay/GameMode.h"
#include "minigames/HumanXRay/Skeleton.h"

namespace Tarmora::HumanXRay
{

void Register()
{
    Engine::ComponentTypes::Add<GameMode, GameController, Checkpoint, CharacterXRay, Skeleton, HiddenObject, Scanner,
                                Button, Security, Weapon, CameraManager>();
    Engine::AssetTypes::Add<GameModeConfig>();
}

} // namespace Tarmora::HumanXRay
