/*
 * Makes the mode's config known as an asset type and its parts as component types. ShopSection
 * isn't listed, as it serves only as the base of Shelf and StarController.
 */
#include "minigames/DutyFree/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/DutyFree/GameMode.h"
#include "minigames/DutyFree/Garbage.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void Register()
{
    AssetTypes::Add<ModeConfig>();
    ComponentTypes::Add<GameMode, GameController, Hand, Shelf, Thing, Garbage, Basket, BasketButton>();
    ComponentTypes::Add<Progress, ProgressIndicator, ComboCounter, StarController, Star>();
}

} // namespace Tarmora::DutyFree
