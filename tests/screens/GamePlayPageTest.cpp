/*
 * Plays levels through the game's own page and checks how they start, end, restart, are skipped
 * and are covered while scenes change. RoadWorld supplies the loops, the tuning and the log of
 * events. A test changes Loops or Tuning before Start, then Play brings it into a level, and Door
 * gives the running mini-game, which the tests end directly or through the buttons. Pause and the
 * count of shown objects tell whether a popup, a video or a message box has left anything behind.
 */
#include "screens/gameplay/GamePlayPage.h"

#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Clock.h"
#include "screens/AdsManager.h"
#include "screens/boxes/InternetCheckMessageBox.h"
#include "screens/gameplay/TransitionAnimation.h"
#include "screens/offers/AirplaneSeatUpgradePopup.h"
#include "screens/offers/CardSpecialOfferPopup.h"
#include "screens/offers/VipLoopPopup.h"
#include "screens/popups/ChancePopup.h"
#include "tests/screens/RoadWorld.h"
#include "ui/widgets/BaseButton.h"

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using Ambrell::UI::PopupManager;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct GamePlayPageTest : RoadWorld
{
    static GamePlayPage& Page() { return *Ambrell::UI::PageManager::GetPage<GamePlayPage>(); }
};

} // namespace

TEST_F(GamePlayPageTest, AMiniGameAlonePlaysItsOptionsInTurnAndAgain)
{
    Loops[1].LevelData[0].OptionIndex = 2;
    StartAlone(2);
    WaitForPlay();
    EXPECT_LE(Clock::Frame(), 240);
    EXPECT_EQ(Door()->Option, 2);
    EXPECT_EQ(PlayerData::CharacterType(), CharacterType::Rock);

    Door()->Complete();
    // One call of Complete is followed by two events, since the open door between the two games
    // reports its own completion. So play has to be awaited twice before the same option is back.
    WaitForPlay(); // the open door
    WaitForPlay();
    EXPECT_THAT(Heard("level"), ElementsAre("completed", "completed"));
    EXPECT_EQ(Door()->Option, 2);
    EXPECT_THAT(Heard("interstitial"), IsEmpty());
    EXPECT_FALSE(Scene::Named("MainMenu"));

    EXPECT_THROW(StartAlone(4), Skyquay::WrongOption);
}

TEST_F(GamePlayPageTest, ScenesChangeOnlyBehindTheClosedCoverAndNoTouchGetsPastIt)
{
    Start();
    bool hadLevel = false;
    int changes = 0;
    // Runs after each frame and goes on only where a level has appeared or vanished: exchange
    // stores the new state and returns the old one. The first load is one change, and the restart
    // adds two, the old level's end and the new one's arrival, which makes the three expected
    // below.
    AfterFrame = [&] {
        const bool hasLevel = bool(Door());
        if (std::exchange(hadLevel, hasLevel) == hasLevel)
            return;
        ++changes;
        // It may have made its first step away, and still reaches over both edges.
        const auto cover = Scene::Persistent().Find<TransitionAnimation>(Search::ActiveOnly);
        ASSERT_TRUE(cover);
        EXPECT_LT(std::abs(cover->Object().At("Suitcase")->Position().x), 1.7f);
    };
    Play();
    Tap({270, 600});
    EXPECT_EQ(Door()->Presses, 1);

    Door()->RestartWithoutUi();
    const std::int64_t restarted = Clock::Frame();
    // Bounded by the clock and not by a number of taps, because a tap takes frames itself. The new
    // level must then have counted no press, though the fingers never rested.
    while (Clock::Frame() < restarted + 90)
        Tap({270, 600});
    EXPECT_EQ(Door()->Presses, 0);
    WaitForPlay();
    EXPECT_LT(Clock::Frame() - restarted, 110) << "a silent restart tells no task";
    EXPECT_EQ(changes, 3);
    EXPECT_EQ(LevelController::LevelNumber(), 0);
}

TEST_F(GamePlayPageTest, TheTuningFromAfarSaysWhatIsShown)
{
    struct Case
    {
        TaskViewType Type;
        std::size_t Task, Day, Pass;
    };
    // The numbers are the expected counts of each view. The one for the task serves for the Skip
    // button too, since that is switched on only with the view at the top.
    for (const auto [type, task, day, pass] : {Case{TaskViewType::Top, 1, 0, 0}, Case{TaskViewType::Middle, 0, 1, 1}}) {
        Tuning.TaskViewType = type;
        Tuning.ShowSkipButton = type == TaskViewType::Top;
        Start();
        Play();
        EXPECT_EQ(Count("GamePlayPage/TopTask"), task);
        EXPECT_EQ(Count("GamePlayPage/Day"), day);
        EXPECT_EQ(Count("Tarmora.TaskView"), pass);
        EXPECT_EQ(Count("GamePlayPage/Skip"), task);
        EXPECT_TRUE(Page().Object().At("Settings")->Get<Ambrell::UI::BaseButton>()->IsEnabled());
    }
}

