/*
 * Describes the fields shared by all options; derived ones include them through Base.
 */
#include "core/config/BaseGameModeConfigOptions.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

void BaseGameModeOption::Describe(Engine::Fields<BaseGameModeOption>& fields)
{
    fields.Add<&BaseGameModeOption::_name, &BaseGameModeOption::_characterType>();
}

} // namespace Tarmora
