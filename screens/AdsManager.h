#pragma once

#include "base/Advertisements/Advertisements.h"
#include "engine/tasks/Task.h"

#include <string>

namespace Tarmora
{

// Where screens and mini-games ask for advertisements, by the short name of a placement:
//
//     if (co_await AdsManager::ShowReward("wrapping", true) != AdsManager::State::Complete)
//         PopupMessage::ShowNotAvailable(Object(), button->Position());
class AdsManager
{
public:
    using State = Ambrell::Services::RewardedVideo::State;

    // Only Complete earns the reward. With confetti, that answer comes only once it has begun to fall: whoever has
    // something to save asks for none, saves, and shows it afterwards.
    static Engine::Task<State> ShowReward(std::string placement, bool isShowConfetti);
    static Engine::Task<> ShowConfetti();
    static Engine::Task<> ShowInterstitial(std::string placement);

    // Only where banners are allowed.
    static void ShowBanner();
    static void HideBanner();

private:
    // Tells a player who is offline so, if the tuning asks for it. The request goes on in any case.
    static Engine::Task<> ShowPopup();
};

} // namespace Tarmora
