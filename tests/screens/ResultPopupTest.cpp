/*
 * Shows the popups that follow a won or a given-up level and checks the gift in them: how it
 * fills, what opens it and what it costs. The level passed to Win or GiveUp decides the course,
 * since keepsakes are at 2 and 6: those levels offer a full gift, 3 to 5 only fill it, and 7 has
 * none ahead. Several tests open the popup a second time or keep a reference to the box, to find
 * out whether a showing leaves something behind.
 */
#include "core/progress/PlayerData.h"
#include "screens/gift/GiftView.h"
#include "screens/gift/GiftViewController.h"
#include "screens/popups/DefeatPopup.h"
#include "screens/popups/GiftVictoryPopup.h"
#include "tests/screens/PopupWorld.h"

namespace Tarmora
{

namespace
{

using Ambrell::UI::PopupManager;

struct ResultPopupTest : PopupWorld
{
    // For a level without a keepsake the reward is looked up all the same, so the popup has to
    // cope with there being none.
    void Win(int level)
    {
        const Param param = NewParam();
        param->Add(GiftVictoryPopup::AdsButtonKey, Tell("video"));
        param->Add(GiftVictoryPopup::StarsButtonKey, Tell("stars"));
        param->Add(GiftVictoryPopup::CancelButtonKey, Tell("declined"));
        param->Add(GiftVictoryPopup::RewardKey, SceneLoader::Instance().GetRewardModel(0, level));
        param->Add(GiftVictoryPopup::LevelKey, level);
        PopupManager::Open<GiftVictoryPopup>(param);
    }

    void GiveUp(int level)
    {
        const Param param = NewParam();
        param->Add(DefeatPopup::LevelKey, level);
        PopupManager::Open<DefeatPopup>(param);
    }

