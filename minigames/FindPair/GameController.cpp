/*
 * Deals the cards, pairs off those that are turned, and steers the end of a block. Init fills the
 * grid, OnLoaded lets touches count, and CardOnClick opens a card and hands it to Compare if
 * another waits in _currentCard. When the pairs are complete, ShowSpecialPopup leads either to the
 * offer, whose acceptance deals a larger block through GetReward, or to OnCancelClick, which
 * raises Completed.
 */
#include "minigames/FindPair/GameController.h"

#include "base/TextLocalizationCore/Texts.h"
#include "core/VibrationManager.h"
#include "core/kit/WaitOutPause.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/tasks/After.h"
#include "screens/AdsManager.h"
#include "screens/offers/CardSpecialOfferPopup.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

namespace Tarmora::FindPair
{

using namespace Engine;
using namespace std::chrono_literals;
using Ambrell::UI::Recycler;

namespace
{

// Tints the fade screen's blue to ink, through which the table still shows: a lamp turned low.
constexpr Color LowLamp{0.59f, 0.31f, 0.32f, 0};
constexpr float LowLampAlpha = 0.65f;

} // namespace

void GameController::Describe(Fields<GameController>& fields)
{
    fields.Add<&GameController::_grid, &GameController::_fx, &GameController::_camerasParent,
               &GameController::_tableTransform>();
}

void GameController::Init(const Option& option, GameModeConfig::CardDataByType cardData, const PremiumData& premiumData)
{
    _option = option;
    _cardData = std::move(cardData);
    _premiumData = premiumData;
    _grid->Init(option.CountInRow, option.CountInCol, option.WidthIndent, option.HeightIndent);
    Fill(option.CardTypes(), option.FrontTexture, false);
}

void GameController::Clear()
{
    Completed.Clear();
    _grid->Clear();
    _maxCountPairs = _currentPairs = 0;
    _fx->Stop();
}

void GameController::SkipLevel()
{
    // ShowSpecialPopup and OnCancelClick check this flag, and leave without an offer or Completed
    // if they still get to run.
    BaseGameMode::SkippedLevel = true;
    OwnScene()->EndTasks();
}

void GameController::OnDestroyed() { Recycler::Release(_fadeScreen); }

// --- Playing a block ---

void GameController::Fill(const std::vector<CardType>& cardTypes, const std::shared_ptr<Texture>& texture,
                          bool isAnimate)
{
    for (const CardType type : cardTypes) {
        Card& card = *Copy(*_option.CardTemplate, _grid->Object()).Get<Card>();
        // Each type dealt needs an entry in the card data: at() throws std::out_of_range for one
        // without.
        card.Init(_cardData.at(type), texture);
        card.Click.Add<&GameController::CardOnClick>(*this);
        _grid->Add(card, isAnimate);
    }
    _currentCard = {};
    _currentPairs = 0;
    // Two cards to a pair, so 12 cards give 6; an odd one is not counted.
    _maxCountPairs = static_cast<int>(cardTypes.size() / 2);
}

Task<> GameController::CardOnClick(Ref<Card> card)
{
    // Drops touches before OnLoaded and while the premium block is dealt. The waiting card is
    // refused, or it would be compared with itself.
    if (!_isStartGame || card == _currentCard)
        co_return;
    co_await card->Open();

    // Several cards may be turning at once: each meets the one that is open when its own turn ends.
    if (!_currentCard) {
        _currentCard = card;
        co_return;
    }
    // The exchange empties _currentCard before the comparison, so the next card to end its turn
    // starts a new pair. If A, B and C are tapped quickly and end their turns in that order, A
    // waits, B is compared with it, and C waits.
    Compare(*std::exchange(_currentCard, {}), *card);
    if (_currentPairs >= _maxCountPairs)
        co_await ShowSpecialPopup();
}

void GameController::Compare(Card& first, Card& second)
{
    if (first.Type() == second.Type()) {
        VibrationManager::Vibrate(Ambrell::HapticType::Success);
        // The first card stops 0.1 above the second, which lands on the grid's origin and starts
        // the effect there.
        first.Hide(_targetPosTopCard);
        second.Hide(Vector3(0), [fx = _fx] { fx->Play(); });
        ++_currentPairs;
    } else {
        VibrationManager::Vibrate(Ambrell::HapticType::Warning);
        first.Close(true);
        second.Close(true);
    }
}

Task<> GameController::ShowSpecialPopup()
{
    if (BaseGameMode::SkippedLevel)
        co_return;
    co_await Delay(700ms);
    co_await WaitOutPause();
    // MakeOffer sets _isUseSpecialOffer, so the premium block ends in completion and not in
    // another offer. That path waits at least 700 + 300 ms, a full second.
    if (_option.IsContainPremium && !_isUseSpecialOffer) {
        MakeOffer();
    } else {
        co_await Delay(300ms);
        co_await OnCancelClick();
    }
}

// --- The premium stage ---

void GameController::MakeOffer()
{
    using Ambrell::Localization::Texts;
    using Offer = CardSpecialOfferPopup;

    AdsManager::HideBanner();
    _isUseSpecialOffer = true;
    ShowFade(Ambrell::UI::LayerManager::Popup());
    _camerasParent->SetPosition(_premiumData.CameraPosition).SetLocalRotation(_premiumData.CameraRotation);
    _tableTransform->SetLocalScale(_premiumData.TableScale);

    const auto param = std::make_shared<Ambrell::UI::ViewParam>();
    param->Add(Offer::UpgradeButtonTextKey, Texts::Buttons::Claim.Value());
    param->Add(Offer::ProductNameKey, NameCard);
    param->Add(Offer::TopTextKey, Texts::CardSpecialOffer::Title.Value());
    param->Add(Offer::SpecialOfferTypeKey, SpecialOfferType::Card);
    param->Add(Offer::UpgradeButtonKey, *this, [this] { OnUpgradeClick(); });
    param->Add(Offer::CancelButtonKey, *this, [this] { OnCancelClick().Forget(); });
    Ambrell::UI::PopupManager::Open<Offer>(param);
}

void GameController::OnUpgradeClick()
{
    AnalyticsController::SelectPremiumCardsTrackItem(TypeMode, AnalyticsController::SourceKind::Ads);
    After(350ms, *this, [this] { GetReward().Forget(); });
}

Task<> GameController::GetReward()
{
    // The dimmer leaves the popup's layer and lies down between the table and the cards.
    _fadeScreen->Object().SetLayer(0).SetLocalRotationX(90).SetLocalPositionY(0.01f);

    _isStartGame = false;
    _grid->Object().SetPositionZ(_premiumData.GridOffset);
    // Destroys the old cards and starts the slots from zero, so it has to come before Fill.
    _grid->RebuildGrid(_premiumData.GridBounds, _premiumData.CountInRow, _premiumData.CountInCol,
                       _premiumData.WidthIndent, _premiumData.HeightIndent);
    // A copy, so that the option's own list stays as it is. With 12 cards and 8 premium ones the
    // block has 20, thus 10 pairs.
    std::vector<CardType> cardTypes = _option.CardTypes();
    cardTypes.insert(cardTypes.end(), _option.PremiumCardTypes().begin(), _option.PremiumCardTypes().end());
    Fill(cardTypes, _premiumData.FrontTexture, true);

    // As long as ShowPremiumCard takes: 0.2 s to grow and 0.2 s to fly. Until then touches are
    // ignored.
    co_await Delay(AwaitFinishAnimation);
    _isStartGame = true;
}

Task<> GameController::OnCancelClick()
{
    co_await WaitOutPause();
    if (BaseGameMode::SkippedLevel)
        co_return;
    AnalyticsController::PremiumCardsItemLoss(TypeMode, AnalyticsController::SourceKind::Ads);
    HideFade();
    Completed();
}

void GameController::ShowFade(int layer)
{
    if (_fadeScreen)
        return;
    _fadeScreen = Recycler::Get<FadeScreen>();
    _fadeScreen->DoFade(LowLamp, LowLampAlpha, 0.32f, layer).Delay(0.08f);
}

void GameController::HideFade()
{
    // The screen is faded but not given back: _fadeScreen holds it until OnDestroyed. Without an
    // offer there is none to fade.
    if (_fadeScreen)
        _fadeScreen->Fade(0, 0.3f, _fadeScreen->Object().Layer()).Forget();
}

} // namespace Tarmora::FindPair
