/*
 * Takes offers that are paid for with a rewarded video through their showings: accepted, failed,
 * declined and shown again. EveryOfferTest runs the same steps on four popups, while
 * OfferPopupTest holds what is special to one of them. The callbacks from Answers and the closing
 * of the view write words into Heard, so its text gives both the answers and their order.
 */
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "screens/offers/AirplaneSeatUpgradePopup.h"
#include "screens/offers/CardSpecialOfferPopup.h"
#include "screens/offers/VipLoopPopup.h"
#include "screens/popups/ChancePopup.h"
#include "screens/popups/DefeatPopup.h"
#include "tests/screens/PopupWorld.h"

namespace Tarmora
{

namespace
{

using Ambrell::UI::PopupManager;

struct OfferPopupTest : PopupWorld
{
    // These two add up: a popup that has just been opened takes 150 frames until its refusal can
    // be tapped.
    static constexpr int UntilOpen = 50;
    static constexpr int UntilNoThanks = 100;

    // One set of answers for all the popups. Their accepting buttons have different keys but tell
    // the same word, so the same expectations fit each of them.
    Param Answers()
    {
        const Param param = NewParam();
        param->Add(ChancePopup::RetryButtonKey, Tell("taken"));
        param->Add(UpgradePopup::UpgradeButtonKey, Tell("taken"));
        param->Add(VipLoopPopup::NextButtonKey, Tell("taken"));
        param->Add(VipLoopPopup::CharacterTypeKey, CharacterType::Dastrel);
        param->Add(OfferPopup::CancelButtonKey, Tell("declined"));
        param->Add(CardSpecialOfferPopup::ProductNameKey, "premium_cards");
        param->Add(CardSpecialOfferPopup::SpecialOfferTypeKey, SpecialOfferType::Card);
        return param;
    }
};

struct Offer
{
    const char* Name;
    // A function pointer carries no default arguments, so closeLast has to be given in the call.
    Engine::Flag (*Open)(const PopupWorld::Param&, bool closeLast);
    const char* Placement;
};

struct EveryOfferTest : OfferPopupTest, testing::WithParamInterface<Offer>
{
    void Open()
    {
        GetParam().Open(Answers(), false);
        // Taps that come too early are ignored, and delay nothing.
        for (int frames = 0; frames < 40; frames += 4) {
            Do("tap 540 1430");
            Step(1);
        }
        // A round of the loop counts as four frames, three for the tap and one for the step. Ten
        // rounds make 40, which leaves 10 of the 50.
        Step(UntilOpen - 40);
    }
    int Videos() { return Reported({"rewarded video", GetParam().Placement}); }
};

} // namespace

// The last two placements end in what Answers hands over: the character Dastrel and the product
// premium_cards.
INSTANTIATE_TEST_SUITE_P(
    , EveryOfferTest,
    testing::Values(Offer{"Chance", PopupManager::Open<ChancePopup>, "ad_rewarded_FillBus_restart"},
                    Offer{"Seat", PopupManager::Open<AirplaneSeatUpgradePopup>, "ad_rewarded_business_class"},
                    Offer{"Vip", PopupManager::Open<VipLoopPopup>, "ad_rewarded_vip_Dastrel"},
                    Offer{"Cards", PopupManager::Open<CardSpecialOfferPopup>, "ad_rewarded_premium_cards"}),
    [](const auto& info) { return info.param.Name; });

TEST_P(EveryOfferTest, IsTakenWithOneVideoAndNothingElseWorksMeanwhile)
{
    // Reports add up over the test, so after the second showing two offers and two videos are
    // expected. All reports of the placement less those of videos are the offers.
    for (const int showing : {1, 2}) {
        Open();
        EXPECT_EQ(Reported({GetParam().Placement}) - Videos(), showing) << "the offer";
        Step(UntilNoThanks);
        Do("ads Complete 20");
        Tap("PressButton");
        // The second tap must not start another video, and the refusal after it must not count
        // while the first one is running.
        Tap("PressButton");
        Tap("NoThanks");
        Step(120);
        // Empties Heard for the next round while comparing it.
        EXPECT_EQ(std::exchange(Heard, ""), "taken closed ");
        EXPECT_EQ(Videos(), showing);
        EXPECT_EQ(Count("FadeScreen"), 0);
    }
}

TEST_P(EveryOfferTest, StandsAfterAFailedVideoAndIsDeclinedOnlyOnceTheLabelIsThere)
{
    Open();
    Do("ads Failed 5");
    Tap("PressButton");
    Step(10);
    EXPECT_EQ(Count("PopupMessage"), 1);
    // The label isn't there yet, so this tap has to be ignored. Together with the failed video it
    // must leave the offer standing without any answer.
    Tap("NoThanks");
    Step(UntilNoThanks);
    EXPECT_EQ(Heard, "");

    Tap("PressButton");
    Step(10);
    // The failed video was reported as well, so the second attempt makes two.
    EXPECT_EQ(Videos(), 2);
    Tap("NoThanks");
    Step(30);
    EXPECT_EQ(Heard, "declined closed ");
}

TEST_F(OfferPopupTest, AFreeRestartNeedsNoVideoAndIsNoOffer)
{
    const Param param = Answers();
    param->Add(ChancePopup::FreeRestart, true);
    PopupManager::Open<ChancePopup>(param);
    Step(UntilOpen);
    EXPECT_EQ(Count("RetryForVideo"), 0);
    Tap("Retry");
    Step(30);
    EXPECT_EQ(Heard, "taken closed ");
    EXPECT_EQ(Reported({"ad_rewarded"}), 0);
}

TEST_F(OfferPopupTest, AnAnswerMayPutAnotherPopupInTheOffersPlace)
{
    const Param param = NewParam();
    // The answer replaces the very popup that is calling it and then still reads its captured
    // string. If closing the popup destroyed the running action, that string would be gone.
    param->Add(OfferPopup::CancelButtonKey, [this, word = std::string("the answer outlives its popup ")] {
        PopupManager::Open(Engine::TypeOf<DefeatPopup>(), {}, true);
        Heard += word;
    });
    PopupManager::Open<ChancePopup>(param);
    Step(UntilOpen + UntilNoThanks);
    Tap("NoThanks");
    Step(15);
    EXPECT_EQ(Heard, "the answer outlives its popup ") << "it fades first";
    Step(65);
    EXPECT_EQ(Heard, "the answer outlives its popup closed ");
    EXPECT_TRUE(PopupManager::IsOpen<DefeatPopup>());
    Step(80);
    EXPECT_TRUE(PopupManager::IsStackEmpty());
}

TEST_F(OfferPopupTest, TheSeatIsTheOneThatWasLastHandedOver)
{
    const auto seat = std::make_shared<Engine::Mesh>();
    // The second param names no seat, yet the popup has to show the mesh from the first. That one
    // doesn't come from NewParam, which is why only one closing is heard at the end.
    for (const Param& param :
         {std::make_shared<Ambrell::UI::ViewParam>(AirplaneSeatUpgradePopup::SeatKey, seat), NewParam()})
    {
        PopupManager::Open<AirplaneSeatUpgradePopup>(param);
        Step(UntilOpen + UntilNoThanks);
        EXPECT_EQ(Seen("Seat").Find<Engine::MeshRenderer>()->Mesh(), seat);
        Tap("NoThanks");
        Step(30);
    }
    EXPECT_EQ(Heard, "closed ");
}

TEST_F(OfferPopupTest, TheCardsAreLentForOneShowingAndLookTheSameAtTheNext)
{
    for (const bool isShowFade : {false, true}) {
        const Param param = Answers();
        param->Add(CardSpecialOfferPopup::TopTextKey, "Премиум");
        param->Add(CardSpecialOfferPopup::UpgradeButtonTextKey, "Claim");
        param->Add(CardSpecialOfferPopup::ShowFade, isShowFade);
        PopupManager::Open<CardSpecialOfferPopup>(param);
        Step(20);
        // Both texts appear in capitals, the Cyrillic one included.
        EXPECT_EQ(TextOf("Heading") + TextOf("Label"), "ПРЕМИУМCLAIM");
        // The flag is compared as a number: one fade screen if it was asked for, otherwise none.
        EXPECT_EQ(Count("FadeScreen"), isShowFade);
        ASSERT_EQ(Count("CardSpecialOffer"), 1);
        const Engine::SceneObject& model = Seen("CardSpecialOffer").Child(0);
        // The model grows during a showing. A scale left over from the first one would be found
        // here in the second.
        EXPECT_EQ(model.LocalScale().x, 1);
        Step(130);
        EXPECT_GT(model.LocalScale().x, 1.02f);
        Tap("NoThanks");
        Step(30);
    }
}

} // namespace Tarmora
