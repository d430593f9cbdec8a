/*
 * Fills an offer from the opener's parameters and shows a prize borrowed from the SpecialOffers
 * pool. Prepare fetches the prize and hangs it under the popup, Choreograph reveals it,
 * OnOpenComplete sets it pulsing and OnCloseStart gives it back. An opener may name no prize type,
 * so each of these steps first checks _cardSpecialOffer.
 */
#include "screens/offers/CardSpecialOfferPopup.h"

#include "base/Text/Text.h"
#include "core/services/ObjectPools.h"
#include "engine/platform/Text.h"
#include "screens/offers/CardSpecialOffer.h"
#include "screens/views/ViewParamExtensions.h"

#include <utility>

namespace Tarmora
{

using Ambrell::ObjectPool::SpecialOffers;

OfferPopup::Terms CardSpecialOfferPopup::Prepare(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    _topText->SetValue(Engine::UpperCase(GetValueOrDefault(viewParam, TopTextKey, _topText->Value())));
    _upgradeButtonText->SetValue(
        Engine::UpperCase(GetValueOrDefault(viewParam, UpgradeButtonTextKey, _upgradeButtonText->Value())));
    _productName = GetValueOrDefault(viewParam, ProductNameKey, _productName);
    _isShowFade = GetValueOrDefault(viewParam, ShowFade);

    if (viewParam && viewParam->ContainsKey(SpecialOfferTypeKey))
        _cardSpecialOffer = SpecialOffers::Get<CardSpecialOffer>((*viewParam)[SpecialOfferTypeKey]);
    if (_cardSpecialOffer)
        _cardSpecialOffer->Object().PutInto(Object());

    return {.Button = _upgradeButton,
            .OnAccepted = GetValueOrDefault(viewParam, UpgradeButtonKey),
            .Placement = _productName,
            .IsShowConfetti = true};
}

void CardSpecialOfferPopup::Choreograph(const Engine::TweenSequence& opening)
{
    if (_cardSpecialOffer)
        ShowPrize(opening, _cardSpecialOffer->Object(), Engine::Vector3(1));
    if (_isShowFade)
        DimBackground(opening);
    UpgradePopup::Choreograph(opening);
}

void CardSpecialOfferPopup::OnOpenComplete()
{
    UpgradePopup::OnOpenComplete();
    // The pulse takes its size from the prize's scale at this moment, so it has to wait until the
    // reveal has ended at scale 1.
    if (_cardSpecialOffer)
        _cardSpecialOffer->BounceAnimation();
}

void CardSpecialOfferPopup::OnCloseStart()
{
    UpgradePopup::OnCloseStart();
    // The member is emptied before the release, so a second call releases nothing and a later
    // showing without a prize type cannot reach an object that is back in the pool.
    if (const Engine::Ref<CardSpecialOffer> offer = std::exchange(_cardSpecialOffer, {}))
        SpecialOffers::Release(*offer);
}

void CardSpecialOfferPopup::Describe(Engine::Fields<CardSpecialOfferPopup>& fields)
{
    fields.Base<UpgradePopup>();
    fields.Add<&CardSpecialOfferPopup::_upgradeButtonText>();
}

} // namespace Tarmora
