/*
 * Waits until the publisher's settings are ready, then spreads them over the game: the delays stay
 * here, the levels go to SceneLoader and the rest to GameConfig. Without settings from the
 * publisher the game's own remain. In both cases the player's level is looked at last, once the
 * sequence of loops is settled.
 */
#include "core/config/RemoteController.h"

#include "core/config/GameConfig.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/publisher/Quorvik.h"
#include "engine/tasks/Waits.h"

#include <utility>

namespace Tarmora
{

Engine::Task<> RemoteController::Init()
{
    co_await Engine::Until([] { return Quorvik::IsRemoteConfigInitialized(); });
    if (std::optional<QuorvikGameConfig> settings = Quorvik::GameSettings())
        Apply(*std::move(settings));
    else
        Engine::Log::Line("[RemoteController] The game keeps its own settings");
    LevelController::LeaveMissingLevel();
}

void RemoteController::Apply(QuorvikGameConfig settings)
{
    // Stored first, as the steps below read from the stored copy. The check is written as a
    // negation so that NaN fails it, too. A number out of range isn't clamped but gets its
    // default: 61 does not become 60.
    _settings = std::move(settings);
    // With any other number nobody could decline an offer.
    for (const auto number : {&QuorvikGameConfig::NoThanksTextDelay, &QuorvikGameConfig::NoThanksTextFade})
        if (!(_settings.*number >= 0 && _settings.*number <= 60))
            _settings.*number = QuorvikGameConfig().*number;
    SceneLoader::Instance().SetLevelData(_settings.LevelsList);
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
    // English, Default and any number outside the enumeration end here.
    default:
        return 9;
    }
}

} // namespace Tarmora
