/*
 * Makes the minigame's config asset and its components known to the engine by type. One free
 * function does it all and keeps no state. Drinks, packs and plates have registration functions of
 * their own, which it calls between the widgets and the insects, so a new type of theirs belongs
 * there and not in these lists.
 */
#include "minigames/FoodDiscovery/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/FoodDiscovery/Cart.h"
#include "minigames/FoodDiscovery/Cleaning/CleaningController.h"
#include "minigames/FoodDiscovery/Cleaning/FoamWiper.h"
#include "minigames/FoodDiscovery/Cleaning/Mud.h"
#include "minigames/FoodDiscovery/Cleaning/Nozzle.h"
#include "minigames/FoodDiscovery/Cleaning/ParticleInteractiveSurface.h"
#include "minigames/FoodDiscovery/Cleaning/Puddle.h"
#include "minigames/FoodDiscovery/Cleaning/Puddles.h"
#include "minigames/FoodDiscovery/Cleaning/Purifier.h"
#include "minigames/FoodDiscovery/Cleaning/Sponge.h"
#include "minigames/FoodDiscovery/Dishes.h"
#include "minigames/FoodDiscovery/Drinks/Register.h"
#include "minigames/FoodDiscovery/GameController.h"
#include "minigames/FoodDiscovery/GameMode.h"
#include "minigames/FoodDiscovery/GameModeConfig.h"
#include "minigames/FoodDiscovery/Insects/Cockroach.h"
#include "minigames/FoodDiscovery/Insects/Scolopendra.h"
#include "minigames/FoodDiscovery/Packs/Register.h"
#include "minigames/FoodDiscovery/Plates/Register.h"
#include "minigames/FoodDiscovery/Table.h"
#include "minigames/FoodDiscovery/Widgets/BadgeButton.h"
#include "minigames/FoodDiscovery/Widgets/Fader.h"
#include "minigames/FoodDiscovery/Widgets/Panel.h"
#include "minigames/FoodDiscovery/Widgets/ProgressBar.h"
#include "minigames/FoodDiscovery/Widgets/Sign.h"
#include "minigames/FoodDiscovery/Widgets/TapArea.h"
#include "minigames/FoodDiscovery/Widgets/TutorialHand.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Register()
{
    // The config is an asset and not a component, so it goes into the other registry.
    AssetTypes::Add<GameModeConfig>();
    ComponentTypes::Add<GameMode, GameController, Table, Cart, Dishes>();
    // SpriteFade is left out, as it serves here only as the base of Fader and Panel. ProgressBar
    // means the one in this namespace, which hides the Tarmora::ProgressBar that it derives from.
    ComponentTypes::Add<BadgeButton, Fader, Panel, ProgressBar, Sign, TapArea, TutorialHand>();
    RegisterDrinks();
    RegisterPacks();
    RegisterPlates();
    ComponentTypes::Add<Cockroach, Scolopendra>();
    ComponentTypes::Add<CleaningController, FoamWiper, Mud, Nozzle, ParticleInteractiveSurface, Puddle, Puddles,
                        Purifier, Sponge>();
}

} // namespace Tarmora::FoodDiscovery
