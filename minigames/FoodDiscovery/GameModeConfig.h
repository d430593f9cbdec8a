#pragma once

#include "minigames/FoodDiscovery/Option.h"

#include <map>

namespace Tarmora::FoodDiscovery
{

// The lunches, and the insects that they may ask for.
class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{
public:
    std::map<InsectType, InsectData> GetInsectData() const;

    static void Describe(Engine::Fields<GameModeConfig>& fields);

private:
    std::vector<InsectData> _insectDatas;
};

} // namespace Tarmora::FoodDiscovery
