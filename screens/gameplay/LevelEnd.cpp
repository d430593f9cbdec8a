/*
 * Takes a finished level to whatever comes after it: it counts the level, shows the popups and
 * then tells the page to change level or to leave. Win and Lose are the two entrances; from there
 * the player's buttons drive the way on, through callbacks and detached tasks. A Passed, filled
 * once at the count, is handed from step to step, because LevelController has moved on to the next
 * level by then. An ordinary level is saved as soon as it is counted, while one that offers a
 * keepsake or ends the loop is not yet.
 */
#include "screens/gameplay/LevelEnd.h"

#include "core/VibrationManager.h"
#include "core/config/GameConfig.h"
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
#include "screens/RateUsManager.h"
#include "screens/gameplay/GamePlayPage.h"
#include "screens/gameplay/TransitionAnimation.h"
#include "screens/offers/RoulettePopup.h"
#include "screens/offers/VipLoopPopup.h"
#include "screens/popups/ChancePopup.h"
#include "screens/popups/DefeatPopup.h"
#include "screens/popups/GiftVictoryPopup.h"
#include "screens/wheel/WheelPage.h"

namespace Tarmora
{

using namespace Engine;
using namespace std::chrono_literals;
using Ambrell::UI::BlockerManager;
using Ambrell::UI::PopupManager;
using Ambrell::UI::ViewParam;

void LevelEnd::Describe(Fields<LevelEnd>& fields)
{
    fields.Add<&LevelEnd::_page, &LevelEnd::_confettiFx, &LevelEnd::_sky>();
}

void LevelEnd::OnCreated()
{
    // Or a game that is ended now would offer the keepsake again, and take its price again.
    PlayerData::ReceivedReward.Add(*this, [] { SaveProgress(); });
    // Only once the cover hides everything: taken away earlier, the sky would bare the old level.
    TransitionAnimation::Shown.Add(*this, [this] { _sky->SetActive(false); });
}

void LevelEnd::SaveProgress()
{
    PlayerData::SaveData();
    LevelController::SaveData();
}

// Moves the progress on by one level and describes the one that was left. Loop and Day are read
// first, since they must be those of the ended level. Call it once for each ended level, as a
// second call would count another one.
LevelEnd::Passed LevelEnd::CountLevel()
{
    Passed level{.Loop = LevelController::LevelLoop(), .Day = LevelController::Day()};
    level.Level = LevelController::IncrementLevel().OldLevel;
    level.IsReward = SceneLoader::Instance().GetRewardModel(level.Loop, level.Level).has_value();
    level.IsLast = LevelController::CycleLevelsIsOver(level.Level, level.Loop);
    // Otherwise a new start would pass over the keepsake, or the end of the loop. Until the player has answered, the
    // stars that were picked up in the level don't last either: it is played again.
    if (!level.IsReward && !level.IsLast)
        SaveProgress();
    return level;
}

// --- A win ---

Task<> LevelEnd::Win()
{
    // Reported before ShowGiftPopup counts the level, so GlobalLevel is still that of the level
    // just won.
    AnalyticsController::LevelCompleted(_page->GameModeName(), LevelController::GlobalLevel(),
                                        PlayerData::CharacterType(), LevelController::Day());
    // ShowGiftPopup ends this same turn when the popup has opened. The Hide below would come too
    // late for that: All also waits for the popup to close, and the player has to touch it first.
    const auto turn = BlockerManager::Show();
    VibrationManager::Vibrate(Ambrell::HapticType::Success);
    _confettiFx->Play();
    const Task<> closing = _page->CurrentGameMode()->Close();
    co_await All(closing, Delay(Seconds(_confettiFx->StartLifetime.Max)), ShowVictoryPopup(turn));
    BlockerManager::Hide(turn);
}

Task<> LevelEnd::ShowVictoryPopup(BlockerManager::Turn turn)
{
    co_await Delay(400ms);
    co_await ShowGiftPopup(turn);
}

Task<> LevelEnd::ShowGiftPopup(BlockerManager::Turn turn)
{
    const Passed level = CountLevel();
    // Copies of a Flag share one state: the popup's callback raises its copy, and the wait below
    // ends.
    const Flag isClosing;
    const auto param = std::make_shared<ViewParam>();
    param->Add(GiftVictoryPopup::LevelKey, level.Level);
    param->Add(GiftVictoryPopup::RewardKey, SceneLoader::Instance().GetRewardModel(level.Loop, level.Level));
    // With a keepsake on offer, one of these three callbacks leads on: taken, the player leaves
    // the page; declined, the next level comes. Without one, the code after the wait does it.
    param->Add(GiftVictoryPopup::AdsButtonKey, *this, [this] { _page->Leave(); });
    param->Add(GiftVictoryPopup::StarsButtonKey, *this, [this] { _page->Leave(); });
    param->Add(GiftVictoryPopup::CancelButtonKey, *this, [this, level] { LoadNextLevel(level, true).Forget(); });
    param->Opened.Add(*this, [this, turn] {
        BlockerManager::Hide(turn);
        _sky->SetActive(true);
    });
    param->Close.Add(*this, [isClosing] { isClosing.Raise(); });
    PopupManager::Open<GiftVictoryPopup>(param);
    co_await isClosing;

    // There the player's answer has led on.
    if (level.IsReward)
        co_return;
    // The loop's end is checked before the wheel, so a last level doesn't lead there even when the
    // wheel is due.
    if (level.IsLast)
        ShowRoulettePopup(level);
    else if (!GamePlayPage::IsAlone() && WheelPage::CanBeShownBetweenLevels())
        ShowWheel();
    else
        LoadNextLevel(level, true).Forget();
}

// --- A defeat ---

void LevelEnd::Lose(bool freeRestart)
{
    const auto param = std::make_shared<ViewParam>(ChancePopup::FreeRestart, freeRestart);
    param->Add(ChancePopup::RetryButtonKey, *this, [this] { _page->ChangeLevel(true).Forget(); });
    param->Add(ChancePopup::CancelButtonKey, *this, [this] { GiveUp(); });
    param->Opened.Add(*this, [this] { _sky->SetActive(true); });
    PopupManager::Open<ChancePopup>(param);
}

// A level given up moves the progress on just as a win does. The global level is read before
// CountLevel shifts it, and both reports get that number.
void LevelEnd::GiveUp()
{
    _page->CurrentGameMode()->GiveUp();
    const int globalLevel = LevelController::GlobalLevel();
    const Passed level = CountLevel();
    AnalyticsController::LevelCompleted(_page->GameModeName(), globalLevel, PlayerData::CharacterType(),
                                        LevelController::Day());
    AnalyticsController::TrackLevelFailed(_page->GameModeName(), globalLevel);
    if (level.IsLast)
        return ShowRoulettePopup(level);

    const auto param = std::make_shared<ViewParam>(DefeatPopup::LevelKey, level.Level);
    // Straight to the page, so neither the rating question nor an interstitial comes up after this
    // popup.
    param->Closed.Add(*this, [this] { _page->ChangeLevel(true).Forget(); });
    PopupManager::Open<DefeatPopup>(param, true);
}

// --- The way on ---

void LevelEnd::ShowRoulettePopup(Passed level)
{
    if (GamePlayPage::IsAlone())
        return LoadNextLevel(level, true).Forget();
    // The day comes from Passed, as it was before the count. The ads button passes false below, so
    // that it doesn't ask for an interstitial as well; the stars pass true.
    const auto param = std::make_shared<ViewParam>(RoulettePopup::LastDayKey, level.Day);
    param->Add(RoulettePopup::AdsButtonKey, *this, [this, level] { LoadNextLevel(level, false).Forget(); });
    param->Add(RoulettePopup::StarsKey, *this, [this, level] { LoadNextLevel(level, true).Forget(); });
    PopupManager::Open<RoulettePopup>(param, true);
}

// The page comes back after it, with the next level and under its own cover.
void LevelEnd::ShowWheel()
{
    WheelPage::ShowCloseAnimation = false;
    Ambrell::UI::PageManager::Open<WheelPage>();
}

Task<> LevelEnd::LoadNextLevel(Passed level, bool withInterstitialAds)
{
    // The keepsake was declined; there is nothing left to win here.
    if (level.IsReward)
        SaveProgress();
    // The count has moved on already, so the question is asked with the loop and level that
    // LevelController holds now, not with those in Passed.
    if (!GamePlayPage::IsAlone())
        co_await RateUsManager::TryShowPopup(LevelController::LevelLoop(), LevelController::LevelNumber());
    if (level.IsLast)
        co_return co_await LoadNextCycle(withInterstitialAds);
    if (withInterstitialAds)
        co_await AdsManager::ShowInterstitial("next_level");
    co_await _page->ChangeLevel(true);
}

// The loop is stepped once on either branch: here, or in the VIP popup's callback. With a VIP loop
// next, the player's answer alone decides about the interstitial, and taking the loop means none.
Task<> LevelEnd::LoadNextCycle(bool withInterstitialAds)
{
    if (LevelController::Road().IsVipNext())
        withInterstitialAds = !co_await ShowVipLoopPopup();
    else
        LevelController::IncrementLoop(false, false);
    if (withInterstitialAds)
        co_await AdsManager::ShowInterstitial("next_cycle");
    _page->Leave();
}

Task<bool> LevelEnd::ShowVipLoopPopup()
{
    const Flag isTaken;
    const auto choose = [isTaken](bool takesVip) {
        if (takesVip)
            isTaken.Raise();
        LevelController::IncrementLoop(true, !takesVip);
    };
    const auto param =
        std::make_shared<ViewParam>(VipLoopPopup::CharacterTypeKey, LevelController::GetNextCharacterCycle());
    // Without settings for the next loop the popup gets no name.
    if (const SettingModel* const next = LevelController::GetNextSettingData())
        param->Add(VipLoopPopup::CharacterNameKey, LevelController::GetCharacterName(next->CharacterType));
    param->Add(VipLoopPopup::NextButtonKey, [choose] { choose(true); });
    // What cancelling does is configured: with BreakGetVipButton set it calls choose(true), the
    // same as the other button, and the task then returns true.
    param->Add(VipLoopPopup::CancelButtonKey,
               [choose] { choose(GameConfig::Instance().GameData().BreakGetVipButton); });
    co_await PopupManager::Open<VipLoopPopup>(param, true);
    co_return isTaken.IsRaised();
}

} // namespace Tarmora
