/*
 * Makes the config asset and the component types of the wrapping mode known to the engine's
 * registries, which has to happen before either is looked up there.
 */
#include "minigames/Wrapping/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/Wrapping/CameraController.h"
#include "minigames/Wrapping/Character.h"
#include "minigames/Wrapping/ItemData.h"
#include "minigames/Wrapping/Knife.h"
#include "minigames/Wrapping/WrappingController.h"
#include "minigames/Wrapping/spool/DirectDrag.h"
#include "minigames/Wrapping/spool/FilmStrip.h"
#include "minigames/Wrapping/spool/SpoolController.h"
#include "minigames/Wrapping/spool/SpoolCutsceneController.h"
#include "minigames/Wrapping/table/SelectionController.h"

namespace Tarmora::Wrapping
{

void Register()
{
    Engine::AssetTypes::Add<ModeConfig>();
    // The mode's components are registered in one call; a new one joins this list.
    Engine::ComponentTypes::Add<WrappingController, ItemData, SelectionController, FilmSelector, SpoolController,
                                SpoolCutsceneController, FilmStrip, DirectDrag, Knife, CameraController, Character>();
}

} // namespace Tarmora::Wrapping
