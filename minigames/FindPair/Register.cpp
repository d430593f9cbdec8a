/*
 * Makes the game's config known as an asset type and its scene classes as component types, in a
 * single call.
 */
#include "minigames/FindPair/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/FindPair/GameMode.h"
#include "minigames/FindPair/PremiumAttribute.h"

namespace Tarmora::FindPair
{

void Register()
{
    Engine::AssetTypes::Add<GameModeConfig>();
    Engine::ComponentTypes::Add<GameMode, GameController, Grid, Card, PremiumAttribute, PremiumButton>();
}

} // namespace Tarmora::FindPair
