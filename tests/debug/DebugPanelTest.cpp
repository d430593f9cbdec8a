/*
 * Tests the debug panel inside the running game, in two ways: by touches at the places where the
 * panel says its controls are, and by text commands to the driver. DebugService::Init must come
 * before Start, and without it there is no panel. Values chosen in the panel are read back through
 * DebugOptions, while their effect is read from the level, the menu, the files or the recorded
 * events. Time passes in steps, so most helpers wait a little after they act.
 */
#include "debug/DebugPanel.h"

#include "core/debug/DebugService.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/saves/Settings.h"
#include "debug/DebugOptions.h"
#include "engine/objects/Scene.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/Input.h"
#include "screens/menu/CharacterPreview.h"
#include "screens/menu/MainSceneController.h"
#include "screens/wheel/WheelPage.h"
#include "tests/screens/RoadWorld.h"
#include "ui/input/InputManager.h"

#include <filesystem>

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

// Adds the panel's gestures to the game world. Its helpers build on one another: Touch uses Reach,
// which uses Swipe as long as the control is out of view.
class DebugPanelTest : public RoadWorld
{
protected:
    void StartWithPanel()
    {
        DebugService::Init();
        Start();
    }

    void OpenPanel()
    {
        // The tab sits at this edge of the screen, and the spot works even while the tab is
        // hidden. A failed assertion below leaves this method, but not the test that called it.
        Tap({8, 480});
        Step(2);
        ASSERT_TRUE(DebugService::IsPanelVisible());
    }

    // The places are those of the moment: a control that is scrolled out of view is missing, and a
    // place is outdated once the list moves.
    static const PanelSheet::Places& Controls() { return DebugPanel::Instance()->Controls(); }
    // Ends with a space, so that points and further words can be joined into one command.
    static std::string Words(Vector2 point) { return std::to_string(point.x) + ' ' + std::to_string(point.y) + ' '; }

    // Waits until the list rests.
    void Swipe(Vector2 from, float way)
    {
        Drive("drag " + Words(from) + Words(from + Vector2(0, way)) + "30");
        Step(90);
    }

    // Scrolls down to it, if need be.
    Vector2 Reach(const std::string& control)
    {
        // Searches downwards alone, for at most 20 swipes. A control above the view, or a wrong
        // name, isn't found, and at() then throws.
        for (int swipes = 0; swipes < 20 && !Controls().contains(control); ++swipes)
            Swipe({100, 700}, -150);
        return Controls().at(control);
    }

    void Touch(const std::string& control)
    {
        Tap(Reach(control));
        Step(3);
    }

    static std::string Value(std::string_view name)
    {
        // The entries are kept in a variable because the search returns an iterator into them. The
        // name has to exist, as the result isn't compared with the end.
        const auto entries = DebugOptions::Current()->Entries();
        return std::ranges::find(entries, name, &DebugEntry::Name)->Text();
    }

    // The answer, also if it is an error.
    static std::string Ask(const std::string& command) { return Skyquay::Driver().Run(command); }
};

} // namespace

TEST_F(DebugPanelTest, PlayersHaveNone)
{
    Start();
    Play();
    // The same tap that would open the panel goes through to the game and presses the door.
    Tap({8, 480});
    EXPECT_EQ(Door()->Presses, 1);
    EXPECT_FALSE(DebugPanel::Instance());
    EXPECT_THAT(DebugService::Containers(), IsEmpty());
    EXPECT_THAT(Ask("debug"), HasSubstr("without --debug"));
}

TEST_F(DebugPanelTest, ATesterJumpsToALevelByTouches)
{
    StartWithPanel();
    OpenPanel();
    Touch("CycleIndex +");
    // Goes past the end of the loop on purpose, to level index 5, which has no name.
    for (int i = 0; i < 5; ++i)
        Touch("LevelIndex +");
    EXPECT_EQ(Value("CycleName"), "Rock");
    EXPECT_EQ(Value("LevelName"), "Invalid");

    std::vector<int> told;
    DebugOptions::LevelChange.Add(*DebugPanel::Instance(), [&told](int level) { told.push_back(level); });
    Touch("SetCycleAndLevel");
    EXPECT_THAT(told, ElementsAre(2)) << "the loop's last level, not the one that was asked for";
    EXPECT_EQ(MainSceneController::Instance()->CharacterPreview()->Type(), CharacterType::Rock);
    EXPECT_EQ(Count("LevelProgressIndicator"), 3);

    // Changed but not applied with SetCycleAndLevel, so the game below still starts at level 2.
    Touch("LevelIndex -");
    Touch("Close");
    Play();
    EXPECT_EQ(LevelController::LevelLoop(), 1);
    EXPECT_EQ(LevelController::LevelNumber(), 2);
}

