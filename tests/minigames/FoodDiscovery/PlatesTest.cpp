/*
 * Plays corn, grapes, melon, ice cream and steak with a finger, and checks how they answer to
 * holding, lifting and pausing and where their pieces come to rest. LunchPlates opens a food
 * inside a whole lunch. Its tests then move the Thumb, step through frames and read the scene,
 * mostly comparing places with TrayTop. Each opening sets Finished back to 0, so WaitForItsEnd
 * always speaks of the food opened last. LunchCook tries the steak's cook alone, without a lunch
 * around him.
 */
#include "engine/animation/Animator.h"
#include "engine/animation/Timeline.h"
#include "engine/graphics/Deformable.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/physics/Body.h"
#include "engine/platform/Clock.h"
#include "minigames/FoodDiscovery/Dishes.h"
#include "minigames/FoodDiscovery/Plates/Corn/CornController.h"
#include "minigames/FoodDiscovery/Plates/Fruit/BoneCleaningController.h"
#include "minigames/FoodDiscovery/Plates/Grapes/GrapeController.h"
#include "minigames/FoodDiscovery/Plates/IceCream/IceCreamController.h"
#include "minigames/FoodDiscovery/Plates/Steak/Character.h"
#include "minigames/FoodDiscovery/Plates/Steak/Meat.h"
#include "minigames/FoodDiscovery/Plates/Steak/MeatFrier.h"
#include "minigames/FoodDiscovery/Plates/Steak/MeatIdle.h"
#include "tests/core/kit/KitWorld.h"
#include "tests/minigames/FoodDiscovery/OneFoodWorld.h"

#include <glm/geometric.hpp>
#include <set>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Test::Aim;

namespace
{

const std::string Folder = "/MiniGames/FoodDiscovery/Plates/";
// The height at which finished plates and the steak come to rest.
constexpr float TrayTop = -0.08f;

// Adds to OneFoodWorld an Open by type, which hands back the controller that a test wants to work
// with.
struct LunchPlates : OneFoodWorld
{
    // Ends when that food is open and waits for the finger.
    template<class T>
    T& Open(const std::string& name)
    {
        // Only the grapes are served from the packet's field. The base has to be named, because
        // this Open hides the ones it inherits.
        OneFoodWorld::Open(std::same_as<T, GrapeController> ? "_packetOrGrapes" : "_premiumFood", "Plates/" + name);
        Step(170);
        return *Find<T>();
    }

    void WaitForItsEnd()
    {
        // Only waits, unlike Finish, which plays the food as well. The test must have done the
        // finger's part before.
        Thumb.WaitUntil([this] { return Finished > 0; });
    }

    static float Aside(const SceneObject& one, const SceneObject& other)
    {
        // Leaves out the height, so a piece high above its plate still counts as near: a way of
        // (0.03, 5, 0.04) gives 0.05.
        const Vector3 way = one.Position() - other.Position();
        return glm::length(Vector2(way.x, way.z));
    }

    static Aim Anywhere() { return Aim::Share(0.5f, 0.75f); }
};

int ShownBelow(const SceneObject& object)
{
    // Goes by the renderers that are enabled, so pieces that exist but are still switched off
    // don't count.
    return static_cast<int>(std::ranges::count_if(object.FindAll<MeshRenderer>(), &Component::IsEnabled));
}

// The nearest end of what is dug into a surface, in its own z.
float EndOfGroove(const Deformable& surface)
{
    // Stays 1 if no point lies deeper than 0.04. A groove grows towards smaller z, so of the
    // points (y -0.05, z 0.02), (y -0.06, z -0.03) and (y -0.01, z -0.1) the second gives the end,
    // -0.03.
    float end = 1;
    for (const Vector3& point : surface.Renderer().Mesh()->Positions())
        if (point.y < -0.04f)
            end = std::min(end, point.z);
    return end;
}

} // namespace

