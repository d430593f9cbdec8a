/*
 * Pays out stars, either the plain 50 or 50 times the multiplier at which the needle is stopped
 * after a completed video. OnOpenStart takes the two actions and resets what an earlier showing
 * changed, Choreograph sets the needle swinging, and OnOpenComplete lets the buttons take presses.
 * Both buttons end in Pay, which adds the stars, waits for their flight and then concludes with
 * the action that belongs to the button. Both tasks are tied to Showing(), so closing the popup
 * stops them.
 */
#include "screens/offers/RoulettePopup.h"

#include "base/Text/Text.h"
#include "base/TextLocalizationCore/Texts.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "screens/AdsManager.h"
#include "screens/hud/FlightFx.h"
#include "screens/offers/Roulette.h"
#include "screens/views/PopupMessage.h"
#include "screens/views/ViewParamExtensions.h"
#include "screens/widgets/AnimatedPanels.h"
#include "screens/widgets/PressButton.h"
#include "screens/widgets/Reveal.h"

namespace Tarmora
{

using namespace Engine;
using Ambrell::Localization::Texts;

namespace
{

constexpr const char* Placement = "stars_multiply";

std::string Heading(int day)
{
    const bool isVip = SceneLoader::Instance().IsVipLoop(LevelController::LevelLoop());
    return Format("<s=1.4><c=yellow>{0}</c></s><br>{1}!",
                  isVip ? std::string(Texts::VIP) : Format("{0} {1}", Texts::Level.Value(), day),
                  Texts::Completed.Value());
}

// The scale drops to 0 as soon as the step is built, not when its turn comes, so a part that is
// inserted at 0.6 seconds stays unseen until then.
Tween GrowIn(SceneObject& object)
{
    return ScaleTo(object.SetLocalScale(0), 1, Reveal::Duration * 1.1f).Ease(Ease::OutBack);
}

} // namespace

void RoulettePopup::Describe(Fields<RoulettePopup>& fields)
{
    using Self = RoulettePopup;
    fields.Add<&Self::_topText, &Self::roulette, &Self::_rouleteTransform, &Self::_adsButton, &Self::_starsButton,
               &Self::_countStarsButtonText, &Self::_countStarsText, &Self::_videoBadge, &Self::_starFx>();
}

void RoulettePopup::OnCreate()
{
    ChoreographedPopup::OnCreate();
    // TakeForVideo moves this button to the other one's place, so the original position is kept
    // here for OnOpenStart to restore.
    _adsButtonPlace = _adsButton->LocalPosition();
    _adsButton->Click.Add<&RoulettePopup::TakeForVideo>(*this);
    _starsButton->Click.Add(*this, [this] { Pay(CountStars, _starsOnClick).Forget(); });
    _countStarsText->SetValue(Format("<s=1.3><q=Stars></s> {0}", CountStars));
    // Must be subscribed before the first Init, whose Changed event fills in the first amount.
    roulette->Changed.Add<&RoulettePopup::ShowAmount>(*this);
}

void RoulettePopup::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    _adsOnClick = GetValueOrDefault(viewParam, AdsButtonKey);
    _starsOnClick = GetValueOrDefault(viewParam, StarsKey);
    _topText->SetValue(Heading(GetValueOrDefault(viewParam, LastDayKey)));
    // The needle starts in the middle zone, so the video button first offers 4 times 50, which is
    // 200 stars.
    roulette->Init({2, 3, 4, 3, 2});
    _videoBadge->SetActive(true);
    _adsButton->Object().SetLocalPosition(_adsButtonPlace);
    EnableButtons(false);
}

void RoulettePopup::Choreograph(const TweenSequence& opening)
{
    const AnimatedPanels dial(*_rouleteTransform);
    // The dial's fade begins only at 0.2 seconds; without this it would start from whatever alpha
    // the last showing left.
    dial.SetAlpha(0);
    DimBackground(opening);
    opening.Insert(0, Reveal::Heading(*_topText))
        .InsertCallback(0.1f, *roulette, &Roulette::Play)
        .Insert(0.2f, GrowIn(*_rouleteTransform))
        .Insert(0.2f, dial.TweenFade(1, Reveal::Duration, 0, Ease::OutBack))
        .Insert(0.35f, Reveal::MainButton(*_adsButton, _starFx))
        .Insert(0.6f, GrowIn(_starsButton->Object()));
}

void RoulettePopup::OnOpenComplete()
{
    AnalyticsController::TrackRewardedOffer(Placement);
    EnableButtons(true);
}

void RoulettePopup::ShowAmount(int factor)
{
    // Changed comes at every step of the swing, but the amount differs only when the needle enters
    // a zone with another multiplier, so the text is left alone in between.
    if (std::string amount = std::to_string(factor * CountStars); amount != _countStarsButtonText->Value())
        _countStarsButtonText->SetValue(std::move(amount));
}

void RoulettePopup::EnableButtons(bool value)
{
    _adsButton->SetEnabled(value);
    _starsButton->SetEnabled(value);
}

Task<> RoulettePopup::TakeForVideo()
{
    co_await StopWith(Showing());
    // Disabled before the video is awaited, so that neither button can start a second payment
    // meanwhile.
    EnableButtons(false);
    // The prize is fixed before the video starts: a needle stopped on 3 gives 150 stars, however
    // long the video takes.
    const int stars = roulette->Stop() * CountStars;
    if (co_await AdsManager::ShowReward(Placement, false) == AdsManager::State::Complete) {
        // Saved before the confetti and the flight, both of which take time and can be cut short
        // by closing.
        PlayerData::SaveAhead(stars);
        LevelController::SaveData();
        // What is left of the buttons is the prize, and it goes to where the stars fly from.
        _videoBadge->SetActive(false);
        _starFx->Stop();
        Reveal::Dismiss(_starsButton->Object());
        MoveLocal(_adsButton->Object(), _starsButton->LocalPosition(), 0.4f).Ease(Ease::InOutSine);
        co_await AdsManager::ShowConfetti();
        co_return co_await Pay(stars, _adsOnClick);
    }
    // Without a completed video nothing is paid: the needle swings on from where it stopped, and
    // both choices are open again.
    roulette->Play();
    EnableButtons(true);
    PopupMessage::ShowNotAvailable(Object(), _adsButton->Position(), 14);
}

// The action is taken by value because OnCloseStart empties the members. The plain button comes
// here directly, with the needle still swinging and the buttons enabled, so both are stopped here
// even though TakeForVideo has already done so on its own path.
Task<> RoulettePopup::Pay(int stars, Action then)
{
    co_await StopWith(Showing());
    EnableButtons(false);
    roulette->Stop();
    PlayerData::AddStars(stars, "RoulettePopup", _starsButton->Position());
    // With them the loop's last level counts. Only a game that is killed between the two files will pay for it again.
    LevelController::SaveData();
    _starFx->Stop();
    _adsButton->StopBounceAnimation();
    for (SceneObject* button : {&_adsButton->Object(), &_starsButton->Object()})
        Reveal::Dismiss(*button);
    co_await Until(&FlightFx::AnimationCompleted);
    Conclude(std::move(then));
}

void RoulettePopup::OnCloseStart()
{
    // The base cancels Showing() first, which ends a task that is still waiting.
    ChoreographedPopup::OnCloseStart();
    _starFx->Stop();
    _adsButton->StopBounceAnimation();
    roulette->Stop();
    _adsOnClick = _starsOnClick = {};
}

} // namespace Tarmora