TEST_F(DebugPanelTest, DragsScrollAndSetNothingOff)
{
    StartWithPanel();
    Play();
    OpenPanel();
    Touch("Insect in Food discovery mechanic");
    // Back to the top, since Touch may have scrolled. The places and values noted next are what
    // the end of the test compares with.
    Swipe({100, 400}, 500);
    const PanelSheet::Places top = Controls();
    const std::string entries = Ask("debug");

    // Each drag starts right on a control that would react to a tap. Moving by 40 must turn the
    // press into scrolling, so that no button fires and no number changes.
    for (const char* control : {"NextLevel", "Cycle", "LevelIndex +", "SetCycleAndLevel", "CountCockroach slider"})
        Swipe(Reach(control), -40);
    Reach("Progress");
    // The list has moved far enough to lose its first controls, while Close stays in view.
    EXPECT_FALSE(Controls().contains("NextLevel"));
    EXPECT_TRUE(Controls().contains("Close"));
    for (int i = 0; i < 4; ++i)
        Swipe({270, 400}, 500);

    EXPECT_EQ(Controls(), top);
    EXPECT_EQ(Ask("debug"), entries);
    EXPECT_THAT(Heard("level"), IsEmpty());
}

TEST_F(DebugPanelTest, ANumberRepeatsWhileItsButtonIsHeldAndFollowsItsSlider)
{
    StartWithPanel();
    OpenPanel();
    Drive("touch down " + Words(Reach("LevelIndex +")));
    // One touch would add 1, so more than 10 shows that the held button repeats.
    Step(90);
    Drive("touch up");
    EXPECT_GT(std::stoi(Value("LevelIndex")), 10);

    Touch("Insect in Food discovery mechanic");
    const Vector2 slider = Reach("CountCockroach slider");
    // Ends 30 below the slider and far to the right. The slider keeps hold of the finger although
    // it has left the row, and stops at its highest value.
    Drive("drag " + Words(slider) + Words({539, slider.y + 30}));
    EXPECT_EQ(Value("CountCockroach"), "500");
}

TEST_F(DebugPanelTest, AListOfNamesComesIntoViewAndLeadsBackToItsEntry)
{
    StartWithPanel();
    OpenPanel();
    Touch("Food spreading settings");
    Touch("ProductType1");
    // Checked without Reach, which would scroll and so hide a list that opened out of view.
    EXPECT_TRUE(Controls().contains("ProductType1/Corn"));

    Touch("ProductType1/Kangaroo");
    EXPECT_EQ(Value("ProductType1"), "Kangaroo");
    EXPECT_FALSE(Controls().contains("ProductType1/Kangaroo"));
    EXPECT_TRUE(Controls().contains("ProductType1"));
}

TEST_F(DebugPanelTest, TheGameFeelsNoPressWhileThePanelIsOpen)
{
    StartWithPanel();
    Play();
    bool isFelt = false;
    // Gathers over all frames, because a press that shows for a single frame would be missed by a
    // check at the end.
    AfterFrame = [&] { isFelt |= Pointer::IsHeld() || !Input::Touches().empty() || Input::GetMouse().IsHeld; };
    // Begins on the panel and lets go outside it. The whole press has to stay with the panel,
    // though its later part lies over the game.
    const auto moveOffTheSheet = [&](auto press, auto move, auto lift) {
        press(Vector2(100, 300));
        Step(2);
        move(Vector2(100, 800));
        Step(2);
        lift();
        Step(2);
    };

    OpenPanel();
    moveOffTheSheet([](Vector2 point) { InputFeed::TouchBegan(0, point); },
                    [](Vector2 point) { InputFeed::TouchMoved(0, point); },
                    [] { InputFeed::TouchEnded(0, {100, 800}); });
    // The mouse is there just for its own turn, so that the taps before and after it are those of
    // fingers.
    InputFeed::MousePresent(true);
    moveOffTheSheet(
        [](Vector2 point) {
            InputFeed::MouseMoved(point);
            InputFeed::MouseButton(true);
        },
        &InputFeed::MouseMoved, [] { InputFeed::MouseButton(false); });
    InputFeed::MousePresent(false);
    Tap({270, 200});
    EXPECT_FALSE(isFelt);
    EXPECT_FALSE(Ambrell::UI::InputManager::Enable());
    EXPECT_EQ(Door()->Presses, 0);

    Touch("Close");
    EXPECT_TRUE(Ambrell::UI::InputManager::Enable());
    // The same point was tapped while the panel was open. That the door answers now shows that the
    // panel kept the press away.
    Tap({270, 200});
    EXPECT_EQ(Door()->Presses, 1);
}