TEST_F(LunchPlates, ARestingKnifeTakesOneBandOfTheTurningCob)
{
    CornController& corn = Open<CornController>("Corn");
    const SceneObject& cob = *corn.Object().At("Cob");
    Thumb.Press(Aim::Share(0.5f, 0.3f));
    // The press may take at most 20 of the 100 kernels at once. The others have to wait until the
    // cob has turned them to the knife.
    EXPECT_GE(corn.Maizes().size(), 80u) << "only the near side";
    Step(190);
    Thumb.Lift();
    // A knife that stays at one height can reach only its own band, so a good part of the kernels
    // must be left however long the cob turns.
    const int taken = 100 - static_cast<int>(corn.Maizes().size());
    EXPECT_THAT(taken, testing::AllOf(testing::Ge(30), testing::Le(60)));

    // Without a finger the cob stands still, and after 90 frames the heap shows exactly as many
    // kernels as were cut.
    const Quaternion resting = cob.LocalRotation();
    Step(90);
    EXPECT_EQ(cob.LocalRotation(), resting);
    EXPECT_EQ(ShownBelow(*corn.Object().At("Plate/Heap")), taken);
}

TEST_F(LunchPlates, AFingerThatCameBeforeTheKnifeNeitherTurnsTheCobNorCuts)
{
    // The base's Open returns right after the tap, without the 170 frames of waiting, so the
    // finger can be down before the knife has come.
    OneFoodWorld::Open("_premiumFood", "Plates/Corn");
    const CornController& corn = *Find<CornController>();
    const SceneObject& cob = *corn.Object().At("Cob");
    Step(30);
    Thumb.Press(Aim::Share(0.5f, 0.3f));
    Thumb.WaitUntil([&] { return corn.IsOpen(); });
    const Quaternion resting = cob.LocalRotation();
    // A move like this would turn the cob and cut if the press had come after the opening.
    Thumb.MoveTo(Aim::Share(0.5f, 0.5f));
    EXPECT_EQ(cob.LocalRotation(), resting);
    EXPECT_EQ(corn.Maizes().size(), 100u);
}

TEST_F(LunchPlates, TheKnifeGoesOnCuttingIfTheFingerWasLiftedDuringAPause)
{
    const CornController& corn = Open<CornController>("Corn");
    Thumb.Press(Aim::Share(0.5f, 0.3f));
    Mode().PauseGame();
    // The lift falls into the pause and goes unnoticed there, so after the pause the knife works
    // on as if the finger were still down.
    Thumb.Lift();
    Step(60);
    const std::size_t left = corn.Maizes().size();
    Mode().ResumeGame();
    Step(60);
    EXPECT_LT(corn.Maizes().size(), left);
    // A new press and lift puts an end to it, and from then on the number of kernels must stay the
    // same.
    Thumb.Tap(Anywhere());
    const std::size_t rest = corn.Maizes().size();
    Step(60);
    EXPECT_EQ(corn.Maizes().size(), rest);
}

TEST_F(LunchPlates, CornAndGrapesGoOnPulsingUnderTheFinger)
{
    // Counts the different sizes over 40 frames under a held finger. A food that had stopped
    // pulsing would give just one, so more than 20 shows a steady motion.
    const auto sizes = [this](const Food& food) {
        Thumb.Press(Aim::Share(0.1f, 0.95f));
        std::set<float> sizes;
        for (int i = 0; i < 40; ++i) {
            Step(1);
            sizes.insert(food.Object().LocalScale().x);
        }
        Thumb.Lift();
        return sizes.size();
    };
    EXPECT_GT(sizes(Open<CornController>("Corn")), 20u);
    EXPECT_GT(sizes(Open<GrapeController>("Grapes")), 20u);
}

