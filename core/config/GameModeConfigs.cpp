#include "core/config/GameModeConfigs.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

void GameModeConfigs::Describe(Engine::Fields<GameModeConfigs>& fields) { fields.Add<&GameModeConfigs::_gameModes>(); }

} // namespace Tarmora
