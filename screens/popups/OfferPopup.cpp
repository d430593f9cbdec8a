/*
 * Runs one offer from terms that a derived class returns from Prepare. The buttons stay out of use
 * until the opening is complete; then Accept shows a video, unless the offer is free, and Decline
 * ends it at once. Closing undoes what the showing has attached to the button and empties the
 * terms.
 */
#include "screens/popups/OfferPopup.h"

#include "base/Text/Text.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "screens/AdsManager.h"
#include "screens/views/PopupMessage.h"
#include "screens/views/ViewParamExtensions.h"
#include "screens/widgets/CancelButtonView.h"
#include "screens/widgets/PressButton.h"
#include "screens/widgets/Reveal.h"

namespace Tarmora
{

void OfferPopup::OnCreate()
{
    ChoreographedPopup::OnCreate();
    _cancelButton->Click.Add<&OfferPopup::Decline>(*this);
}

void OfferPopup::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    _cancelOnClick = GetValueOrDefault(viewParam, CancelButtonKey);
    _cancelButton->Hide();
    // The lines below and Choreograph use the button unchecked, so Prepare has to name one.
    _terms = Prepare(viewParam);
    _terms.Button->SetEnabled(false);
    // The button comes with the terms, so its handler is added at each showing and removed in
    // OnCloseStart.
    _terms.Button->Click.Add<&OfferPopup::Accept>(*this);
}

void OfferPopup::Choreograph(const Engine::TweenSequence& opening)
{
    opening.Insert(HeadingTime, Reveal::Heading(*_topText))
        .Insert(ButtonTime,
                Reveal::MainButton(*_terms.Button, _terms.IsFree ? Engine::Ref<Engine::ParticleSystem>() : _starFx));
    // Reported once the opening has played to its end, not when it begins.
    if (!_terms.IsFree)
        opening.OnCompleted(*this, [this] { AnalyticsController::TrackRewardedOffer(_terms.Placement); });
}

void OfferPopup::OnOpenComplete()
{
    _cancelButton->ShowAndEnable();
    EnableButtons(true);
}

Engine::Task<> OfferPopup::Accept()
{
    // Ties the rest to this showing: a video that outlasts it must not go on to use terms that
    // OnCloseStart has emptied.
    co_await Engine::StopWith(Showing());
    EnableButtons(false);
    // For a free offer the left side decides, and no video is asked for.
    if (_terms.IsFree || co_await AdsManager::ShowReward(_terms.Placement, false) == AdsManager::State::Complete) {
        if (_terms.OnEarned)
            Engine::Guard(this, _terms.OnEarned);
        if (_terms.IsShowConfetti) {
            _starFx->Stop();
            _cancelButton->Hide();
            Reveal::Dismiss(_terms.Button->Object());
            co_await AdsManager::ShowConfetti();
        }
        Conclude(_terms.OnAccepted);
    } else {
        EnableButtons(true);
        PopupMessage::ShowNotAvailable(Object(), _terms.Button->Position());
    }
}

void OfferPopup::Decline()
{
    EnableButtons(false);
    Conclude(_cancelOnClick);
}

void OfferPopup::EnableButtons(bool value)
{
    _cancelButton->SetLocked(!value);
    _terms.Button->SetEnabled(value);
}

void OfferPopup::OnCloseStart()
{
    ChoreographedPopup::OnCloseStart();
    _starFx->Stop();
    _cancelButton->Hide();
    _terms.Button->StopBounceAnimation();
    // Has to come before the terms are emptied, as they hold the button.
    _terms.Button->Click.Remove<&OfferPopup::Accept>(*this);
    _terms = {};
    _cancelOnClick = {};
}

void OfferPopup::Describe(Engine::Fields<OfferPopup>& fields)
{
    fields.Add<&OfferPopup::_topText, &OfferPopup::_cancelButton, &OfferPopup::_starFx>();
}

} // namespace Tarmora