TEST_F(LunchPlates, SteadySweepsStripTheCobOntoItsPlate)
{
    // The first keeps in step with the turning.
    for (const float speed : {250.0f, 480.0f, 350.0f, 700.0f}) {
        SCOPED_TRACE(speed);
        CornController& corn = Open<CornController>("Corn");
        const SceneObject& plate = *corn.Object().At("Plate");
        const double start = Clock::Time();
        // Also ends the sweeping after 20 seconds, so a speed that never strips the cob fails at
        // the check below instead of running on.
        const auto isBare = [&] { return corn.Maizes().empty() || Clock::Time() > start + 20; };
        Thumb.Press(Aim::Share(0.5f, 0.25f));
        for (int sweep = 0; !isBare(); ++sweep)
            Thumb.DoUntil(isBare, [&] { Thumb.MoveTo(Aim::Share(0.5f, sweep % 2 == 0 ? 0.62f : 0.25f), speed); });
        ASSERT_TRUE(corn.Maizes().empty());
        // Neither so quick that one sweep would do, nor so slow that the player would tire of it.
        EXPECT_THAT(Clock::Time() - start, testing::AllOf(testing::Ge(1.5), testing::Le(14)));
        Thumb.Lift();
        WaitForItsEnd();
        EXPECT_NEAR(plate.Position().y, TrayTop, 0.001);
        EXPECT_EQ(ShownBelow(*plate.At("Heap")), 100);
        // Every kernel must have come down with the plate: within 0.04 of its middle and less than
        // 0.015 above the tray.
        for (const Ref<Maize>& kernel : FindAll<Maize>()) {
            EXPECT_LT(Aside(kernel->Object(), plate), 0.04f);
            EXPECT_LT(kernel->Object().Position().y, TrayTop + 0.015f) << "none is frozen in its fall";
        }
    }
}

TEST_F(LunchPlates, TheGrapesTravelToTheTrayInTheirPlate)
{
    GrapeController& bunch = Open<GrapeController>("GreenGrapes");
    // Quickly and from below, so that the last one has far to fall when the one before it lands.
    const auto lowest = [&] {
        return std::ranges::min(bunch.Grapes(), {},
                                [](const Ref<Grape>& grape) { return grape->Object().Position().y; });
    };
    Thumb.Press(lowest());
    while (!bunch.Grapes().empty())
        Thumb.MoveTowards(lowest(), 1200);
    WaitForItsEnd();
    const SceneObject& plate = Find<PlateForGrapes>()->Object();
    EXPECT_NEAR(plate.Position().y, TrayTop, 0.001);
    // The grapes have to arrive with the plate and lie in it, between 0.005 and 0.035 above the
    // tray.
    for (const Ref<Grape>& grape : FindAll<Grape>()) {
        EXPECT_LT(Aside(grape->Object(), plate), 0.04f);
        EXPECT_NEAR(grape->Object().Position().y, TrayTop + 0.02f, 0.015);
    }
}

TEST_F(LunchPlates, TheGrapesEndWithoutALandingButNotBehindAPause)
{
    GrapeController& bunch = Open<GrapeController>("Grapes");
    // No grape may land in this test, so they don't fall, the plate can't be hit, and each plucked
    // grape loses its collider too. The end must then come by itself.
    for (const Ref<Grape>& grape : bunch.Grapes())
        grape->Object().Get<Body>()->SetGravity(false);
    Find<PlateForGrapes>()->Object().Get<Collider>()->SetEnabled(false);
    while (!bunch.Grapes().empty()) {
        // A copy, so that the grapes missing from the bunch after the tap can be told from those
        // that are left.
        const std::vector<Ref<Grape>> before = bunch.Grapes();
        Thumb.Tap(before.back());
        // Without this the loop would never end if a tap took nothing.
        ASSERT_LT(bunch.Grapes().size(), before.size());
        for (const Ref<Grape>& grape : before)
            if (std::ranges::count(bunch.Grapes(), grape) == 0)
                grape->SetColliderState(false);
    }
    Mode().PauseGame();
    // The wait for the end may not run on during the pause: after 300 paused frames the bunch is
    // still open, while 190 frames of play are enough to finish it.
    Step(300);
    EXPECT_TRUE(bunch.IsOpen());
    Mode().ResumeGame();
    Step(190);
    EXPECT_EQ(Finished, 1);
}

