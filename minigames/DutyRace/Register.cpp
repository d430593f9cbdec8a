/*
 * Registers the race's config as an asset type and its components as component types, in three
 * groups: the level, the runner with its bags, and the goods with the checkout.
 */
#include "minigames/DutyRace/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/DutyRace/BagSlot.h"
#include "minigames/DutyRace/GameMode.h"
#include "minigames/DutyRace/MotionColliderObjects.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void Register()
{
    AssetTypes::Add<GameModeConfig>();
    ComponentTypes::Add<GameMode, GameController, LevelInstance, CameraController>();
    ComponentTypes::Add<CharacterController, DutyRaceCharacter, CollectorGoods, BagsController, BasketController>();
    ComponentTypes::Add<Thing, Bag, BagSlot, Basket, ConveyorBelt, ConveyorItem, MotionColliderObjects>();
}

} // namespace Tarmora::DutyRace
