/*
 * Runs the ad providers and the analytics against a simulated publisher and compares what callers
 * are told with what gets reported. Quorvik::Ads sets the outcome for a placement, callbacks made
 * by Tell write into Story, and Told turns the collected reports into short lines. Outcome and
 * Told both empty what they read, so a check covers only what came after the last one. One test
 * puts a real camera, touches and a clickable object under a video to see who gets the taps.
 */
#include "base/Advertisements/Advertisements.h"
#include "core/publisher/AnalyticsController.h"
#include "core/publisher/QuorvikAdsService.h"
#include "core/publisher/QuorvikInterstitial.h"
#include "engine/physics/Collider2D.h"
#include "tests/LogTexts.h"
#include "tests/core/kit/KitWorld.h"
#include "ui/input/Controls.h"
#include "ui/input/InputManager.h"

namespace Tarmora
{

namespace
{

using namespace Ambrell::Services;
using testing::ElementsAre;
using testing::IsEmpty;

struct PublisherTest : KitWorld
{
    PublisherTest()
    {
        QuorvikAdsService::Init();
        // Drops the reports that Init may have made, so that the tests begin with an empty list.
        Told();
    }
    ~PublisherTest() override { Engine::Log::Take(); }

    // What the publisher heard since the last call: "soft income: 5 20 Runner".
    static std::vector<std::string> Told()
    {
        std::vector<std::string> lines;
        for (const Engine::Report& report : Engine::Reports::Take()) {
            std::string& line = lines.emplace_back(report.Event + ":");
            for (const auto& [name, value] : report.Values)
                if (const auto* text = std::get_if<std::string>(&value.Value))
                    line += " " + *text;
                else if (const auto* number = std::get_if<std::int64_t>(&value.Value))
                    line += " " + std::to_string(*number);
                else
                    line += std::get<bool>(value.Value) ? " yes" : " no";
        }
        return lines;
    }

    // The callback keeps the bare pointer and this, so the text has to outlive it, as a string
    // literal does, and so does the test object.
    std::function<void()> Tell(const char* what)
    {
        return [this, what] { Story += what; };
    }

    // What became of something that was shown since the last call.
    std::string Outcome()
    {
        // An ad without a set length needs these frames to end and to call back. The exchange then
        // hands the story over and leaves it empty.
        Engine::Frame::Run();
        Engine::Frame::Run();
        return std::exchange(Story, {});
    }

