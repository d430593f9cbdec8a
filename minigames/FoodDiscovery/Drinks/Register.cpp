/*
 * Hands the component types of the drinks to ComponentTypes, with one call each for soda, tea and
 * champagne.
 */
#include "minigames/FoodDiscovery/Drinks/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/FoodDiscovery/Drinks/Champagne.h"
#include "minigames/FoodDiscovery/Drinks/ChampagneController.h"
#include "minigames/FoodDiscovery/Drinks/ChampagneGlass.h"
#include "minigames/FoodDiscovery/Drinks/Glass.h"
#include "minigames/FoodDiscovery/Drinks/Ring.h"
#include "minigames/FoodDiscovery/Drinks/Soda.h"
#include "minigames/FoodDiscovery/Drinks/TeaBag.h"
#include "minigames/FoodDiscovery/Drinks/TeaBoxController.h"
#include "minigames/FoodDiscovery/Drinks/TeaController.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void RegisterDrinks()
{
    ComponentTypes::Add<Soda, Ring, Glass>();
    ComponentTypes::Add<TeaController, TeaBoxController, TeaBag>();
    // GlassAttribute has no include of its own above, so its declaration arrives through another
    // header; removing an include can break this line.
    ComponentTypes::Add<ChampagneController, Champagne, ChampagneGlass, GlassAttribute>();
}

} // namespace Tarmora::FoodDiscovery
