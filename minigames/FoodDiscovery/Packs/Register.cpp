/*
 * Adds the pack components to the engine's component types in one call. Peel is absent because its
 * constructor is protected, so just its subclasses can be built.
 */
#include "minigames/FoodDiscovery/Packs/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/FoodDiscovery/Packs/Cap.h"
#include "minigames/FoodDiscovery/Packs/Container.h"
#include "minigames/FoodDiscovery/Packs/CoverContainer.h"
#include "minigames/FoodDiscovery/Packs/Packet.h"
#include "minigames/FoodDiscovery/Packs/Pizza.h"
#include "minigames/FoodDiscovery/Packs/TopPack.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void RegisterPacks() { ComponentTypes::Add<Container, CoverContainer, Pizza, Cap, Packet, TopPack>(); }

} // namespace Tarmora::FoodDiscovery