    std::string Story;
};

// Offers something for a video.
class Offer final : public Engine::Component, public Ambrell::UI::IClickable
{
public:
    std::string Heard;

private:
    void OnClick() override { Watch().Forget(); }
    Engine::Task<> Watch()
    {
        // Written before the wait, so a tap shows in Heard while the video is still running; the
        // result is added when it ends.
        Heard += "click ";
        Heard += Engine::NameOf(co_await Advertisements::RewardedVideo.Show("Offer")) + " ";
    }
};

} // namespace

TEST_F(PublisherTest, OnlyAVideoThatWasWatchedIsComplete)
{
    const auto videos = Advertisements::RewardedVideo.Providers.First();
    const auto show = [&](const std::string& placement) {
        videos->Show(Tell("complete"), Tell("skipped"), Tell("failed"), placement);
        return Outcome();
    };
    Engine::Log::Take();
    EXPECT_EQ(show(""), "complete");
    // An empty placement is reported under the plain name "ad_rewarded", while the log below
    // repeats it as it was given, empty.
    EXPECT_THAT(Told(), ElementsAre("rewarded video: ad_rewarded Complete"));
    EXPECT_EQ(Engine::Log::Take().at(0).Text, "[Analytics] Show RewardedVideo : ");

    Quorvik::Ads.Set("ad_rewarded_wheel", {AdOutcome::Skipped});
    // A video that was skipped calls the third callback, not the second.
    EXPECT_EQ(show("ad_rewarded_wheel"), "failed");
    Quorvik::Ads.Set("ad_rewarded_wheel", {AdOutcome::Unavailable});
    // Availability is judged for each placement: this one has no video while the provider as a
    // whole still does.
    EXPECT_FALSE(videos->IsAvailablePlacement("ad_rewarded_wheel"));
    EXPECT_TRUE(videos->IsAvailable());
    // Callbacks may be empty; the video then ends without calling anything.
    videos->Show({}, {}, {}, "");
    EXPECT_EQ(Outcome(), "");
}

TEST_F(PublisherTest, AVideoLiesOverTheGameUntilItEnds)
{
    const int layer = Ambrell::UI::LayerManager::Page();
    Ambrell::UI::InputManager::Init();
    MakeCamera(layer);
    auto& offer = MakeOn<Offer>(layer, "Offer");
    offer.Object().Add<Engine::Collider2D>().SetSize({2, 2});
    // The frames between touch and release let the input see both, one after the other, as a
    // click.
    const auto tap = [] {
        Engine::InputFeed::TouchBegan(1, {540, 960});
        Run(2);
        Engine::InputFeed::TouchEnded(1, {540, 960});
        Run(2);
    };
    Quorvik::Ads.Set("", {AdOutcome::Complete, 30});
    tap();
    // The second tap meets the video that the first one opened, so the offer hears a single click.
    tap();
    EXPECT_EQ(offer.Heard, "click ");
    Run(30);
    EXPECT_EQ(offer.Heard, "click Complete ");
    tap();
    EXPECT_EQ(offer.Heard, "click Complete click ");

    // It ends by itself when nobody waits for it any more.
    Destroy(offer.Object());
    Run();
    EXPECT_EQ(Engine::Camera::All().size(), 2u);
    Run(30);
    EXPECT_EQ(Engine::Camera::All().size(), 1u);
    EXPECT_THAT(Engine::LogTexts::Errors(), testing::IsEmpty());
}

TEST_F(PublisherTest, NobodyWaitsForAnInterstitialThatCannotBeShown)
{
    const auto interstitials = Advertisements::Interstitial.Providers.First();
    Quorvik::Ads.Set("ad_interstitial_Win", {AdOutcome::Unavailable});
    EXPECT_TRUE(interstitials->IsAvailable());
    // Names the placement that IsAvailable asks about; the answer was true before it was set to
    // the unavailable one.
    QuorvikInterstitial::AvailablePlacement = "ad_interstitial_Win";
    EXPECT_FALSE(interstitials->IsAvailable());

    interstitials->Show(Tell("complete"), "ad_interstitial_Win");
    // Read without running a frame: an interstitial that cannot be shown calls back at once, so
    // the game is not held up, and it is not reported.
    EXPECT_EQ(Story, "complete");
    EXPECT_THAT(Told(), IsEmpty());
    interstitials->Show({}, "");
    // The second call has no callback, so this is still the word from the first one, and it was
    // written just once.
    EXPECT_EQ(Outcome(), "complete");
    EXPECT_THAT(Told(), ElementsAre("interstitial: ad_interstitial"));
    EXPECT_THAT(Engine::LogTexts::Errors(), testing::IsEmpty());
}

TEST_F(PublisherTest, ABannerIsShownOnceAndAlwaysAnswers)
{
    const auto banners = Advertisements::Banner.Providers.First();
    banners->Hide();
    banners->Show(Tell("shown "));
    banners->Show(Tell("shown "));
    EXPECT_EQ(Story, "shown shown ");
    banners->Hide();
    banners->Show({});
    // The Hide before any banner and the second Show leave no report, though that Show still calls
    // back. What remains is the first Show, the Hide and the last Show.
    EXPECT_THAT(Told(), ElementsAre("banner: yes", "banner: no", "banner: yes"));

    Quorvik::SetPremiumUser(true);
    EXPECT_FALSE(banners->IsAvailable());
}

TEST_F(PublisherTest, AnalyticsSpeakInFixedWords)
{
    using Analytics = AnalyticsController;
    // The lambdas below capture nothing and can use this local only because it is a constant
    // expression.
    constexpr auto Ads = Quorvik::SourceKind::Ads;
    // A level name is joined to its character with an underscore, as in "Runner_Rock". The last
    // argument of LevelStarted and LevelCompleted, 3, does not appear in the line.
    const std::pair<std::function<void()>, const char*> cases[] = {
        {[] { Analytics::LevelStarted("FoodDiscovery", 12, CharacterType::Velmor, 3); },
         "level started: FoodDiscovery_Velmor 12"},
        {[] { Analytics::LevelCompleted("Runner", 7, CharacterType::Rock, 3); }, "level completed: Runner_Rock 7 0"},
        {[] { Analytics::TrackLevelFailed("Runner", 7); }, "level failed: Runner 7 0"},
        {[] { Analytics::GiftOpened(4, CharacterType::Rock, 5); }, "GiftOpened: 4 Rock 5"},
        {[] { Analytics::PremiumFoodSelected(2); }, "PremiumFoodSelected: 2"},
        {[] { Analytics::SimpleRollSelected(2); }, "SimpleRollSelected: 2"},
        {[] { Analytics::PremiumRollSelected(2); }, "PremiumRollSelected: 2"},
        {[] { Analytics::TrackSoftIncome(5, 20, "Runner"); }, "soft income: 5 20 Runner"},
        {[] { Analytics::TrackSoftOutcome(5, 20, "Chest"); }, "soft outcome: 5 20 Chest"},
        {[] { Analytics::TrackRewardedOffer("daily_wheel"); }, "rewarded offer: ad_rewarded_daily_wheel"},
        {[] { Analytics::OpenChestTrackItem(RewardType::GolfCup, Quorvik::SourceKind::SoftCurrency); },
         "item: GolfCup 0 SoftCurrency RewardItem ChestPopup"},
        {[] { Analytics::OpenFilmTrackItem("Gold", Ads); }, "item: Gold 0 Ads WrappingFilm WrappingGameMode"},
        {[] { Analytics::FilmItemLoss("Gold", Ads); }, "item loss: Gold 0 Ads WrappingFilm WrappingGameMode"},
        {[] { Analytics::SelectPremiumBasketTrackItem("Big", Ads); }, "item: Big 0 Ads PremiumBasket DutyFreeGameMode"},
        {[] { Analytics::PremiumBasketItemLoss("Big", Ads); }, "item loss: Big 0 Ads PremiumBasket DutyFreeGameMode"},
        {[] { Analytics::SelectPremiumSuitcaseTrackItem("Big", Ads); },
         "item: Big 0 Ads PremiumSuitcase RunnerGameMode"},
        {[] { Analytics::PremiumSuitcaseItemLoss("Big", Ads); }, "item loss: Big 0 Ads PremiumSuitcase RunnerGameMode"},
        {[] { Analytics::SelectPremiumCardsTrackItem("Cats", Ads); }, "item: Cats 0 Ads PremiumCards FindPairGameMode"},
        {[] { Analytics::PremiumCardsItemLoss("Cats", Ads); }, "item loss: Cats 0 Ads PremiumCards FindPairGameMode"},
        {[] { Analytics::SelectPremiumAutoTrackItem("Bus", Ads); }, "item: Bus 0 Ads PremiumAuto FillBusGameMode"},
        {[] { Analytics::PremiumAutoItemLoss("Bus", Ads); }, "item loss: Bus 0 Ads PremiumAuto FillBusGameMode"},
        {[] { Analytics::SelectPremiumStencilTrackItem("Cat", Ads); },
         "item: Cat 0 Ads PremiumStencil SuitcasePackingGameMode"},
        {[] { Analytics::PremiumStencilItemLoss("Cat", Ads); },
         "item loss: Cat 0 Ads PremiumStencil SuitcasePackingGameMode"},
        {[] { Analytics::SelectPremiumWheelTrackItem(Ads); }, "item: PremiumWheel 0 Ads PremiumWheel WheelPage"},
        {[] { Analytics::PremiumWheelItemLoss(Ads); }, "item loss: PremiumWheel 0 Ads PremiumWheel WheelPage"},
    };
    for (const auto& [call, line] : cases) {
        call();
        // Told empties the list each time, so this also shows that a call makes exactly one
        // report.
        EXPECT_THAT(Told(), ElementsAre(line));
    }
}

} // namespace Tarmora
