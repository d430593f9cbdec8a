/*
 * Plays the suitcase-packing mode in a stepped world and checks which cells are filled, where
 * things come to rest, how cloth and locks answer a finger, and when the level completes. A test
 * starts an option first, because the helpers look their objects up in the running scene. It then
 * moves things with the simulated thumb through Drag and Pack, steps frames until falls and
 * flights are over, and reads the result from Picture or from world bounds. The seed is the one
 * piece of state the fixture itself keeps, and it has to be set before the start.
 */
#include "core/config/GameModeConfigs.h"
#include "engine/graphics/Camera.h"
#include "engine/platform/Random.h"
#include "engine/platform/Screen.h"
#include "minigames/SuitcasePacking/GameMode.h"
#include "minigames/SuitcasePacking/GameModeConfig.h"
#include "minigames/SuitcasePacking/things/Bomb.h"
#include "tests/minigames/LevelWorld.h"
#include "tests/minigames/SuitcasePacking/Packing.h"
#include "ui/input/InputPoint.h"

#include <glm/geometric.hpp>

namespace Tarmora::SuitcasePacking
{

namespace
{

using namespace Engine;
using Test::Aim;
using testing::ElementsAre;
using testing::IsEmpty;

// Options.
constexpr int Lady = 0, Korean = 1, Grendox = 2, Velmor = 5, OptionCount = 6;

struct SuitcasePackingTest : Test::LevelWorld
{
    void Start(int option = Lady) { LevelWorld::Start(GameModes::SuitcasePacking, option); }

    // Without a seed the random numbers are left as they are, so a test that wants a repeatable
    // heap assigns _seed before it calls Start.
    void BeforeGame() override
    {
        if (_seed)
            Random::Seed(static_cast<std::uint64_t>(*_seed));
    }

    // Level 0 is the bottom of the suitcase, level 1 the layer that is filled after it.
    static Container& Layer(int level = 0) { return (*Find<Suitcase>())[level]; }
    static Diaphragm& Cloth() { return Find<Suitcase>()->Diaphragm(); }
    static bool IsHandShown() { return Find<WeightSuitcases::TutorialHand>()->IsPlaying(); }
    // Stands at 0 while the cloth is rolled up, and returns there after a pull that fell short.
    static float Unrolled() { return Cloth().Roll().Object().Find<Animator>()->Position(); }

    // Throws instead of returning null, so a misspelt name ends the test at the place that used
    // it.
    static Thing& Named(std::string_view name)
    {
        for (const Ref<Thing>& thing : FindAll<Thing>())
            if (thing->Object().Name() == name)
                return *thing;
        throw std::out_of_range("There is no thing called " + std::string(name));
    }

    // The first letter of what lies in each cell, as the player sees them: "HH../HH.D".
    static std::string Picture(int level = 0)
    {
        // Row 1 is written before row 0. With a towel in {0, 0} and {0, 1}, flippers in {0, 2} and
        // {1, 2} and a duck in {1, 3}, the result is "..FD/TTF.". Things with the same initial
        // can't be told apart.
        std::string picture;
        for (const int row : {1, 0}) {
            for (int column = 0; column < 4; ++column) {
                const Ref<Thing> thing = Layer(level).At({row, column}).Thing;
                picture += thing ? thing->Object().Name().front() : '.';
            }
            picture += row == 1 ? "/" : "";
        }
        return picture;
    }

    // Puts the thing on top of the heap, so that no test depends on how that fell.
    void Drag(Thing& thing, const Vector3& target)
    {
        // A thing that already lies in a layer is dragged from where it is, so that its pick-up
        // from the cells is part of the drag.
        if (!thing.Object().FindAbove<Container>())
            thing.Object().SetPosition({-1, 2.4f, 0}).SetRotation(Vector3(0, -90, 0));
        Carry(Thumb, thing, FindGrip(thing).value(), target);
    }
    // The place is the cell with the lowest row and column that the thing is to cover: a hat box
    // of two by two packed at {0, 1} fills columns 1 and 2 of both rows.
    void Pack(std::string_view name, GridPlace place, int level = 0)
    {
        Drag(Named(name), DropPoint(Named(name), Layer(level).At(place)));
    }

