/*
 * Makes the minigame's components and its config known to the engine by type.
 */
#include "minigames/TicketsCutting/Register.h"

#include "engine/objects/Assets.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Values.h"
#include "minigames/TicketsCutting/BasketTrigger.h"
#include "minigames/TicketsCutting/BeltDrive.h"
#include "minigames/TicketsCutting/GameMode.h"
#include "minigames/TicketsCutting/Knife.h"

namespace Tarmora::TicketsCutting
{

using namespace Engine;

void Register()
{
    // A component class added to this minigame has to join this list; configs are assets and go
    // into a registry of their own.
    ComponentTypes::Add<GameMode, GameController, InputHandler, EmojiController, Tickets, Blade, BasketTrigger,
                        BeltDrive, Knife>();
    AssetTypes::Add<GameModeConfig>();
}

} // namespace Tarmora::TicketsCutting
