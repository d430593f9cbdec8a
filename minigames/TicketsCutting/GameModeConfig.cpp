/*
 * Lists a level's own fields for the engine, after those of the base option.
 */
#include "minigames/TicketsCutting/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::TicketsCutting
{

using namespace Engine;

void Option::Describe(Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>().Add<&Option::_ticketTexture, &Option::CuttingAmount>();
}

} // namespace Tarmora::TicketsCutting
