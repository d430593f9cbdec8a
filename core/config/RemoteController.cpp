#include "core/config/RemoteController.h"

#include "core/config/GameConfig.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/publisher/Quorvik.h"
#include "engine/tasks/Waits.h"

namespace Tarmora
{

Engine::Task<> RemoteController::Init()
{
    co_await Engine::Until([] { return Quorvik::IsRemoteConfigInitialized(); });
    std::optional<QuorvikGameConfig> settings = Quorvik::GameSettings();
    if (!settings) {
        Engine::Log::Line("[RemoteController] The game keeps its own settings");
        co_return;
    }
    _settings = *std::move(settings);
    SceneLoader::Instance().SetLevelData(_settings.LevelsList);
    LevelController::OnSequenceReplaced();
    GameConfig::Instance().SetGameConfigData(_settings.GameConfig);
    GameConfig::Instance().SetGameMechanicsConfigData(_settings.GameMechanicsConfig);
}

int RemoteController::GetLanguage(LanguagesUsed languages)
{
    switch (languages) {
    case LanguagesUsed::Chinese:
        return 2052;
    case LanguagesUsed::Russian:
        return 25;
    default:
        return 9;
    }
}

} // namespace Tarmora
