/*
 * Plays into a level, opens the settings popup there and checks what it pays, blocks and leaves
 * behind. The tests go in through the menu and then read stars, reports, the pause flag and the
 * touches that the level has received. Starting again within a test begins a new game from the
 * saved data, which shows what lasts.
 */
#include "screens/settings/SettingsPopup.h"

#include "core/progress/PlayerData.h"
#include "screens/boxes/InternetCheckMessageBox.h"
#include "tests/screens/RoadWorld.h"

namespace Tarmora::Test
{

namespace
{

using Ambrell::UI::PopupManager;
using testing::ElementsAre;
using testing::IsEmpty;

struct SettingsPopupTest : RoadWorld
{
    void StartToSettings()
    {
        Start();
        Play();
        Press("GamePlayPage/Settings");
        WaitFor<SettingsPopup>();
    }
};

} // namespace

TEST_F(SettingsPopupTest, VibrationStaysOffAndEachRewardIsPaidOnceForGood)
{
    StartToSettings();
    EXPECT_TRUE(BaseGameMode::Pause);
    Press("Switch");
    // Throws away the haptic reports so far, so that the later check covers only what follows the
    // switch.
    Heard("haptic");
    Press("Share");
    Press("Share");
    EXPECT_THAT(Heard("share"), ElementsAre("Skyquay", "Skyquay"));
    EXPECT_THAT(Heard("haptic"), IsEmpty());
    EXPECT_EQ(PlayerData::Stars(), 50);

    // The first game ended with 50 stars for two shares. In this one the share adds nothing and
    // the two follows add 50 once, which makes 100.
    StartToSettings();
    EXPECT_EQ(Count("SettingsPopup/Bottom/Share/Face/Reward"), 0u);
    EXPECT_EQ(Count("SettingsPopup/Bottom/Follow/Face/Reward"), 1u);
    for (const char* button : {"Share", "Follow", "Follow", "SettingsPopup/Close"})
        Press(button);
    Step(30);
    EXPECT_EQ(PlayerData::Stars(), 100);
    EXPECT_THAT(Heard("link"), ElementsAre("https://example.com/skyquay", "https://example.com/skyquay"));
    EXPECT_THAT(Heard("haptic"), IsEmpty());
    EXPECT_FALSE(BaseGameMode::Pause);
    EXPECT_EQ(Count("FadeScreen"), 0u);
}

TEST_F(SettingsPopupTest, NothingBehindAViewTakesATouch)
{
    Start();
    Play();
    // While the popup comes, and when it is there.
    Press("GamePlayPage/Settings");
    Step(2);
    Tap({270, 200});
    WaitFor<SettingsPopup>();
    Tap({270, 200});
    EXPECT_EQ(Door()->Presses, 0);

    Ambrell::UI::MessageBoxManager::Open<InternetCheckMessageBox>();
    WaitFor<InternetCheckMessageBox>();
    Drive("tap SettingsPopup/Bottom/Share");
    Step(30);
    EXPECT_THAT(Heard("share"), IsEmpty());

    Ambrell::UI::MessageBoxManager::CloseLast();
    Step(60);
    Press("Share");
    EXPECT_THAT(Heard("share"), ElementsAre("Skyquay"));
    Press("SettingsPopup/Close");
    Step(60);
    Tap({270, 200});
    // Only this last tap counts. It also shows that the level does take touches at this place when
    // nothing covers it.
    EXPECT_EQ(Door()->Presses, 1);
}

TEST_F(SettingsPopupTest, ARewardOfNothingOrLessIsNeitherShownNorPaid)
{
    // Has to come before the start, so that the popup is built from the changed template.
    AmendPopup("SettingsPopup", R"("_config": {)", R"("_config": {"ShareReward": 0, "InstagramReward": -5,)");
    StartToSettings();
    // With 20 in hand, a payment of -5 would show as 15.
    PlayerData::AddStars(20, "Test");
    EXPECT_EQ(Count("SettingsPopup/Bottom/Share/Face/Reward") + Count("SettingsPopup/Bottom/Follow/Face/Reward"), 0u);
    Press("Share");
    Press("Follow");
    EXPECT_TRUE(HasHeard("share") && HasHeard("link"));
    EXPECT_EQ(PlayerData::Stars(), 20);
}

TEST_F(SettingsPopupTest, AfterALevelThatEndsBehindThemTheyDoNotComeBack)
{
    // Two frame counts times two endings make four endings below, so five plain levels are enough
    // and no reward level gets in between.
    Loops[0] = Loop(CharacterType::Lady, ".....");
    Start();
    Play();
    // While they open, and when they are open.
    for (const int frames : {1, 40})
        for (const auto end : {&BaseGameMode::Complete, &BaseGameMode::RestartWithoutUi}) {
            Press("GamePlayPage/Settings");
            Step(frames);
            ASSERT_TRUE(PopupManager::IsOpen<SettingsPopup>());
            (Door().Get()->*end)();
            WaitForPlay();
            EXPECT_TRUE(PopupManager::IsStackEmpty()) << frames;
            EXPECT_FALSE(BaseGameMode::Pause);
            Step(60);
        }
}

} // namespace Tarmora::Test