TEST_F(LunchPlates, TheSeedsEndOnTheTrayBesideTheFruit)
{
    BoneCleaningController& melon = Open<BoneCleaningController>("Fruit");
    const Vector3 place = Named("Places").At("Fruit")->Position();
    const auto seeds = Find<Fruit>()->Bones();
    // Throws away the pulses of the opening, so that the count below covers only the picking.
    Heard("haptic");
    Finish();
    Step(60);
    EXPECT_LT(glm::distance(melon.Object().Position(), place), 1e-4f);
    EXPECT_EQ(std::ranges::count(Heard("haptic"), "MediumImpact"), 14);
    for (const Ref<Collider>& seed : seeds) {
        // The seeds lie flat on the tray, in a ring around the fruit from 0.044 to 0.088 away from
        // its middle.
        EXPECT_NEAR(seed->Object().Position().y, TrayTop, 0.004);
        EXPECT_NEAR(Aside(seed->Object(), melon.Object()), 0.066f, 0.022);
        EXPECT_EQ(seed->Object().Layer(), 0);
    }
}

TEST_F(LunchPlates, ASignShowsTheWayWheneverTheFingerHasLongDoneNothing)
{
    const auto showsIt = [this](const Food& food, std::string_view path = "Sign") {
        const SceneObject& sign = *food.Object().At(path);
        // Noted before the press, as the press hides the sign. It must be back 120 frames after
        // the lift but not yet after 60.
        const bool isShown = IsShown(sign);
        Thumb.Press(Aim::Share(0.1f, 0.95f));
        Step(2);
        EXPECT_FALSE(IsShown(sign));
        Thumb.Lift();
        Step(60);
        EXPECT_FALSE(IsShown(sign));
        Step(60);
        return isShown && IsShown(sign);
    };
    EXPECT_TRUE(showsIt(Open<GrapeController>("Grapes")));
    EXPECT_TRUE(showsIt(Open<CornController>("Corn")));
    // The steak's sign hangs on its knife, so it needs a path of its own.
    EXPECT_TRUE(showsIt(Open<Meat>("Steak"), "Knife/Sign"));
    EXPECT_TRUE(showsIt(Open<BoneCleaningController>("Fruit")));
}

TEST_F(LunchPlates, TheGrooveGrowsUnderTheFingerAndItsBallEndsInTheDish)
{
    IceCreamController& iceCream = Open<IceCreamController>("IceCream");
    const Deformable& surface = *iceCream.Object().At("Cream/Surface")->Get<Deformable>();
    // Fetched before the scooping, while the plate has its first track, to compare the ball's
    // place with the dish at the end.
    const SceneObject& ball = Find<Plate>()->Tracks().at(0)->RollAnimator().Object();
    const float dipped = EndOfGroove(surface);
    // The spoon has already dipped in, but without a finger the groove must not get any longer.
    Step(30);
    EXPECT_EQ(EndOfGroove(surface), dipped);

    const SceneObject& sign = *Find<Spoon>()->Object().At("Sign");
    EXPECT_TRUE(IsShown(sign));
    Thumb.Press(Anywhere());
    Step(30);
    EXPECT_FALSE(IsShown(sign));
    Mode().PauseGame();
    const float halfway = EndOfGroove(surface);
    // The end has moved by more than 0.08 towards smaller z. In the pause it must stay exactly
    // there, although the finger is still down.
    EXPECT_LT(halfway, dipped - 0.08f);
    Step(30);
    EXPECT_EQ(EndOfGroove(surface), halfway);
    Mode().ResumeGame();

    Thumb.WaitUntil([&] { return iceCream.IsScooped(); });
    // A lift comes too late now, even where a groove could begin.
    Find<Spoon>()->Object().SetPositionX(0.03f);
    // Makes sure that a new groove would be possible here. Otherwise the single track counted
    // below would prove nothing about the late lift.
    ASSERT_TRUE(Find<Plate>()->IsTrackValid(0.03f));
    Thumb.Lift();
    WaitForItsEnd();
    const SceneObject& dish = iceCream.PlateDishes().Object();
    EXPECT_EQ(Find<Plate>()->Tracks().size(), 1u);
    EXPECT_LT(glm::distance(dish.Position(), Vector3(-0.058f, TrayTop, -0.02f)), 1e-4f);
    EXPECT_LT(glm::distance(ball.Position(), dish.Position() + Vector3(0, 0.025f, 0)), 0.002f);
}

