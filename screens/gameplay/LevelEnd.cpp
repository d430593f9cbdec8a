#include "screens/gameplay/LevelEnd.h"

#include "core/VibrationManager.h"
#include "core/config/SceneLoader.h"
#include "core/modes/BaseGameMode.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/tasks/All.h"
#include "engine/tasks/Flag.h"
#include "engine/tasks/Waits.h"
#include "screens/AdsManager.h"
#include "screens/gameplay/GamePlayPage.h"

namespace Tarmora
{

using namespace Engine;
using namespace std::chrono_literals;
using Ambrell::UI::BlockerManager;

void LevelEnd::Describe(Fields<LevelEnd>& fields) { fields.Add<&LevelEnd::_page, &LevelEnd::_confettiFx>(); }

void LevelEnd::OnCreated()
{
    // Or a game that is ended now would offer the keepsake again, and take its price again.
    PlayerData::ReceivedReward.Add(*this, [] { SaveProgress(); });
}

void LevelEnd::SaveProgress()
{
    PlayerData::SaveData();
    LevelController::SaveData();
}

LevelEnd::Passed LevelEnd::CountLevel()
{
    Passed level{.Loop = LevelController::LevelLoop(), .Day = LevelController::Day()};
    level.Level = LevelController::IncrementLevel().OldLevel;
    level.IsReward = SceneLoader::Instance().GetRewardModel(level.Loop, level.Level).has_value();
    level.IsLast = LevelController::CycleLevelsIsOver(level.Level, level.Loop);
    // Otherwise a new start would pass over the keepsake, or the end of the loop.
    if (!level.IsReward && !level.IsLast)
        SaveProgress();
    return level;
}

// --- A win ---

Task<> LevelEnd::Win()
{
    AnalyticsController::LevelCompleted(_page->GameModeName(), LevelController::GlobalLevel(),
                                        PlayerData::CharacterType(), LevelController::Day());
    // With the stars that were picked up on the way.
    PlayerData::SaveData();
    const auto turn = BlockerManager::Show();
    VibrationManager::Vibrate(Ambrell::HapticType::Success);
    _confettiFx->Play();
    const Task<> closing = _page->_currentGameMode->Close();
    co_await All(closing, Delay(Seconds(_confettiFx->StartLifetime.Max)), ShowGiftPopup(turn));
    BlockerManager::Hide(turn);
}

Task<> LevelEnd::ShowGiftPopup(BlockerManager::Turn turn)
{
    co_await Delay(400ms);
    const Passed level = CountLevel();
    BlockerManager::Hide(turn);
    if (level.IsLast)
        AfterLastLevel(level);
    else
        LoadNextLevel(level, true).Forget();
}

// --- A defeat ---

void LevelEnd::Lose(bool) { _page->ChangeLevel(true).Forget(); }

// --- The way on ---

void LevelEnd::AfterLastLevel(Passed level) { LoadNextLevel(level, true).Forget(); }

Task<> LevelEnd::LoadNextLevel(Passed level, bool withInterstitialAds)
{
    if (level.IsLast)
        co_return co_await LoadNextCycle(withInterstitialAds);
    if (withInterstitialAds)
        co_await AdsManager::ShowInterstitial("next_level");
    co_await _page->ChangeLevel(true);
}

Task<> LevelEnd::LoadNextCycle(bool withInterstitialAds)
{
    // A VIP loop is passed over.
    const bool isVip = SceneLoader::Instance().IsVipLoop(LevelController::LevelLoop() + 1);
    LevelController::IncrementLoop(isVip, isVip);
    if (withInterstitialAds)
        co_await AdsManager::ShowInterstitial("next_cycle");
    _page->Leave();
}

} // namespace Tarmora
