#pragma once

#include "core/config/ConfigAsset.h"
#include "core/config/GameData.h"
#include "engine/objects/OrderedMap.h"

#include <string>
#include <string_view>
#include <vector>

namespace Tarmora
{

// The game's tuning, and that of each mini-game.
class GameConfig final : public ConfigAsset<GameConfig>
{
public:
    static constexpr std::string_view ResourcePath = "Config/GameConfig";

    const Tarmora::GameData& GameData() const { return _gameData; }
    Tarmora::TaskViewType TaskViewType() const { return _gameData.TaskViewType; }
    const std::vector<GameMechanicsData>& GameMechanicsEditorConfig() const { return _gameMechanicsConfig; }
    // By mini-game; the first entry for one counts.
    Engine::OrderedMap<GameModes, GameMechanicsData> GameMechanicsConfig() const;

    // Take over tuning from outside; what can't be read changes nothing. Members that the text leaves out are zero.
    void SetGameConfigData(const std::string& json);
    void SetGameMechanicsConfigData(const std::string& json);

    static void Describe(Engine::Fields<GameConfig>& fields);

private:
    Tarmora::GameData _gameData;
    std::vector<GameMechanicsData> _gameMechanicsConfig;
};

} // namespace Tarmora
