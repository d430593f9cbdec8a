/*
 * Puts the inherited name and character before the option's own template in the field list.
 */
#include "core/config/DefaultGameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

void DefaultGameModeOption::Describe(Engine::Fields<DefaultGameModeOption>& fields)
{
    fields.Base<BaseGameModeOption>().Add<&DefaultGameModeOption::_optionTemplate>();
}

} // namespace Tarmora