TEST_F(LunchPlates, OnlyTheFirstLiftBesideTheGrooveBeginsAnother)
{
    IceCreamController& iceCream = Open<IceCreamController>("IceCream");
    iceCream.Object().At("EndOfScoop")->SetPositionX(0.12f);
    // Gives the number of tracks 60 frames after the lift, and the tracks add up over the calls: a
    // hold of 10 frames leaves the one, 25 begin a second, and the later 65 add none.
    const auto holdAndLift = [&](int frames) {
        Thumb.Press(Anywhere());
        Step(frames);
        Thumb.Lift();
        Step(60);
        return Find<Plate>()->Tracks().size();
    };
    EXPECT_EQ(holdAndLift(10), 1u);
    EXPECT_EQ(holdAndLift(25), 2u);
    iceCream.Object().At("EndOfScoop")->SetPositionX(-0.4f);
    EXPECT_EQ(holdAndLift(65), 2u);
}

TEST_F(LunchPlates, TheSteakIsCarvedWhileTheFingerIsHeld)
{
    Meat& steak = Open<Meat>("Steak");
    const auto cuts = [&] { return std::ranges::count(Heard("haptic"), "Success"); };
    // Empties what was heard so far, so that each later call counts only the cuts since the one
    // before.
    cuts();
    Thumb.Tap(Anywhere());
    Step(120);
    EXPECT_EQ(cuts(), 1) << "the cut under way is finished";

    // The finger is needed only while something can still be cut. The fanning of the slices
    // afterwards adds the seventh pulse to the six of the cuts, and the cut begun by the tap was
    // counted before.
    Thumb.HoldUntil(Anywhere(), [&] { return !steak.SlicingObject->CanCut(); });
    Thumb.WaitUntil([&] { return steak.IsCompleted(); });
    EXPECT_EQ(cuts(), 6 + 1) << "and the fanning, without a finger";
    WaitForItsEnd();
    Step(40);
    EXPECT_NEAR(steak.Object().Position().y, TrayTop, 1e-4);
    // The slices must lean more and more, as exchange hands over the last lean and keeps the new
    // one. Leans of 30, 38 and 46 would be compared as 30 with 25, 38 with 30 and 46 with 38.
    float lean = 25;
    for (const Ref<SlicingCut>& slice : steak.SlicingObject->Segments())
        EXPECT_GT(slice->Object().EulerAngles().z, std::exchange(lean, slice->Object().EulerAngles().z));
    EXPECT_LT(lean, 60);
}

TEST_F(LunchPlates, BehindAPauseOnlyTheCornIsFinished)
{
    // Plays the food without Finish, which would wait for the end before the pause could begin.
    // The end is awaited after the pause in any case, so the next food starts from a finished one.
    const auto finishesInPause = [this](Food& food) {
        WaysToEat().at(typeid(food))(Thumb, food);
        Thumb.Lift();
        Mode().PauseGame();
        Step(200);
        const bool isFinished = Finished > 0;
        Mode().ResumeGame();
        WaitForItsEnd();
        return isFinished;
    };
    EXPECT_TRUE(finishesInPause(Open<CornController>("Corn")));
    EXPECT_FALSE(finishesInPause(Open<Meat>("Steak")));
    EXPECT_FALSE(finishesInPause(Open<GrapeController>("Grapes")));
}

