/*
 * Registers core classes with the engine and puts the static state of settings, vibration, levels,
 * modes, player data and remote tuning back to its starting values. The reset also empties the
 * events, so whoever listened before has to subscribe again.
 */
#include "core/Core.h"

#include "core/VibrationManager.h"
#include "core/config/DefaultGameModeConfig.h"
#include "core/config/GameConfig.h"
#include "core/config/GameModeConfigs.h"
#include "core/config/LevelCycleConfig.h"
#include "core/config/RemoteController.h"
#include "core/config/SceneLoader.h"
#include "core/kit/UIPanel.h"
#include "core/modes/BaseGameMode.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/saves/Settings.h"
#include "engine/objects/Values.h"

namespace Tarmora
{

void RegisterCore()
{
    Engine::ComponentTypes::Add<BaggageSorting::Indicator, BaggageSorting::UIPanel>();
    Engine::AssetTypes::Add<DefaultGameModeConfig, GameConfig, GameModeConfigs, LevelCycleConfig, SceneLoader>();
}

void ResetCore()
{
    Settings::_data = {};
    // Always answers true, so vibration is on until Init names somebody else to ask.
    VibrationManager::_isEnabled = &VibrationManager::Always;
    // A frame number kept from before could equal a new one and swallow the first pulse of its
    // kind.
    VibrationManager::_lastFrames.clear();

    LevelController::_road = {};
    LevelController::ChangedCycle.Clear();
    LevelController::ShowInterstitial = LevelController::ShowRewardAds = LevelController::ShowBanner = true;
    LevelController::IsDebugLevel = false;

    BaseGameMode::Pause = BaseGameMode::SkippedLevel = false;

    PlayerData::_data = {};
    PlayerData::StarsChanged.Clear();
    PlayerData::ReceivedReward.Clear();

    RemoteController::_noThanksTextDelay = 1.25f;
    RemoteController::_noThanksTextFade = 0.9f;
}

} // namespace Tarmora