TEST_F(DebugPanelTest, NextLevelWalksALoopWithoutAdvertisements)
{
    // Three levels, then a loop of one. This has to be set before the game starts.
    Loops = {Loop(CharacterType::Lady, "..."), Loop(CharacterType::Rock, ".")};
    StartWithPanel();
    EXPECT_THAT(Ask("debug"), Not(HasSubstr("NextLevel")));
    Drive("debug ShowInterstitial false");
    Play();
    for (int level = 0; level < 2; ++level) {
        EXPECT_EQ(DebugService::Containers().size(), 2);
        Drive("debug NextLevel");
        // The level doesn't know that it is over.
        Door()->Complete();
        EXPECT_THAT(Ask("debug NextLevel"), HasSubstr("greyed out"));
        WaitForPlay();
        EXPECT_EQ(LevelController::LevelNumber(), level + 1);
    }
    EXPECT_THAT(Heard("interstitial"), IsEmpty());

    // The third level is the loop's last, so this leads over the stars to the menu and the next
    // loop.
    Drive("debug NextLevel");
    Press("PlainStars");
    WaitForMenu();
    EXPECT_EQ(LevelController::LevelLoop(), 1);
    EXPECT_THAT(Ask("debug"), Not(HasSubstr("NextLevel")));
}

TEST_F(DebugPanelTest, LevelsChangeOnlyWhileOneIsPlayedOrTheMenuRests)
{
    // Asking means trying: an action that isn't greyed out is carried out by this call.
    const auto isGreyedOut = [](const std::string& action) {
        return Ask("debug " + action).find("greyed out") != std::string::npos;
    };
    StartWithPanel();
    Press("PlayButton");
    EXPECT_TRUE(isGreyedOut("SetCountCockroachOrShowScolopendra"));
    WaitForPlay();

    const Ref<Hall::DoorMode> first = Door();
    Drive("debug LoadLevel");
    EXPECT_TRUE(isGreyedOut("LoadLevel"));
    WaitForPlay();
    // The reference turns empty when the old level is gone, which proves that the level was really
    // loaded anew.
    EXPECT_FALSE(first);

    Press("Settings");
    // Gives the popup time to open. While it is there, the level is neither played nor at rest in
    // the menu.
    Step(60);
    for (const char* action : {"NextLevel", "LoadLevel", "SetCountCockroachOrShowScolopendra"})
        EXPECT_TRUE(isGreyedOut(action)) << action;
}

TEST_F(DebugPanelTest, TheBannerGivesWayAndVideosCanBeSwitchedOff)
{
    // Set before the start, so that the first level has a banner already.
    Tuning.StartingBannerLevel = 0;
    StartWithPanel();
    Play();
    Step(2);
    ASSERT_EQ(Count("Banner"), 1);
    OpenPanel();
    EXPECT_EQ(Count("Banner"), 0);
    Touch("Ads");
    Touch("ShowReward");
    Touch("Close");
    EXPECT_EQ(Count("Banner"), 1);

    // No video could be shown now. As rewards were switched off in the panel, the skip completes
    // the level without one.
    Drive("ads Unavailable");
    Press("Skip");
    Step(5);
    EXPECT_THAT(Heard("level"), ElementsAre("completed"));
}

TEST_F(DebugPanelTest, TheTabIsHiddenWithTheUiAndStillOpensIt)
{
    StartWithPanel();
    // It is the value false that hides the UI, the panel's own tab included.
    Drive("debug HideUI false");
    Step(1);
    EXPECT_EQ(Count("DebugTab"), 0);
    OpenPanel();
    Touch("Show UI");
    Touch("HideUI");
    Touch("Close");
    EXPECT_EQ(Count("DebugTab"), 1);
    Play();
}

TEST_F(DebugPanelTest, TheWheelComesAtTheNextStart)
{
    Tuning.WheelData = {.ShowWheel = true, .Time = 240};
    StartWithPanel();
    // The wheel isn't due by itself yet, so what follows comes from the command, which also ends
    // the application.
    ASSERT_FALSE(WheelPage::CanBeShown());
    Drive("debug ShowWheelOnStart");
    EXPECT_TRUE(Application::ExitCode());
    EXPECT_TRUE(WheelPage::CanBeShown());
}

TEST_F(DebugPanelTest, DroppedProgressIsNotSavedAgain)
{
    StartWithPanel();
    Drive("debug LevelIndex 3");
    Drive("debug SetCycleAndLevel");
    // Stars and level are changed so that both files exist; otherwise their absence at the end
    // would prove nothing.
    PlayerData::AddStars(70, "Test");
    ASSERT_TRUE(std::filesystem::exists(LevelController::Path()));

    Drive("debug DropProgress");
    EXPECT_TRUE(Application::ExitCode());
    // Saving after the drop, as a closing game might, is refused with one error per file. If it
    // were carried out, the old progress would be back at the next start.
    LevelController::SaveData();
    PlayerData::SaveData();
    EXPECT_EQ(Errors().size(), 2);
    for (const std::string& path : {LevelController::Path(), PlayerData::Path(), Settings::Path()})
        EXPECT_FALSE(std::filesystem::exists(path)) << path;
    EXPECT_TRUE(std::filesystem::exists(Files::AssetFolder() + "/Door.json")) << "this is in the data folder too";
}

} // namespace Tarmora::Test
