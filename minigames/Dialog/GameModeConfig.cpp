/*
 * Describes an option's conversation list, on top of the fields of the base option.
 */
#include "minigames/Dialog/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::Dialog
{

using namespace Engine;

void Option::Describe(Fields<Option>& fields) { fields.Base<BaseGameModeOption>().Add<&Option::dialogOptions>(); }

} // namespace Tarmora::Dialog
