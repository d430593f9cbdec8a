/*
 * Checks the timing of the stars panel, of the star flights and of the view that tells a level's
 * task. Each fixture makes the camera of the layer its object lives in, takes the object from its
 * template and then runs frames by hand. The panel's text is compared with the balance in
 * PlayerData, which changes at once, while the text follows when the stars arrive.
 */
#include "base/Text/Text.h"
#include "core/progress/PlayerData.h"
#include "screens/Register.h"
#include "screens/hud/FlightFx.h"
#include "screens/hud/StarsPanel.h"
#include "screens/hud/TaskView.h"
#include "tests/core/kit/KitWorld.h"
#include "ui/input/InputManager.h"

namespace Tarmora
{

namespace
{

using namespace Engine;
using Ambrell::UI::LayerManager;
using Ambrell::UI::Text;

constexpr Vector3 Somewhere{0, -5, 0};

struct StarsPanelTest : KitWorld
{
    StarsPanelTest()
    {
        MakeCamera(LayerManager::MessageBox());
        Panel = Take<StarsPanel>("UI/StarsPanel");
    }

    int Shown() const { return std::stoi(Panel->Object().Find<Text>()->Value()); }

    Ref<StarsPanel> Panel;
};

struct TaskViewTest : KitWorld
{
    TaskViewTest()
    {
        MakeCamera(LayerManager::Page());
        Ambrell::UI::InputManager::Init();
        View = Take<TaskView>("UI/TaskView");
        View->Init();
    }

    SceneObject& Pass() const { return *View->Object().At("Pass"); }
    bool IsPassInView() const
    {
        // Half the width of a picture 38.4 units high with sides of 3 to 4: 28.8 / 2 = 14.4. A
        // pass that reaches in by a part already counts as in view.
        constexpr float Edge = 38.4f * 3 / 4 / 2; // of the widest picture
        const Bounds place = Pass().Get<SpriteRenderer>()->WorldBounds();
        return place.Min.x < Edge && place.Max.x > -Edge;
    }

    // Stops after 600 frames, so a task that never ends fails the comparison and doesn't hang the
    // test.
    static int FramesUntilEnd(const Task<>& task)
    {
        int frames = 0;
        for (; !task.IsFinished() && frames < 600; ++frames)
            Run();
        return frames;
    }

    Ref<TaskView> View;
};

} // namespace

TEST_F(StarsPanelTest, CountsUpWhenTheStarsArriveAlsoWhileHidden)
{
    EXPECT_FALSE(Panel->Object().IsActive());
    EXPECT_GT(Panel->StarsIcon->Position().y, 15);

    PlayerData::AddStarsWithoutSave(1, Somewhere);
    RunSeconds(1.3);
    EXPECT_EQ(Shown(), 0);
    RunSeconds(0.15);
    EXPECT_EQ(Shown(), 1);

    PlayerData::AddStarsWithoutSave(100, Somewhere);
    RunSeconds(1.6);
    EXPECT_GT(Shown(), 1);
    EXPECT_LT(Shown(), 101);
    RunSeconds(0.6);
    EXPECT_EQ(Shown(), 101);

    // Without a position nothing flies, and the text follows at once: 101 - 30 = 71.
    PlayerData::AddStarsWithoutSave(-30);
    EXPECT_EQ(Shown(), 71);
}

TEST_F(StarsPanelTest, EndsAtTheBalanceWhateverHappensMeanwhile)
{
    // The first change is a loss without a flight, the others are gains that fly. The balance
    // isn't reset between the nine rounds, so an error in one would show in the next as well.
    const std::pair<int, std::optional<Vector3>> changes[] = {{-15, {}}, {1, Somewhere}, {8, Somewhere}};
    // While the first stars fly, while they are counted, and while their last ones are still under way.
    for (const double seconds : {0.2, 1.5, 2.2})
        for (const auto& [count, position] : changes) {
            PlayerData::AddStarsWithoutSave(250, Somewhere);
            RunSeconds(seconds);
            PlayerData::AddStarsWithoutSave(count, position);
            RunSeconds(3.5);
            EXPECT_EQ(Shown(), PlayerData::Stars()) << count << " after " << seconds;
        }
}

TEST_F(StarsPanelTest, AFlightHasAnEffectForEveryFourStars)
{
    // Stars, then the least and the most arrivals. The number is rounded up, so 5 stars give 2 and
    // 250 give 63. For 0 stars the count may lie between 15 and 29.
    const std::tuple<int, int, int> flights[] = {{4, 1, 1}, {5, 2, 2}, {250, 63, 63}, {0, 15, 29}};
    for (const auto& [stars, least, most] : flights) {
        int arrivals = 0;
        FlightFx::Flight("FlightStars", Somewhere, Vector3(0), stars, [&] { ++arrivals; }).Forget();
        RunSeconds(1.3);
        EXPECT_FALSE(FlightFx::AnimationCompleted());
        RunSeconds(1.3);
        EXPECT_TRUE(FlightFx::AnimationCompleted());
        EXPECT_GE(arrivals, least) << stars;
        EXPECT_LE(arrivals, most) << stars;
    }
}

TEST_F(TaskViewTest, RestsInTheMiddleAndThenLeaves)
{
    EXPECT_FALSE(IsPassInView());
    for (int showing = 0; showing < 2; ++showing) {
        EXPECT_NEAR(FramesUntilEnd(View->Show(GameModes::FindPair)), 2.03 * 60, 2);
        EXPECT_EQ(Pass().Find<Text>()->Value(), "FIND THE PAIRS");
        EXPECT_TRUE(IsPassInView());
        EXPECT_FALSE(View->BlockerEnable());
        Tap({0, 0});
        RunSeconds(0.4);
        EXPECT_FALSE(IsPassInView());
        EXPECT_EQ(Pulses(), "");
    }
}

TEST_F(TaskViewTest, TheFirstTapHurriesIt)
{
    const Task<> showing = View->Show(GameModes::FindPair);
    Run(29);
    Tap({9, -17});
    Tap({9, -17});
    // A tap counts as three frames. The first lands at 29 + 3 = 32 of 122, and the other 90 pass
    // at triple speed, in 30. Three of these go by during the second tap, which neither hurries
    // the view further nor gives a pulse.
    EXPECT_NEAR(FramesUntilEnd(showing) + 3, (122 - 32) / 3, 2);
    EXPECT_EQ(Pulses(), "LightImpact ");
}

} // namespace Tarmora
