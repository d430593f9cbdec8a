#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/objects/Assets.h"
#include "minigames/DutyRace/BagData.h"

#include <vector>

namespace Tarmora::DutyRace
{

// One race: a shop, and who runs through it with which bags.
class Option final : public BaseGameModeOption
{
public:
    Engine::LazyRef<Engine::SceneObject> LevelTemplate;
    Engine::LazyRef<Engine::SceneObject> CharacterTemplate;
    Engine::Color CameraBgrColor;
    // In the order in which they are filled.
    std::vector<DutyRace::BagData> BagData;

    static void Describe(Engine::Fields<Option>& fields);
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{
public:
    Engine::LazyRef<Engine::SceneObject> BagTemplate;

    static void Describe(Engine::Fields<GameModeConfig>& fields);
};

} // namespace Tarmora::DutyRace