    // The two extra frames keep the caller's press out of the very frame in which the collider
    // began to run.
    void PlayUntilTouchable(const Component& piece)
    {
        PlayUntil([&] { return piece.Object().Get<Collider>()->IsRunning(); });
        Step(2);
    }

    // The limit of -0.25 in x tells the table from the suitcase, where packed things begin at
    // about -0.08. The centre also has to be in view and above the lowest tenth of the screen,
    // where a player can still reach it.
    static void ExpectOnTheTable(const Thing& thing)
    {
        SCOPED_TRACE(thing.Object().Name());
        const Bounds box = thing.Object().Get<Collider>()->WorldBounds();
        EXPECT_TRUE(thing.Object().FindAbove<Table>());
        EXPECT_GT(box.Min.y, 0.87f);
        EXPECT_LT(box.Max.x, -0.25f);
        const Vector3 seen = Camera::Main()->ToViewport(box.Center());
        EXPECT_TRUE(seen.x > 0 && seen.x < 1 && seen.y > 0.1f) << seen.x << ", " << seen.y;
    }

    std::optional<int> _seed;
};

} // namespace

// Tries every filling of the bottom layer with an option's things and asks for at least one
// filling of the top with what is left. A player may thus pack the bottom in any possible way
// without getting stuck.
TEST_F(SuitcasePackingTest, EveryWayToFillTheBottomLeavesAWayToFillTheTop)
{
    Start();
    for (const Option& option : GameModeConfigs::GetModeConfig<GameModeConfig>(Mode().Mode())->Options()) {
        SCOPED_TRACE(option.Name());
        std::vector<Ref<Thing>> things;
        for (const LazyRef<SceneObject>& thing : option.Things)
            things.push_back(thing.Get()->Get<Thing>());
        const std::vector<Filling> bottoms = Fillings(things, Layer().Size());
        EXPECT_FALSE(bottoms.empty());
        // An option with one level has no top layer to fill, so the checks of locks and leftovers
        // don't apply to it.
        if (!option.ShowTwoLevels)
            continue;
        EXPECT_THAT(option.Locks.size(), testing::AnyOf(1, 2));
        for (const Filling& bottom : bottoms) {
            // Each bottom needs its own copy, because the things it uses are erased; a shared list
            // would lack the things of the bottoms tried before.
            std::vector<Ref<Thing>> left = things;
            for (const Placement& place : bottom)
                std::erase(left, place.What);
            EXPECT_FALSE(Fillings(left, Layer(1).Size()).empty()) << "after " << bottom.front().What->Object().Name();
        }
    }
}

TEST_F(SuitcasePackingTest, TheThingsOfTheFirstHeapLieStillAndFaceUpAndCanBeTakenAlsoByTheHintsHand)
{
    // Gives each option two different heaps: seeds 1 and 7, for example, both start option 1.
    for (int seed = 0; seed < 2 * OptionCount; ++seed) {
        SCOPED_TRACE(seed);
        _seed = seed;
        Start(seed % OptionCount);
        for (const Ref<Thing>& thing : FindAll<Thing>()) {
            ExpectOnTheTable(*thing);
            EXPECT_GT(thing->Object().Up().y, 0.5f) << thing->Object().Name();
            EXPECT_TRUE(FindGrip(*thing)) << thing->Object().Name();
        }

        const SceneObject& hand = Find<WeightSuitcases::TutorialHand>()->Object();
        EXPECT_TRUE(ThingSeenAt(hand.Position() + hand.Right() * 0.05f));

        // The later comparison goes by index, so it relies on FindAll listing the things in the
        // same order both times.
        std::vector<Vector3> places;
        for (const Ref<Thing>& thing : FindAll<Thing>())
            places.push_back(thing->Object().Position());
        Step(600);
        for (std::size_t i = 0; const Ref<Thing>& thing : FindAll<Thing>())
            EXPECT_LT(glm::distance(thing->Object().Position(), places.at(i++)), 0.1f) << thing->Object().Name();
    }
}

TEST_F(SuitcasePackingTest, WhatIsDroppedOntoOthersSoonLiesStillAndNotOnEdge)
{
    int drops = 0, still = 0;
    for (int option = 0; option < OptionCount; ++option) {
        _seed = option;
        Start(option);
        for (const Ref<Thing>& thing : FindAll<Thing>()) {
            // The drops alternate between the two sides, beginning at -0.4, so that things land on
            // one another in two heaps.
            Drag(*thing, {-1, 1.4f, drops++ % 2 ? 0.4f : -0.4f});
            Step(45);
            const Vector3 place = thing->Object().Position();
            Step(120);
            if (glm::distance(thing->Object().Position(), place) < 0.05f)
                ++still;
            EXPECT_GT(thing->Object().Up().y, 0.5f) << thing->Object().Name();
        }
    }
    // Facing up is demanded of each thing, but lying still only of more than three quarters, as a
    // heap may go on settling. The division is in whole numbers: of 26 drops, 20 have to be still.
    EXPECT_GT(still, drops * 3 / 4) << "of " << drops;
}

TEST_F(SuitcasePackingTest, ThingsComeBackWhenTheWindowBecomesNarrower)
{
    Start(Velmor);
    Screen::SetSize(900, 960);
    Step(2);
    for (const Ref<Thing>& thing : FindAll<Thing>()) {
        Drag(*thing, {-1, 1.4f, -1.6f});
        Drag(*thing, {-1, 1.4f, 1.6f});
    }
    Step(120);
    // Makes sure that the things really lie far out to the side; otherwise the narrower window
    // would have nothing to bring back.
    ASSERT_GT(Find<Thing>()->Object().Position().z, 1.1f);

    // On the way it may be a mere strip.
    Screen::SetSize(2, 8192);
    Step(2);
    Screen::SetSize(430, 960);
    Step(180);
    for (const Ref<Thing>& thing : FindAll<Thing>())
        ExpectOnTheTable(*thing);
    // Being in view isn't enough: the level also has to be winnable with the things that were
    // moved.
    Win();
}

TEST_F(SuitcasePackingTest, ASkipEndsTheHint)
{
    Start();
    ASSERT_TRUE(IsHandShown());
    Mode().Skip().Forget();
    Step(1);
    EXPECT_FALSE(IsHandShown());
}

TEST_F(SuitcasePackingTest, ADropPushesOutWhatIsInItsWayAndAPickUpEmptiesItsCells)
{
    Start();
    std::vector<int> empty;
    // Collects the number of empty cells that the layer reports at each change.
    Layer().Changed.Add(Layer(), [&](int count) { empty.push_back(count); });
    EXPECT_TRUE(IsHandShown());
    Pack("Towel", {0, 0});
    EXPECT_FALSE(IsHandShown());
    Pack("Flippers", {0, 2});
    Pack("Duck", {1, 3});
    EXPECT_EQ(Picture(), "..FD/TTF.");

    Pack("HatBox", {0, 1});
    EXPECT_EQ(Picture(), ".HHD/.HH.");
    // Has to be measured before the next frames, in which both things fall to the table. The
    // difference in height keeps two things that are pushed out together from starting inside each
    // other.
    EXPECT_NEAR(Named("Flippers").Object().Position().y - Named("Towel").Object().Position().y, 0.2f, 0.01f);
    Step(120);
    ExpectOnTheTable(Named("Towel"));
    ExpectOnTheTable(Named("Flippers"));

    Drag(Named("Duck"), {-1, 1.4f, 0});
    EXPECT_EQ(Picture(), ".HH./.HH.");
    // Of eight cells the towel leaves 6 empty, the flippers 4 and the duck 3. The hat box takes
    // four but frees the four of towel and flippers, hence 3 again. Taking the duck out leaves
    // four empty, yet adds no report.
    EXPECT_THAT(empty, ElementsAre(6, 4, 3, 3));
}

TEST_F(SuitcasePackingTest, WhatDoesNotFitFallsBackOntoTheTable)
{
    Start();
    // The towel would need a fifth column here and the flippers a third row, while the other two
    // are let go outside the layer. Nothing may be packed in part or shifted to a cell that fits.
    Pack("Towel", {0, 3});
    Pack("Flippers", {1, 0});
    Drag(Named("Duck"), {0.9f, 1.4f, 0.2f});
    Drag(Named("HatBox"), {-1.9f, 1.4f, 0.9f});
    EXPECT_EQ(Picture(), "..../....");
    Step(120);
    for (const Ref<Thing>& thing : FindAll<Thing>())
        ExpectOnTheTable(*thing);
}

TEST_F(SuitcasePackingTest, NoThingLeavesTheTableWhereverItIsLetGo)
{
    Start(Velmor);
    // All things go to the same corner one after another, so the later ones land on a crowded spot
    // and are the likeliest to slide off.
    for (const Vector3 corner : {Vector3(-1.7f, 1.4f, 0.7f), Vector3(-1.7f, 1.4f, -0.7f), Vector3(1.4f, 1.4f, -0.9f)}) {
        for (const Ref<Thing>& thing : FindAll<Thing>())
            Drag(*thing, corner);
        Step(180);
        for (const Ref<Thing>& thing : FindAll<Thing>())
            ExpectOnTheTable(*thing);
    }
}

// The guitar fills row 0 and the first two cells of row 1, so its bounding box also spans two
// cells that it doesn't own. What lies there must not be pushed out.
TEST_F(SuitcasePackingTest, WhatLiesBesideTheGuitarsNeckStaysAndCanBeTaken)
{
    Start(Velmor);
    Pack("Sunglasses", {1, 2});
    Pack("GlamGuitar", {0, 0});
    EXPECT_EQ(Picture(), "GGSS/GGGG");

    Start(Velmor);
    Pack("GlamGuitar", {0, 0});
    Step(30);
    // The point is over row 1 at the border of columns 2 and 3, beside the neck. A hit here would
    // mean that the guitar can be gripped by empty space.
    EXPECT_FALSE(ThingSeenAt({0.55f, 1.29f, -0.4f}));
    // The keyboard needs {1, 1}, which the guitar does own, so the whole guitar has to go.
    Pack("Keyboard", {1, 1});
    EXPECT_EQ(Picture(), ".KKK/....");
}

TEST_F(SuitcasePackingTest, AThingGoesWhereItSeemsToBeAndWhereItsShadowIs)
{
    Start(Korean);
    for (const int level : {0, 1}) {
        PlayUntilTouchable(Layer(level));
        // Searching below the table yields a thing that isn't packed yet, which matters on level
        // 1, when part of them already lie in the bottom.
        Thing& thing = *Find<Table>()->Object().Find<Thing>();
        // The second place is the opposite corner: a thing of one row and two columns goes to {1,
        // 2}.
        for (const GridPlace corner : {GridPlace{0, 0}, GridPlace{2 - thing.Size().Rows, 4 - thing.Size().Columns}}) {
            Pack(thing.Object().Name(), corner, level);
            Step(60);
            const std::string expected = Picture(level);
            const Vector3 place = thing.Object().Position(), eye = Camera::Main()->Object().Position();
            // Follows the line of sight from the camera through the packed thing up to the height
            // of 1.4 at which things are dragged. A thing held there covers its place on the
            // screen, while the other aim is straight above the place.
            const Vector3 seems = Ray{eye, glm::normalize(place - eye)}.MeetPlane({0, 1.4f, 0}, {0, 1, 0}).value();
            for (const Vector3 aim : {seems, Vector3(place.x, 1.4f, place.z)}) {
                // A cell is 0.4 wide, so a miss of 0.11 stays below half a cell and must still
                // round to the same place.
                for (const float miss : {-0.11f, 0.11f}) {
                    Drag(thing, aim + Vector3(miss, 0, miss));
                    EXPECT_EQ(Picture(level), expected);
                    Step(30);
                }
            }
        }
    }
}

TEST_F(SuitcasePackingTest, PackedThingsFillTheirCellsAndStayUnderClothAndCover)
{
    for (int option = 0; option < OptionCount; ++option) {
        Start(option);
        for (const Ref<Thing>& thing : FindAll<Thing>()) {
            SCOPED_TRACE(thing->Object().Name());
            Pack(thing->Object().Name(), {0, 0});
            Step(60);
            const Bounds seen = thing->Object().Find<MeshRenderer>()->WorldBounds();
            // Leaves a gap of 0.02 to the cell borders. One row by two columns gives 0.4 by 0.8,
            // thus x from -0.08 to 0.28 and z from 0.78 down to 0.02.
            const Vector3 size = Vector3(thing->Size().Rows, 0, thing->Size().Columns) * 0.4f;
            EXPECT_NEAR(seen.Min.x, -0.08f, 0.03f);
            EXPECT_NEAR(seen.Max.x, -0.12f + size.x, 0.03f);
            EXPECT_NEAR(seen.Max.z, 0.78f, 0.03f);
            EXPECT_NEAR(seen.Min.z, 0.82f - size.z, 0.03f);
            EXPECT_NEAR(seen.Min.y, 1.09f, 0.005f);
            EXPECT_LT(seen.Max.y, 1.292f);
        }
    }
}

TEST_F(SuitcasePackingTest, TheFlightEndsWhenAThingIsTakenAgainOrPushedOut)
{
    Start();
    Thing& duck = Named("Duck");
    Pack("Duck", {0, 0});
    // The scale rises above 1 during the flight, so this catches the duck in mid-air. If the
    // flight went on after the press, the scale wouldn't be exactly 1 again.
    Thumb.WaitUntil([&] { return duck.Object().LocalScale().x > 1.03f; });
    Thumb.Press(duck);
    Step(5);
    EXPECT_EQ(duck.Object().LocalScale(), Vector3(1));
    Thumb.Lift();

    Thing& camera = Named("Camera");
    camera.Object().SetPosition(DropPoint(camera, Layer().At({0, 0})));
    ASSERT_EQ(Picture(), "..../D...");
    // Hands the camera over directly, without a drag, so the duck is pushed out at a moment that
    // the test controls.
    Layer().TryReceive(camera);
    Step(20);
    EXPECT_LT(duck.Object().Position().x, -0.25f);
    Step(100);
    ExpectOnTheTable(duck);
}

TEST_F(SuitcasePackingTest, AThingThatWasPressedTooEarlyIsNotDropped)
{
    Start();
    // Takes whatever the finger would meet at the hat box, which may be another thing lying over
    // it.
    Thing& thing = *ThingSeenAt(Named("HatBox").Object().Position());
    int releases = 0;
    thing.Released.Add(thing, [&] { ++releases; });
    thing.SetInteract(false);
    Thumb.Press(FindGrip(thing).value());
    // Interaction is back before the finger lifts, so what has to prevent the release is that the
    // press never picked the thing up.
    thing.SetInteract(true);
    Thumb.Lift();
    EXPECT_EQ(releases, 0);
    EXPECT_THAT(Heard("haptic"), IsEmpty());
}

TEST_F(SuitcasePackingTest, TheClothRunsOutAfterHalfItsWayOrAFlick)
{
    struct Case
    {
        float Pixels, Speed;
        bool RunsOut;
    };
    // At the same slow speed 150 pixels fall short of half the way and 181 pass it; 100 pixels are
    // enough when they are quick.
    for (const auto [pixels, speed, runsOut] : {Case{150, 200, false}, Case{181, 200, true}, Case{100, 1200, true}}) {
        SCOPED_TRACE(pixels);
        Start(Korean);
        PlayUntilTouchable(Cloth());
        EXPECT_TRUE(IsHandShown());
        Thumb.Drag(Cloth(), Aim(Cloth()).Shifted({-pixels, 0}), speed);
        EXPECT_FALSE(IsHandShown());
        Step(35);
        EXPECT_EQ(Cloth().WrappingOneLock().Object().IsActive(), runsOut);
        EXPECT_EQ(Cloth().Object().Get<Collider>()->IsRunning(), !runsOut);
        if (!runsOut)
            EXPECT_EQ(Unrolled(), 0);
    }
}

TEST_F(SuitcasePackingTest, AFlickThatIsTooShortToMoveTheRollStillEndsItsHint)
{
    Start(Korean);
    PlayUntilTouchable(Cloth());
    Thumb.Press(Cloth());
    Thumb.MoveTo(Aim(Cloth()).Shifted({-54, 0}), 1e5f);
    Thumb.Lift();
    // The roll hasn't moved yet, so the hint is still there after the lift; it has to end once the
    // flick carries the cloth out.
    EXPECT_TRUE(IsHandShown());
    Thumb.WaitUntil([] { return Cloth().WrappingOneLock().Object().IsActive(); });
    EXPECT_FALSE(IsHandShown());
}

TEST_F(SuitcasePackingTest, AFingerThatMissesTheClothsPlaneChangesNothing)
{
    Start(Korean);
    PlayUntilTouchable(Cloth());
    Thumb.Press(Cloth());
    Thumb.MoveTo(Aim(Cloth()).Shifted({-120, 0}), 200);
    Step(2);
    const float before = Unrolled();
    EXPECT_GT(before, 0.1f);
    // Above the horizon.
    Cloth().OnHold({.Position = {0, 1e5f}});
    EXPECT_EQ(Unrolled(), before);
    Thumb.Lift();
    Step(35);
    EXPECT_EQ(Unrolled(), 0);
}

TEST_F(SuitcasePackingTest, EachLockPullsItsOwnStrapAndSlipsFromAFingerThatJumps)
{
    Start(Grendox);
    Lock& right = *Find<Suitcase>()->Locks.at(1);
    PlayUntilTouchable(right);
    const auto pulled = [](const Wrapping& strap) { return strap.Object().Find<Animator>()->Position(); };
    // Lies a little past the end of the path, so that a drag to it surely covers the whole way.
    const Vector3 beyond = right.Path().PointAtShare(1) + Vector3(0, 0, 0.1f);
    int completions = 0;
    right.Completed.Add(right, [&] { ++completions; });

    // The finger gets there in a single jump, which has to lose the lock rather than complete it.
    Thumb.Drag(right, beyond, 1e5f);
    EXPECT_EQ(pulled(Cloth().WrappingRightLock()), 0);
    Thumb.Drag(right, right.Path().PointAtShare(0.5f), 100);
    EXPECT_NEAR(pulled(Cloth().WrappingRightLock()), 0.45f, 0.03f);
    EXPECT_FALSE(IsHandShown());

    Thumb.Drag(right, beyond, 300);
    // Dragging back after the end must neither loosen the strap nor complete the lock a second
    // time.
    Thumb.Drag(right, right.Path().PointAtShare(0), 300);
    EXPECT_EQ(completions, 1);
    EXPECT_EQ(pulled(Cloth().WrappingRightLock()), 1);
    EXPECT_EQ(pulled(Cloth().WrappingLeftLock()), 0);
    // With the other lock still open the hint returns, and the upper layer stays closed to
    // touches.
    EXPECT_TRUE(IsHandShown());
    EXPECT_FALSE(Layer(1).Collider().IsRunning());
}

TEST_F(SuitcasePackingTest, TheBombsLampsBlinkInTurn)
{
    Start(Korean);
    const auto isGreen = [](const char* lamp) {
        return Find<Bomb>()->Object().At(lamp)->Get<Renderer>()->ColorOf(Property::Color).G > 0.99f;
    };
    for (int round = 0; round < 2; ++round) {
        Thumb.WaitUntil([&] { return isGreen("View/FirstLamp"); });
        EXPECT_FALSE(isGreen("View/SecondLamp"));
        Thumb.WaitUntil([&] { return isGreen("View/SecondLamp"); });
        EXPECT_FALSE(isGreen("View/FirstLamp"));
        // Packing the bomb after the first round shows in the second that the blinking goes on in
        // the suitcase.
        Pack("Bomb", {0, 0});
    }
}

TEST_F(SuitcasePackingTest, TheCaseEndsStandingOnAClearTableAndAPauseHoldsTheCompletionBack)
{
    Start();
    SceneObject& suitcase = Find<Suitcase>()->Object();
    // Stops in the middle of the closing move. The pause lets the suitcase come to stand on the
    // table at 0.9 but withholds the completion, which then follows within two frames of resuming.
    PlayUntil([&] { return suitcase.Position().y > 1.5f; });
    Mode().PauseGame();
    Step(90);
    EXPECT_FALSE(Mode().IsCompleted());
    EXPECT_FALSE(Find<Table>()->Object().Find<Thing>(Search::ActiveOnly));
    EXPECT_NEAR(suitcase.Find<BottomPart>(Search::ActiveOnly)->Object().Find<Renderer>()->WorldBounds().Min.y, 0.9f,
                0.005f);
    Mode().ResumeGame();
    Step(2);
    EXPECT_TRUE(Mode().IsCompleted());
}

} // namespace Tarmora::SuitcasePacking