TEST_F(GamePlayPageTest, TheBannerIsUpDuringPlayFromItsFirstLevelOn)
{
    // The tuning counts levels from 1, unlike LevelNumber: 2 means no banner in the first level
    // and one in the second.
    Tuning.StartingBannerLevel = 2;
    Start();
    Play();
    EXPECT_EQ(Count("Banner"), 0u);
    Door()->Complete();
    WaitForPlay();
    EXPECT_EQ(Count("Banner"), 1u);
    Door()->OnDefeat();
    Step(1);
    EXPECT_EQ(Count("Banner"), 0u);
}

TEST_F(GamePlayPageTest, ALevelEndsOnce)
{
    Start();
    Play();
    // Five ways to end the level follow each other in one frame. Only the first may count, so a
    // single defeat is heard, and giving up leads one level on, not further.
    Door()->OnDefeat();
    Door()->OnDefeat();
    Door()->Complete();
    Page().DebugComplete();
    Page().Reload(true);
    WaitFor<ChancePopup>();
    Press("NoThanks");
    WaitForPlay();
    EXPECT_THAT(Heard("level"), ElementsAre("defeat"));
    EXPECT_EQ(LevelController::LevelNumber(), 1);

    // One reload at a time, and one start, also where the task was being told.
    Page().Reload(true);
    Page().Reload(true);
    // Brings the game to where the next level's task is told. The 600 frames after the third
    // reload leave time for a second start to be heard, if there were one.
    Step(110);
    Page().Reload(true);
    Step(600);
    EXPECT_EQ(Heard("play").size(), 1u);
}

TEST_F(GamePlayPageTest, NoOfferOutlivesItsLevelHoweverThatEnds)
{
    Loops[0] = Loop(CharacterType::Lady, "..............");
    Start();
    Play();
    // Has the type std::function and not a lambda's own, because the elements of the list below
    // must agree in their type.
    const std::function<void()> defeat = [] {
        Door()->SetFreeRestart(true);
        Door()->OnDefeat();
    };
    enum class Offer : std::uint8_t
    {
        Opening,
        Open,
        MakingWay
    };
    // Three stages of an offer meet four ways to end a level, twelve rounds in one game. Each
    // round must leave an empty stack and no pause, or the next would start from a false state.
    for (const Offer offer : {Offer::Opening, Offer::Open, Offer::MakingWay})
        for (const auto& end : {std::function<void()>([] { Door()->Complete(); }),
                                {[] { Door()->Skip().Forget(); }},
                                {[] { Door()->RestartWithoutUi(); }},
                                defeat})
        {
            PopupManager::Open<AirplaneSeatUpgradePopup>();
            PopupManager::Open<CardSpecialOfferPopup>(); // waits
            // After one frame the offer is still opening and must not be reported as shown. After
            // 60 it is open.
            Step(offer == Offer::Opening ? 1 : 60);
            if (offer == Offer::MakingWay)
                PopupManager::Open<VipLoopPopup>();
            end();
            // Heard gives only what is new since it was last asked, so each round counts its own
            // offer.
            EXPECT_EQ(Heard("rewarded offer").size(), offer == Offer::Opening ? 0u : 1u) << "it was never shown";
            Step(20);
            for (const char* popup : {"AirplaneSeatUpgradePopup", "CardSpecialOfferPopup", "VipLoopPopup"})
                EXPECT_EQ(Count(popup), 0u) << popup;
            // Only the defeat opens this popup. Its retry costs no video, as the free restart was
            // set before.
            if (PopupManager::IsOpen<ChancePopup>())
                Press("ChancePopup/Retry");
            WaitForPlay();
            EXPECT_TRUE(PopupManager::IsStackEmpty());
            EXPECT_FALSE(BaseGameMode::Pause);
        }
}

