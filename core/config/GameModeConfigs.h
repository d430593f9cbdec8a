#pragma once

#include "core/config/BaseGameModeConfig.h"
#include "core/config/ConfigAsset.h"
#include "engine/objects/OrderedMap.h"

#include <optional>
#include <string_view>

namespace Tarmora
{

// The settings of every mini-game. One that isn't listed can't be played, and its levels are passed over.
class GameModeConfigs final : public ConfigAsset<GameModeConfigs>
{
public:
    using Configs = Engine::OrderedMap<Tarmora::GameModes, Engine::Ref<BaseGameModeConfig>>;

    static constexpr std::string_view ResourcePath = "LevelsConfig/GameModeConfigs";

    const Configs& GameModes() const { return _gameModes; }

    // None if there are none for that mini-game, or if they are of another class.
    template<class T = BaseGameModeConfig>
    static Engine::Ref<T> GetModeConfig(Tarmora::GameModes mode)
    {
        const Engine::Ref<BaseGameModeConfig>* config = Instance()._gameModes.Find(mode);
        return config ? dynamic_cast<T*>(config->Get()) : nullptr;
    }

    // What a level of that mini-game loads. None if it can't be played.
    static std::optional<Ambrell::SceneReference> SceneOf(Tarmora::GameModes mode);

    static void Describe(Engine::Fields<GameModeConfigs>& fields);

private:
    Configs _gameModes;
};

} // namespace Tarmora
