/*
 * Checks when the wheel page may appear, what its common and VIP wheels pay, and how it fits
 * between the menu, the levels and the advertisements. The fixture switches the wheel on in Tuning
 * before a launch writes it out. A showing runs from the common wheel to the VIP offer, which is
 * either spun or declined, and then on to the menu or the next level. Spin compares the stars paid
 * with the number at the pointer, so the tests check picture and payment together.
 */
#include "app/ObjectSearch.h"
#include "base/Text/Text.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "engine/platform/Preferences.h"
#include "screens/wheel/WheelPage.h"
#include "tests/screens/RoadWorld.h"
#include "ui/input/Controls.h"
#include "ui/widgets/BaseButton.h"

#include <set>

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using namespace std::chrono_literals;
using Ambrell::UI::PageManager;
using testing::ElementsAre;
using testing::IsEmpty;

struct WheelTest : RoadWorld
{
    WheelTest() { Tuning.WheelData = {.ShowWheel = true, .StartLevel = 1, .Time = 240}; }

    void WaitForWheel()
    {
        WaitUntil([] { return PageManager::IsOpened<WheelPage>() && Count("Ambrell.UI.Blocker") == 0; });
    }
    void WaitForVipWheel()
    {
        WaitUntil([] { return Count("VipWheel") == 1; });
        EXPECT_TRUE(Seen("Spin").Get<Ambrell::UI::BaseButton>()->IsEnabled()) << "at once";
        // It springs in.
        Step(20);
    }

    // Taps the button, and gives the stars that are paid. They must be the number that has stopped below the plane.
    int Spin()
    {
        const int before = PlayerData::Stars();
        Press("Spin");
        std::vector<std::string> clicks;
        // Each round replaces the clicks, so in the end they are those of the last frame, in which
        // the stars changed. None may be left by then.
        WaitUntil([&] {
            clicks = Heard("haptic");
            return PlayerData::Stars() != before;
        });
        EXPECT_THAT(clicks, IsEmpty()) << "the wheel stands";
        const int paid = PlayerData::Stars() - before;
        // The label that stands highest is the winning one, and it must also be in line with the
        // pointer.
        const Ref<SceneObject> top =
            std::ranges::max(Skyquay::FindObjects("Number", Search::ActiveOnly), {},
                             [](const Ref<SceneObject>& label) { return label->Position().y; });
        EXPECT_EQ(top->Get<Ambrell::UI::Text>()->Value(), std::to_string(paid));
        EXPECT_NEAR(top->Position().x, Seen("Pointer").Position().x, 0.001f);
        return paid;
    }
};

} // namespace

TEST_F(WheelTest, ItsWaitIsCountedFromADateThatCanBeBelieved)
{
    Start();
    EXPECT_TRUE(ParseDate(Preferences::GetText("PrevEnter"))) << "the first start begins the wait";

    struct Case
    {
        const char* Kept;
        bool IsShown;
        const char* KeptAfter;
    };
    for (const auto& [kept, isShown, keptAfter] :
         {Case{"03/01/2026 08:00:00", true, "03/01/2026 08:00:00"},
          Case{"03/01/2026 08:00:01", false, "03/01/2026 08:00:01"},
          Case{"03/01/2031 08:00:00", false, "03/01/2026 12:00:00"}, Case{"yesterday", false, "03/01/2026 12:00:00"}})
    {
        // The wait is 240 minutes. At 12:00:00.9 a start at 08:00:00 is long enough ago, while one
        // at 08:00:01 is 0.1 seconds short, so rounding up would show here. A date in the future
        // or an unreadable one is replaced by the present, and the wait begins anew.
        Calendar::SetUtc(*ParseDate("03/01/2026 12:00:00") + 900ms);
        Preferences::SetText("PrevEnter", kept);
        EXPECT_EQ(WheelPage::CanBeShown(), isShown) << kept;
        EXPECT_EQ(Preferences::GetText("PrevEnter"), keptAfter);
    }

    // Start returns only when the menu is reached, so a wheel that came up in spite of the switch
    // would make it throw.
    Tuning.WheelData.ShowWheel = false;
    WheelPage::SetLastViewed(Calendar::Utc() - 100h);
    Start();
}

