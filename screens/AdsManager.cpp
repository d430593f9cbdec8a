/*
 * Puts the game's own conditions in front of the advertisement services. Rewarded videos and
 * interstitials first check their switch in LevelController, then run the connection check, and
 * only then ask for the ad. Banners skip the connection check.
 */
#include "screens/AdsManager.h"

#include "core/config/GameConfig.h"
#include "core/progress/LevelController.h"
#include "core/publisher/QuorvikInterstitial.h"
#include "core/services/ConnectionListener.h"
#include "engine/tasks/Flag.h"
#include "screens/boxes/InternetCheckMessageBox.h"
#include "screens/gameplay/GamePlayPage.h"

namespace Tarmora
{

using Ambrell::Services::Advertisements;
using Ambrell::UI::PageManager;

Engine::Task<AdsManager::State> AdsManager::ShowReward(std::string placement, bool isShowConfetti)
{
    // With rewarded ads switched off the caller gets Complete at once, as if a video had been
    // watched, so the reward is still given.
    if (!LevelController::ShowRewardAds)
        co_return State::Complete;
    co_await ShowPopup();
    const State state = co_await Advertisements::RewardedVideo.Show("ad_rewarded_" + placement);
    // Awaited before the state is returned, so the caller goes on only after the confetti.
    if (state == State::Complete && isShowConfetti)
        co_await ShowConfetti();
    co_return state;
}

Engine::Task<> AdsManager::ShowConfetti()
{
    // Not for a video that nobody has seen.
    if (LevelController::ShowRewardAds && PageManager::IsRegistered<GamePlayPage>())
        co_await PageManager::GetPage<GamePlayPage>()->ShowRewardConfetti();
}

Engine::Task<> AdsManager::ShowInterstitial(std::string placement)
{
    if (!LevelController::ShowInterstitial)
        co_return;
    co_await ShowPopup();
    const std::string fullPlacement = "ad_interstitial_" + placement;
    // Set before Show, so the placement is already in place while the ad is being shown.
    QuorvikInterstitial::AvailablePlacement = fullPlacement;
    co_await Advertisements::Interstitial.Show(fullPlacement);
}

void AdsManager::ShowBanner()
{
    if (LevelController::CanShowBanner())
        Advertisements::Banner.Show().Forget();
}

void AdsManager::HideBanner() { Advertisements::Banner.Hide(); }

Engine::Task<> AdsManager::ShowPopup()
{
    if (!GameConfig::Instance().GameData().ShowPopupInternetConnection)
        co_return;
    if (co_await ConnectionListener::CheckConnection())
        co_return;
    // The callers wait for this box but get no result from it, and ask for the ad afterwards
    // either way.
    co_await Ambrell::UI::MessageBoxManager::Open<InternetCheckMessageBox>(
        std::make_shared<Ambrell::UI::ViewParam>(InternetCheckMessageBox::IsShowFade, true));
}

} // namespace Tarmora
