/*
 * Takes over tuning from JSON and offers the mini-games' entries by mode. Both setters parse into
 * a temporary first and replace the member as a whole only when that worked.
 */
#include "core/config/GameConfig.h"

#include "core/config/JsonHelper.h"
#include "engine/objects/Guard.h"
#include "engine/objects/Values.h"

namespace Tarmora
{

// Builds a new map at each call, so keep the result when asking repeatedly. If the list holds two
// entries for one mode, the later one is passed over.
Engine::OrderedMap<GameModes, GameMechanicsData> GameConfig::GameMechanicsConfig() const
{
    Engine::OrderedMap<GameModes, GameMechanicsData> byMode;
    for (const GameMechanicsData& data : _gameMechanicsConfig)
        if (!byMode.Contains(data.GameMode))
            byMode[data.GameMode] = data;
    return byMode;
}

void GameConfig::SetGameConfigData(const std::string& json)
{
    Engine::Guard(this, [&] {
        if (const auto data = JsonHelper::Load<Tarmora::GameData>(json))
            _gameData = *data;
        else
            Engine::Log::Error("[GameConfig] Could not parse game data json");
        Engine::Log::Line("Game config: " + json);
    });
}

void GameConfig::SetGameMechanicsConfigData(const std::string& json)
{
    Engine::Guard(this, [&] {
        // An empty list counts as unreadable, so "[]" doesn't wipe the tuning in place.
        if (auto list = JsonHelper::LoadList<GameMechanicsData>(json); list && !list->empty())
            _gameMechanicsConfig = std::move(*list);
        else
            Engine::Log::Error("[GameConfig] Could not parse gameMechanicsConfig json");
        Engine::Log::Line("GameMechanicsConfig: " + json);
    });
}

void GameConfig::Describe(Engine::Fields<GameConfig>& fields)
{
    fields.Add<&GameConfig::_gameData, &GameConfig::_gameMechanicsConfig>();
}

} // namespace Tarmora