TEST_F(WheelTest, BothWheelsPayWhatStopsBelowThePlaneAtEveryShowing)
{
    WheelPage::SetLastViewed(Calendar::Utc() - 4h);
    // Not Start, which would wait for the menu while the wheel is in front.
    Launch();
    std::set<int> common, vip;
    // The sets drop repeats and sort, so the lists at the end demand that each prize turns up
    // within the thirty showings and that no other does.
    for (int showing = 0; showing < 30; ++showing) {
        WaitForWheel();
        // From the second showing on, these two make sure that nothing is left of the last one,
        // such as the countdown on the button.
        EXPECT_EQ(Seen("CommonWheel").WorldScale().x, 1);
        EXPECT_EQ(TextOf("Spin"), "Spin");
        common.insert(Spin());
        EXPECT_FALSE(WheelPage::CanBeShown());
        WaitForVipWheel();
        EXPECT_EQ(Count("Badge"), 1u);
        vip.insert(Spin());
        EXPECT_THAT(TextOf("Spin"), testing::StartsWith("03:59:5"));
        WaitUntil([] { return !PageManager::IsOpened<WheelPage>(); });
        Step(40);
        EXPECT_EQ(TextOf("StarsPanel/Count"), std::to_string(PlayerData::Stars()));
        WaitForMenu();
        // Opened directly, because the wait has only just begun again and CanBeShown would refuse.
        PageManager::Open<WheelPage>();
    }
    EXPECT_THAT(common, ElementsAre(5, 10, 20, 30, 75));
    EXPECT_THAT(vip, ElementsAre(30, 50, 70, 90, 150));
}

TEST_F(WheelTest, NothingElseWorksDuringTheVipRequestAndAFailedOneLeavesTheOffer)
{
    Tuning.WheelData.Time = 0;
    Launch();
    WaitForWheel();
    Spin();
    WaitForVipWheel();
    Step(130);
    const int stars = PlayerData::Stars();
    // The failure comes first, and its message is still there in the second round, so one message
    // is expected both times. The extra clicks must not lead to a second request.
    for (const char* outcome : {"Failed", "Complete"}) {
        Drive(std::string("ads ") + outcome + " 20");
        Press("Spin");
        // Straight at the buttons: no advertisement covers them while it is still being fetched.
        for (const char* button : {"Spin", "NoThanks"})
            Seen(button).Get<Ambrell::UI::IClickable>()->OnClick();
        Step(30);
        EXPECT_THAT(Heard("rewarded video"), ElementsAre("ad_rewarded_daily_wheel"));
        EXPECT_TRUE(PageManager::IsOpened<WheelPage>());
        EXPECT_EQ(Count("PopupMessage"), 1u) << "from the failure";
        EXPECT_EQ(PlayerData::Stars(), stars);
    }
    // The prize is in the save file while the stars in memory are still the old ones. They catch
    // up once the wheel has stopped.
    const int saved = SavedPlayer().Stars;
    EXPECT_GT(saved, stars) << "a game that is ended during the spin has paid it";
    WaitForMenu();
    EXPECT_EQ(PlayerData::Stars(), saved);
}

TEST_F(WheelTest, BetweenLevelsItTakesTheInterstitialsPlaceAndNoFrameIsBare)
{
    Start();
    Play();
    // Set only after Play, as the menu has none of these three. From here on each frame must show
    // a level, the wheel or the transition.
    AfterFrame = [] { ASSERT_TRUE(Door() || Count("Pointer") == 1 || Count("Tarmora.TransitionAnimation") == 1); };
    Door()->Complete();
    WaitForWheel();
    Spin();
    Press("NoThanks");
    WaitForPlay();
    EXPECT_EQ(LevelController::LevelNumber(), 1);
    EXPECT_EQ(Count("Pointer"), 0u);
    EXPECT_THAT(Heard("interstitial"), IsEmpty());

    // Nothing declines a wheel this time, so the wait also shows that none comes after the second
    // level.
    Door()->Complete();
    WaitForPlay();
    EXPECT_EQ(LevelController::LevelNumber(), 2);
}

} // namespace Tarmora::Test