TEST_F(LunchPlates, ASecondMotionEndsTheFirst)
{
    Meat& steak = Open<Meat>("Steak");
    SlicingCut& slice = *steak.SlicingObject->Segments().front();
    // The first motion is the longer one, so if it weren't ended it would still draw the slice
    // away after the second has arrived.
    slice.Move({1, 0, 0}, 1);
    slice.Move({0, 1, 0}, 0.1f);
    Step(30);
    EXPECT_EQ(slice.Object().LocalPosition(), Vector3(0, 1, 0));

    // Begun twice but stopped once: a first bounce that had been left running would go on changing
    // the size.
    steak.BounceLoop();
    steak.BounceLoop();
    steak.KillBounce();
    const Vector3 size = steak.Object().LocalScale();
    Step(10);
    EXPECT_EQ(steak.Object().LocalScale(), size);
}

TEST_F(LunchPlates, OilBrownsTheSteakAndThenItIsCarved)
{
    Meat& steak = Open<Meat>("Steak");
    const auto blend = [&] { return steak.SlicingObject->Object().Find<MeshRenderer>()->FloatOf(Property("_Blend")); };
    steak.SetAnimationState(std::make_shared<MeatIdle>(steak));
    // The finger stays down from here to the end of the test. In the idle state it browns nothing,
    // and later it does the carving without another press.
    Thumb.Press(Anywhere());
    Step(30);
    EXPECT_EQ(blend(), 0);

    steak.SetAnimationState(std::make_shared<MeatFrier>(steak));
    Thumb.WaitUntil([&] { return blend() == 1; });
    // The carving must not have begun before the browning is complete, so its timeline still
    // stands at 0.
    EXPECT_EQ(steak.Timeline().Time(), 0);
    WaitForItsEnd();
}

// Holds the cook on his own, and gathers in Told what he reports, in the order in which it comes.
struct LunchCook : KitWorld
{
    Character& Cook = Take<Character>((Folder + "Steak/Cook").c_str());
    std::string Told;
};

TEST_F(LunchCook, TellsTheMomentsOfACut)
{
    // Writes down the animator's state at the moment of the call, so the text shows both the order
    // of the moments and that each falls into its own part of the animation.
    Cook.Sliced.Add(Cook, [&] { Told += std::string(Cook.Object().Get<Animator>()->State()) + " "; });
    Cook.Shifted.Add(Cook, [&] { Told += std::string(Cook.Object().Get<Animator>()->State()) + " "; });
    Cook.PutKnife.Add(Cook, [&] { Told += "Laid"; });
    Cook.Object().Get<Timeline>()->Play();
    RunSeconds(1.3);
    EXPECT_EQ(Told, "Cut Shift Laid");
}

TEST_F(LunchCook, ShortSaltingsAddUpAndOnlyTheFirstTurnsHim)
{
    Cook.Init(Assets::Get<SceneObject>(Folder + "Steak/Salt"));
    Cook.Completed.Add(Cook, [&] { Told += "Salted"; });
    // Salting before ShowSprinkle has no effect, so two seconds of it give no pulse.
    Cook.StartSprinkle();
    RunSeconds(2);
    EXPECT_EQ(Pulses(), "") << "he isn't ready";

    // Each salting lasts 0.6 seconds, and the paused one doesn't count. The sum is 0.6 after the
    // first and the second and 1.2 after the third, which alone completes it. The last row also
    // leaves Pause switched off.
    for (const auto& [isPaused, told] : {std::pair{false, ""}, {true, ""}, {false, "Salted"}}) {
        BaseGameMode::Pause = isPaused;
        Cook.ShowSprinkle(1, 30);
        Cook.StartSprinkle();
        RunSeconds(0.6);
        Cook.StopSprinkling();
        EXPECT_EQ(Told, told);
        EXPECT_THAT(Pulses(), testing::StartsWith("Selection Selection"));
        // The angle stays at 30 each time, so the later calls don't turn him on to 60 and 90.
        EXPECT_NEAR(Cook.Object().LocalEulerAngles().y, 30, 0.01);
    }
}

} // namespace Tarmora::FoodDiscovery
