/*
 * Adds the minigame's component types and its mode configuration, the one asset type, to the
 * engine through a single call of Register.
 */
#include "minigames/WeightSuitcases/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/WeightSuitcases/Gait.h"
#include "minigames/WeightSuitcases/GameMode.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

void Register()
{
    ComponentTypes::Add<GameMode, WeightSuitcaseController, Character, Gait, Suitcase, Thing, Scales, Stamp, Ticket,
                        TrashCan, BribersHand, FadeScreen>();
    AssetTypes::Add<ModeConfig>();
}

} // namespace Tarmora::WeightSuitcases
