/*
 * Takes the player through a free spin, the offer of a second one for a video, and the way out.
 * OnOpenStart resets both wheels, and the content shows once opening is complete. The common
 * wheel's RotationFinished pays the stars, starts the countdown and leads to ChangeWheels; the VIP
 * wheel's pays and closes the page. In between the player declines or watches a video, after which
 * _isPremium moves the countdown to the other label. The date of the last payout is kept in
 * Preferences, and CanBeShown measures the wait from it.
 */
#include "screens/wheel/WheelPage.h"

#include "base/Text/Text.h"
#include "core/config/GameConfig.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Preferences.h"
#include "engine/platform/Text.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "screens/AdsManager.h"
#include "screens/gameplay/TransitionAnimation.h"
#include "screens/hud/FlightFx.h"
#include "screens/hud/StarsPanel.h"
#include "screens/menu/MainSceneController.h"
#include "screens/views/BlockerManager.h"
#include "screens/views/PopupMessage.h"
#include "screens/wheel/DailyWheel.h"
#include "screens/widgets/CancelButtonView.h"

namespace Tarmora
{

using namespace Engine;
using namespace std::chrono_literals;
using Ambrell::UI::BlockerManager;

namespace
{

constexpr const char* LastViewedKey = "PrevEnter";
constexpr const char* Placement = "daily_wheel";

constexpr Vector3 NoticePoint{0, 5, -25};
// In front of the notice.
constexpr float CoverZ = -27;

// As exact as a date that is kept.
UtcTime Now() { return std::chrono::floor<std::chrono::seconds>(Calendar::Utc()); }

std::string TwoDigits(std::int64_t number) { return (number < 10 ? "0" : "") + std::to_string(number); }

} // namespace

void WheelPage::Describe(Fields<WheelPage>& fields)
{
    fields.Base<Page>();
    fields.Add<&WheelPage::_camera, &WheelPage::_container, &WheelPage::_commonWheel, &WheelPage::_vipWheel,
               &WheelPage::_commonWheelHandler, &WheelPage::_vipWheelHandler, &WheelPage::_pointer,
               &WheelPage::_videoBadge, &WheelPage::_cancelButton, &WheelPage::_confetti>();
}

// --- When it is shown ---

const WheelData& WheelPage::ConfigData() { return GameConfig::Instance().GameData().WheelData; }

bool WheelPage::CanBeShown()
{
    // Read even when the wheel is switched off, because the first read stores the date from which
    // the wait counts.
    const UtcTime lastViewed = LastViewed();
    return ConfigData().ShowWheel && Now() - lastViewed >= std::chrono::minutes(ConfigData().Time);
}

bool WheelPage::CanBeShownBetweenLevels()
{
    // The last payout isn't asked about here, so the wait doesn't hold this showing back.
    return ConfigData().ShowWheel && LevelController::LevelLoop() == 0 &&
           LevelController::LevelNumber() == ConfigData().StartLevel;
}

UtcTime WheelPage::LastViewed()
{
    const UtcTime now = Now();
    // A date after now, as when the device's clock was set back, counts as none; otherwise the
    // wait would stretch until the clock caught up.
    if (const std::optional<UtcTime> kept = ParseDate(Preferences::GetText(LastViewedKey)); kept && *kept <= now)
        return *kept;
    SetLastViewed(now);
    return now;
}

void WheelPage::SetLastViewed(UtcTime time) { Preferences::SetText(LastViewedKey, DateText(time)); }

// --- Coming ---

void WheelPage::OnCreate()
{
    _cancelButton->Click.Add<&WheelPage::Decline>(*this);
    _commonWheel->RotationFinished.Add<&WheelPage::OnRotationFinished>(*this);
    _vipWheel->RotationFinished.Add<&WheelPage::OnRotationFinished>(*this);
    _vipWheel->VipButtonClicked.Add<&WheelPage::OnVipButtonClicked>(*this);
    _timer.Tick.Add<&WheelPage::ShowTimeLeft>(*this);
    TransitionAnimation::Shown.Add(*this, [this] { SetContentShown(false); });
}

void WheelPage::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>&)
{
    _isPremium = false;
    // An earlier ChangeWheels leaves it at 0.9; the VIP wheel's handler ends at 1 by itself.
    _commonWheelHandler->SetLocalScale(_defaultScale);
    _commonWheel->Init();
    _vipWheel->Init();
    _videoBadge->SetActive(true);
    _cancelButton->Hide();
    MainSceneController::Instance()->SetEnabled(false);
}