TEST_F(GamePlayPageTest, ALevelThatCantBeLoadedLeadsBackToTheMenu)
{
    Loops = {Loop(CharacterType::Lady, ".x.")};
    Start();
    Play();
    Door()->Complete();
    // First the won level leads to the broken one, then the page is opened from the menu and meets
    // the same level again. Both ways must give one error and leave neither the scene nor the
    // cover.
    for (const bool isFromMenu : {false, true}) {
        if (isFromMenu)
            Ambrell::UI::PageManager::Open<GamePlayPage>();
        WaitForMenu();
        EXPECT_THAT(Errors(), ElementsAre(HasSubstr("Wall has no mini-game")));
        EXPECT_FALSE(Scene::Named("Wall"));
        EXPECT_EQ(Count("Tarmora.TransitionAnimation"), 0u);
        EXPECT_EQ(Count("Tarmora.CharacterPreview"), 1u);
    }
}

TEST_F(GamePlayPageTest, OnlyAWatchedVideoSkipsTheLevelAndTimeRestsUnderIt)
{
    Start();
    Play();
    // The video lasts 100 frames: after 90 the game's time still rests, and after 110 the pause is
    // over and the message is up.
    Drive("ads Failed 100");
    Press("Skip");
    const double time = Clock::Time();
    Step(90);
    EXPECT_EQ(Clock::Time(), time);
    EXPECT_TRUE(BaseGameMode::Pause);
    Step(20);
    EXPECT_FALSE(BaseGameMode::Pause);
    EXPECT_EQ(Count("Tarmora.PopupMessage"), 1u);
    Step(125);
    EXPECT_EQ(Count("Tarmora.PopupMessage"), 0u);
    EXPECT_THAT(Heard("level"), IsEmpty());

    Drive("ads Complete");
    Press("Skip");
    WaitForPlay();
    EXPECT_THAT(Heard("rewarded video"), ElementsAre("ad_rewarded_skip_level", "ad_rewarded_skip_level"));
    EXPECT_EQ(LevelController::LevelNumber(), 1);
}

TEST_F(GamePlayPageTest, WithoutANetworkThePlayerIsToldAndCanAnswer)
{
    Tuning.ShowPopupInternetConnection = true;
    Start();
    Play();
    Press("Skip");
    WaitFor<InternetCheckMessageBox>();
    EXPECT_THAT(Heard("rewarded video"), IsEmpty());
    Press("InternetCheckMessageBox/Body/Close");

    // The interstitial asks again.
    WaitUntil([this] { return HasHeard("level"); });
    WaitFor<InternetCheckMessageBox>();
    // The network must be back before Ok is pressed, for the box closes by that button only when
    // the internet answers.
    Drive("network on");
    Press("InternetCheckMessageBox/Body/Ok");
    WaitForPlay();
    EXPECT_THAT(Heard("interstitial"), ElementsAre("ad_interstitial_next_level"));
}

TEST_F(GamePlayPageTest, ALevelThatBeginsBehindAMessageBoxRestsUntilThatIsAnswered)
{
    Start();
    Play();
    Ambrell::UI::MessageBoxManager::Open<InternetCheckMessageBox>();
    Door()->RestartWithoutUi();
    WaitForPlay();
    // Play has begun, but the pause belongs to the box and outlasts the restart.
    EXPECT_TRUE(BaseGameMode::Pause);
    Press("InternetCheckMessageBox/Body/Close");
    WaitUntil([] { return !Ambrell::UI::MessageBoxManager::Top(); });
    EXPECT_FALSE(BaseGameMode::Pause);
}

TEST_F(GamePlayPageTest, ARewardWaitsForItsConfettiUnlessVideosAreSwitchedOff)
{
    StartAlone(0);
    WaitForPlay();
    const Task<AdsManager::State> plain = AdsManager::ShowReward("plain", false);
    const Task<AdsManager::State> festive = AdsManager::ShowReward("festive", true);
    // Both rewards were asked for in the same frame, so what differs at 40 frames is the confetti
    // alone.
    Step(40);
    EXPECT_TRUE(plain.IsFinished());
    EXPECT_FALSE(festive.IsFinished());
    Step(20);
    EXPECT_TRUE(festive.IsFinished());

    LevelController::ShowRewardAds = false;
    // No frame passes between the call and the check: without videos the task is finished when it
    // returns, and no video is reported.
    EXPECT_TRUE(AdsManager::ShowReward("free", true).IsFinished());
    EXPECT_THAT(Heard("rewarded video"), ElementsAre("ad_rewarded_plain", "ad_rewarded_festive"));
}

} // namespace Tarmora::Test
