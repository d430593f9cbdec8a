#pragma once

#include "base/GameKinds.h"
#include "screens/offers/UpgradePopup.h"

namespace Tarmora
{

class CardSpecialOffer;

// Premium cards, for a video. Texts and a name that the opener leaves out stay as they were.
class CardSpecialOfferPopup final : public UpgradePopup
{
public:
    // The video's placement.
    static constexpr Ambrell::UI::ParamKey<std::string> ProductNameKey{"ProductName"};
    static constexpr Ambrell::UI::ParamKey<SpecialOfferType> SpecialOfferTypeKey{"SpecialOfferType"};
    static constexpr Ambrell::UI::ParamKey<std::string> TopTextKey{"TopText"};
    static constexpr Ambrell::UI::ParamKey<std::string> UpgradeButtonTextKey{"UpgradeButtonText"};
    // Without it, the opener dims the level itself.
    static constexpr Ambrell::UI::ParamKey<bool> ShowFade{"ShowFade"};

    static void Describe(Engine::Fields<CardSpecialOfferPopup>& fields);

private:
    Terms Prepare(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void Choreograph(const Engine::TweenSequence& opening) override;
    void OnOpenComplete() override;
    void OnCloseStart() override;

    Engine::Ref<Ambrell::UI::Text> _upgradeButtonText;

    Engine::Ref<CardSpecialOffer> _cardSpecialOffer;
    std::string _productName;
    bool _isShowFade = false;
};

} // namespace Tarmora