void WheelPage::OnOpenComplete()
{
    SetContentShown(true);
    StarsPanel::Instance()->SetEnabled(true);
}

void WheelPage::SetContentShown(bool isShown)
{
    // First: the sky measures itself by it.
    _camera->Object().SetActive(isShown);
    _container->SetActive(isShown);
}

// --- The two spins ---

Task<> WheelPage::OnRotationFinished(int reward, bool isPremium)
{
    if (!isPremium)
        _timer.StartTimer(std::chrono::minutes(ConfigData().Time) + 1s);
    SetLastViewed(Now());
    PlayerData::AddStars(reward, "WheelPage", _pointer->Position());
    // The stars land first, so neither the change of wheels nor the close cuts their flight short.
    co_await Until(&FlightFx::AnimationCompleted);
    if (!isPremium)
        co_return co_await ChangeWheels();
    co_await Delay(200ms);
    Close();
}

void WheelPage::ShowTimeLeft(Timer::TimeSpan left)
{
    Ambrell::UI::Text& label = *(_isPremium ? _vipWheel : _commonWheel)->ButtonText;
    label.SetScale(ButtonTextScaleForTimer);
    // Whole units, cut down: 3725 seconds give 01:02:05. Hours aren't wrapped, so 100 hours show
    // as 100:00:00.
    label.SetValue(Format("{0}:{1}:{2}", TwoDigits(left / 1h), TwoDigits(left / 1min % 60), TwoDigits(left / 1s % 60)));
}

Task<> WheelPage::ChangeWheels()
{
    // The common wheel is swapped out at its smallest; the VIP wheel then overshoots to 1.3 and
    // settles, 0.55 seconds in all.
    co_await ScaleTo(_commonWheelHandler, _minScale, 0.3f);
    _commonWheel->SetEnabled(false);
    _vipWheel->SetEnabled(true);
    co_await ScaleTo(_vipWheelHandler, _maxScale, 0.15f);
    co_await ScaleTo(_vipWheelHandler, _defaultScale, 0.1f);
    AnalyticsController::TrackRewardedOffer(Placement);
    // A quick player has taken the offer by now.
    if (!_isPremium)
        _cancelButton->ShowAndEnable();
}

Task<> WheelPage::OnVipButtonClicked()
{
    // Both buttons are shut before the wait, so that no second video is asked for and the page
    // isn't declined while one runs. On a result other than Complete they open again, and the
    // player may retry or decline.
    _vipWheel->SetButtonEnabled(false);
    _cancelButton->SetLocked(true);
    if (co_await AdsManager::ShowReward(Placement, false) != AdsManager::State::Complete) {
        _vipWheel->SetButtonEnabled(true);
        _cancelButton->SetLocked(false);
        co_return PopupMessage::ShowNotAvailable(Object(), NoticePoint);
    }
    // ChangeWheels may still be running; it reads this before showing the cancel button, which
    // would otherwise come back.
    _isPremium = true;
    _confetti->Play();
    AnalyticsController::SelectPremiumWheelTrackItem(AnalyticsController::SourceKind::Ads);
    _cancelButton->Hide();
    _videoBadge->SetActive(false);
    _vipWheel->Available = true;
    _vipWheel->RotateWheel();
    // After RotateWheel, which draws the prize at once; earlier, Reward() would give 0 or the last
    // showing's prize.
    PlayerData::SaveAhead(_vipWheel->Reward());
}

// --- Going ---

void WheelPage::Decline()
{
    AnalyticsController::PremiumWheelItemLoss(AnalyticsController::SourceKind::Ads);
    _cancelButton->Hide();
    Close();
}

Task<> WheelPage::Leave()
{
    // Before either way out, so that no tick writes to the labels of a closed page.
    _timer.StopTimer();
    if (!ShowCloseAnimation)
        co_return CompleteAnimationClose();

    const auto turn = BlockerManager::Show();
    const Ref<TransitionAnimation> cover = co_await TransitionAnimation::Cover(CoverZ);
    // Done behind the cover, so the player doesn't see the page vanish; the close is reported
    // before the cover lifts.
    MoveOffScreen();
    CompleteAnimationClose();
    Scene::Named(MainSceneController::SceneName)->SetActive();
    co_await TransitionAnimation::Uncover(cover);
    BlockerManager::Hide(turn);
}

} // namespace Tarmora
