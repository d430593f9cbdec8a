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
    const std::optional<QuorvikGameConfig> settings = Quorvik::GameSettings();
    if (!settings) {
        Engine::Log::Line("[RemoteController] The game keeps its own settings");
        co_return;
    }
    SceneLoader::Instance().SetLevelData(settings->LevelsList);
    LevelController::OnSequenceReplaced();
    GameConfig::Instance().SetGameConfigData(settings->GameConfig);
    GameConfig::Instance().SetGameMechanicsConfigData(settings->GameMechanicsConfig);
    _noThanksTextDelay = settings->NoThanksTextDelay;
    _noThanksTextFade = settings->NoThanksTextFade;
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
