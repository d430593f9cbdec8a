/*
 * Adds the option's four object references to the fields that its base class describes.
 */
#include "minigames/Runner/ModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::Runner
{

void Option::Describe(Engine::Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>();
    fields.Add<&Option::Character, &Option::Pack, &Option::DefaultSuitcase, &Option::PremiumSuitcase>();
}

} // namespace Tarmora::Runner
