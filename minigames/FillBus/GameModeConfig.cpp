/*
 * Binds a level's fields to their stored data; the premium bus alone is optional, so a level may
 * omit it.
 */
#include "minigames/FillBus/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::FillBus
{

void Option::Describe(Engine::Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>()
        .Add<&Option::_defaultBus, &Option::_passengers, &Option::_premiumBusColor>()
        .AddOptional<&Option::_premiumBus>();
}

} // namespace Tarmora::FillBus
