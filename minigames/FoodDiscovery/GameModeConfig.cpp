/*
 * Turns the configured list of insects into a map by type, built anew on each call.
 */
#include "minigames/FoodDiscovery/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void GameModeConfig::Describe(Fields<GameModeConfig>& fields)
{
    fields.Base<BaseGameModeConfigOptions>().Add<&GameModeConfig::_insectDatas>();
}

std::map<InsectType, InsectData> GameModeConfig::GetInsectData() const
{
    std::map<InsectType, InsectData> byType;
    // emplace keeps the first entry of a type, so a later duplicate is ignored.
    for (const InsectData& data : _insectDatas)
        byType.emplace(data.InsectType, data);
    return byType;
}

} // namespace Tarmora::FoodDiscovery