    // Frames from the opening until the last of the buttons, the refusal, can be tapped.
    static constexpr int UntilAllIsOffered = 165;
};

} // namespace

TEST_F(ResultPopupTest, TheGiftFillsFromOneRewardLevelToTheNext)
{
    const auto percentages = [](const std::vector<int>& rewardLevels) {
        SetLoop(rewardLevels);
        std::vector<int> result;
        for (int level = 0; level < 8; ++level)
            result.push_back(static_cast<int>(GiftViewController::GetGiftPercentage(level, 0) * 100));
        return result;
    };
    // Level 3 is the first of four on the way from 2 to 6, which makes 25. Fractions are cut off,
    // so two thirds give 66. Behind the last reward the result is -1, here -100.
    EXPECT_THAT(percentages({2, 6}), testing::ElementsAre(33, 66, 100, 25, 50, 75, 100, -100));
    // A reward at level 0 doesn't begin a new count: level 1 is the second of five and gives 40,
    // not the first of four with 25.
    EXPECT_THAT(percentages({0, 4}), testing::ElementsAre(100, 40, 60, 80, 100, -100, -100, -100));
    EXPECT_THAT(percentages({}), testing::Each(-100));
}

TEST_F(ResultPopupTest, APlainWinFillsTheGiftAndClosesByItselfOrAtATap)
{
    Win(3);
    Step(20);
    EXPECT_EQ(TextOf("Percentage"), "0%") << "the gift before it was full";
    // This tap comes too early and must not close the popup, which is still open 70 frames later.
    Do("tap 540 960");
    Step(70);
    EXPECT_EQ(TextOf("Percentage"), "25%");
    EXPECT_EQ(Heard, "");
    Step(30);
    EXPECT_EQ(Heard, "closed ");

    Win(4);
    Step(20);
    EXPECT_EQ(TextOf("Percentage"), "25%");
    Step(32);
    // Closes the popup after about 75 frames, at a time when the first showing, left to itself,
    // was still open.
    Tap("Pop");
    Step(20);
    EXPECT_EQ(Heard, "closed closed ");
    EXPECT_EQ(Reported({"haptic", "LightImpact"}), 1);

    // The pause that the tap cut short doesn't close the next showing.
    Win(6);
    // A gift with a keepsake waits for an answer, so neither 400 frames nor a tap beside it may
    // close the popup.
    Step(400);
    Do("tap 30 960");
    Step(30);
    EXPECT_TRUE(PopupManager::IsOpen<GiftVictoryPopup>());
}

TEST_F(ResultPopupTest, WithoutAGiftAheadBothShowASmileyAndLendTheRowOfLevels)
{
    for (const bool isWon : {true, false}) {
        isWon ? Win(7) : GiveUp(7);
        Step(85);
        EXPECT_EQ(Seen("Smiley").LocalScale().x, isWon ? 30 : 77);
        EXPECT_EQ(Seen("GiftView").LocalScale().x, 0);
        EXPECT_EQ(Count("LevelProgressIndicator"), 8);
        // The row is only lent to the popup. Its holder is remembered here because it has to be
        // empty after the closing, when the row can no longer lead to it.
        const Engine::Ref<Engine::SceneObject> holder = Seen("LevelStatisticsElement").Parent();
        Step(80);
        EXPECT_EQ(holder->ChildCount(), 0);
        EXPECT_EQ(Count("FadeScreen"), 0);
    }
    EXPECT_EQ(Heard, "closed closed ");
}

TEST_F(ResultPopupTest, ARewardLevelThatWasGivenUpShowsAFullGiftThatStaysShut)
{
    // More than the 250 that a gift costs, so that a tap which did open it would show in the
    // stars.
    PlayerData::AddStars(300, "Test");
    GiveUp(2);
    Step(60);
    EXPECT_EQ(TextOf("Percentage"), "100%");
    Tap("GiftView");
    Step(30);
    EXPECT_EQ(Heard, "closed ");
    EXPECT_EQ(PlayerData::Stars(), 300);
    EXPECT_TRUE(PlayerData::Rewards().empty());
}

TEST_F(ResultPopupTest, AGiftWithoutAKeepsakeIsNotPaidFor)
{
    PlayerData::AddStars(300, "Test");
    Win(3);
    Step(30);
    // Calls the view directly, so the click arrives whether or not a tap would be let through.
    Seen("GiftView").Get<GiftView>()->Click();
    EXPECT_THAT(Engine::Log::Take(),
                testing::Contains(testing::Field(&Engine::LogRecord::Text, "[OpenChest] reward not found!")));
    Step(90);
    EXPECT_EQ(Heard, "closed ");
    EXPECT_EQ(PlayerData::Stars(), 300);
}

TEST_F(ResultPopupTest, StarsOpenTheGiftOnceHoweverOftenItIsTapped)
{
    // Exactly the price: it is enough, and nothing may remain.
    PlayerData::AddStars(250, "Test");
    Win(2);
    Step(70);
    for (const char* early : {"GiftView", "OpenForStars"})
        Tap(early);
    EXPECT_EQ(PlayerData::Stars(), 250) << "it still pops";
    // The 70 frames and two taps of three frames each have passed already, which makes 76.
    Step(UntilAllIsOffered - 76);
    EXPECT_EQ(Count("OpenForVideo"), 0);
    // Kept as a reference, so that the same box can be examined after it has shrunk to 0 and again
    // in the next showing.
    const Engine::Ref<Engine::SceneObject> box = Seen("Box");
    for (int tap = 0; tap < 5; ++tap)
        Tap("GiftView");
    EXPECT_EQ(PlayerData::Stars(), 0);
    Step(90);
    const Engine::Ref<Engine::SceneObject> keepsake = Seen("CharacterRewardItem");
    EXPECT_FLOAT_EQ(keepsake->LocalScale().x, 1);
    EXPECT_EQ(box->LocalScale().x, 0);
    Step(70);
    EXPECT_EQ(Heard, "stars closed ");
    EXPECT_THAT(PlayerData::Rewards(), testing::ElementsAre(PlayerData::RewardReceived{PlayerData::CharacterType(),
                                                                                       RewardType::WomensHat, 2}));
    // The first word would also match the placement of the video offer, so 0 means that no video
    // was offered either.
    EXPECT_EQ(Reported({"chest_opened"}) + Reported({"GiftOpened"}), 0);

    // The next gift is whole, and alone.
    Win(3);
    Step(60);
    EXPECT_EQ(box->LocalScale(), Engine::Vector3(1));
    EXPECT_EQ(box->LocalPosition(), Engine::Vector3(0));
    EXPECT_EQ(Count("CharacterRewardItem"), 0);
}

TEST_F(ResultPopupTest, AVideoOpensItAfterOneThatFailedAndCantBeDeclinedMeanwhile)
{
    // One star short of the price, so only the video can open the gift.
    PlayerData::AddStars(249, "Test");
    Win(6);
    Step(UntilAllIsOffered);
    EXPECT_EQ(Count("OpenForStars"), 0);
    EXPECT_EQ(Reported({"ad_rewarded_chest_opened"}), 1) << "the offer";

    Do("ads Failed 20");
    Tap("OpenForVideo");
    // The refusal must have no effect while the video is running, neither now nor after it has
    // failed.
    Tap("NoThanks");
    Step(25);
    EXPECT_EQ(Count("PopupMessage"), 1);
    EXPECT_TRUE(PlayerData::Rewards().empty());
    EXPECT_EQ(Heard, "");

    Do("ads Complete 20");
    Tap("OpenForVideo");
    Tap("NoThanks");
    Step(200);
    EXPECT_EQ(Heard, "video closed ");
    EXPECT_TRUE(PlayerData::HaveReward(RewardType::GolfCup, 6));
    EXPECT_EQ(PlayerData::Stars(), 249);
    EXPECT_EQ(Reported({"GiftOpened"}), 1);
}

TEST_F(ResultPopupTest, DecliningWorksAgainAfterAFailedVideoAndLeavesNothingMoving)
{
    Win(2);
    Step(UntilAllIsOffered);
    const Engine::Ref<Engine::SceneObject> box = Seen("Box");
    // A skipped video counts like a failed one: no keepsake, and the refusal works again.
    Do("ads Skipped 5");
    Tap("GiftView");
    Step(10);
    Tap("NoThanks");
    Step(47);
    EXPECT_EQ(Heard, "declined closed ");
    EXPECT_TRUE(PlayerData::Rewards().empty());
    EXPECT_EQ(box->LocalScale(), Engine::Vector3(1));
}

TEST_F(ResultPopupTest, AGiftThatIsClosedWhileItPopsNeverBeginsToHop)
{
    Win(2);
    Step(70);
    const Engine::Ref<Engine::SceneObject> box = Seen("Box");
    // Closes the popup in the middle of the pop. The wait after it gives a hop that was still due
    // the time to begin, which would move or scale the box.
    PopupManager::CloseAll();
    Step(65);
    EXPECT_EQ(Heard, "closed ");
    EXPECT_EQ(box->LocalScale(), Engine::Vector3(1));
    EXPECT_EQ(box->LocalPosition(), Engine::Vector3(0));
}

} // namespace Tarmora
