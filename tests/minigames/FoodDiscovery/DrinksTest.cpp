/*
 * Plays the can, the tea and the champagne frame by frame and checks what the player sees, feels
 * and can do at each step. A test opens one food, takes it on with the steps shared with the
 * player, then looks at objects of the scene by name or type. Checks that must hold throughout
 * hang on AfterFrame, whose lambdas refer to locals of the test and so are cleared before it ends.
 * Reading the haptics also takes them away, so a read whose result is dropped marks the start of a
 * new stretch.
 */
#include "engine/graphics/LineRenderer.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/physics/Collider.h"
#include "minigames/FoodDiscovery/Drinks/Champagne.h"
#include "minigames/FoodDiscovery/Drinks/ChampagneController.h"
#include "minigames/FoodDiscovery/Drinks/ChampagneGlass.h"
#include "minigames/FoodDiscovery/Drinks/Glass.h"
#include "minigames/FoodDiscovery/Drinks/Soda.h"
#include "minigames/FoodDiscovery/Drinks/TeaBag.h"
#include "minigames/FoodDiscovery/Drinks/TeaBoxController.h"
#include "minigames/FoodDiscovery/Drinks/TeaController.h"
#include "tests/minigames/FoodDiscovery/DrinksPlayer.h"
#include "tests/minigames/FoodDiscovery/OneFoodWorld.h"
#include "tests/minigames/FoodDiscovery/Pulling.h"

#include <glm/geometric.hpp>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Test::Aim;

namespace
{

struct LunchDrinks : OneFoodWorld
{
    // Frames still run during the pause, so whatever moves in them has failed to heed it.
    void Pause(int frames)
    {
        Mode().PauseGame();
        Step(frames);
        Mode().ResumeGame();
    }

    // So many of the views' units to the right of the picture's middle, and above the ring of an open can.
    static Aim AtRing(float x, float height = 0)
    {
        // One view unit is 25 units of the shift, and the ring lies 150 above the middle, where up
        // is negative. AtRing(-3) is thus shifted by (-75, -150), and AtRing(0, 2) by (0, -200).
        return Aim::Share(0.5f, 0.5f).Shifted({x * 25, -150 - height * 25});
    }
};

} // namespace

TEST_F(LunchDrinks, ARingFollowsTheFingerBetweenTwoPlacesAndStaysWhereItIsLetGo)
{
    Handle& ring = *Open("_sodaOrTea", "Drinks/Cola").Object().Find<Handle>();
    Thumb.WaitUntil([&] { return ring.IsReady(); });
    const auto angle = [&] { return ring.Object().LocalEulerAngles().x; };

    Thumb.Press(AtRing(-3));
    Step(5);
    EXPECT_NEAR(angle(), 282, 0.1f);
    Thumb.MoveTo(AtRing(1));
    Step(30);
    // Takes away what the movement caused, so that the check below hears just the resting finger
    // and its lifting.
    Heard("haptic");
    Step(30);
    Thumb.Lift();
    Step(60);
    EXPECT_THAT(Heard("haptic"), testing::IsEmpty());
    EXPECT_NEAR(angle(), 352.6f, 0.1f);

    // The finger comes down elsewhere than where the ring was left, and the ring goes to the angle
    // of the new place.
    Thumb.Press(AtRing(-1));
    Step(5);
    EXPECT_NEAR(angle(), 305.5f, 0.1f);
    // The can opens somewhere between 1.25, where the ring is still ready, and 1.4, where it no
    // longer is and the cover has gone.
    Thumb.MoveTo(AtRing(1.25f));
    Step(30);
    EXPECT_TRUE(ring.IsReady());
    Thumb.MoveTo(AtRing(1.4f));
    Step(2);
    EXPECT_FALSE(ring.IsReady());
    EXPECT_FALSE(Named("Cover").IsActive());
}

TEST_F(LunchDrinks, NoMereTouchOpensACanWhoseRingLiesFlatOrWasLeftAlmostUpright)
{
    Handle& ring = *Open("_sodaOrTea", "Drinks/Cola").Object().Find<Handle>();
    Thumb.WaitUntil([&] { return ring.IsReady(); });
    // Touches 32 places from x = 4 down to -3.75 at three heights, which makes 96 touches for each
    // way the ring can lie.
    for (const bool isUpright : {false, true})
        for (const float height : {-3.0f, 0.0f, 3.0f})
            for (float x = 4; x > -4; x -= 0.25f) {
                // Set up anew before each touch, since the touch before may have moved the ring.
                // 1.3 is just beyond the 1.25 that leaves a can closed in the test above.
                if (isUpright)
                    Thumb.Drag(ring, AtRing(1.3f));
                Thumb.Press(AtRing(x, height));
                Step(5);
                Thumb.Lift();
                ASSERT_TRUE(ring.IsReady()) << x << ", " << height << (isUpright ? ", upright" : "");
            }
}

TEST_F(LunchDrinks, TheSodaRunsIntoTheGlassAndRestsDuringAPause)
{
    Pull(Thumb, *Open("_sodaOrTea", "Drinks/Cola").Object().Find<Handle>(), RingPull * 1.1f);
    Thumb.Lift();
    const Glass& glass = *Find<Glass>();
    const ParticleSystem& stream = *Named("Stream").Get<ParticleSystem>();
    const float empty = glass.Level();
    // This waits only if the level of an empty glass is negative: from -1, say, it would go on
    // until the level is above -0.5.
    Thumb.WaitUntil([&] { return glass.Level() > empty / 2; });

    const float level = glass.Level();
    const Bounds drops = stream.WorldBounds();
    // The level and the drops were noted in mid-stream, so 200 frames of unheeded pause would show
    // in both.
    Pause(200);
    EXPECT_EQ(glass.Level(), level);
    EXPECT_EQ(stream.WorldBounds().Min, drops.Min);

    Bounds wet;
    // Gathers the room that the drops take up over the whole rest of the filling, so one stray
    // frame is enough to fail the checks below. The 1e-6 lets the loop end although rounding may
    // keep the level a hair under its target.
    for (; glass.Level() < Glass::TargetLiquids - 1e-6f; Step(1))
        wet.Add(stream.WorldBounds());
    const Vector3 middle = glass.Object().Position();
    // The drops must stay within 0.024 of the glass's middle on either side, and their lowest must
    // come close to its bottom.
    EXPECT_GT(wet.Min.x, middle.x - 0.024f);
    EXPECT_LT(wet.Max.x, middle.x + 0.024f);
    EXPECT_NEAR(wet.Min.y, middle.y + 0.005f, 0.006f);
    Step(2);
    EXPECT_FALSE(stream.IsEmissionOn) << "the can is about to fly away";
    Step(120);
    EXPECT_EQ(Finished, 1);
}

TEST_F(LunchDrinks, TheTeaColoursOnlyWhileTheBagIsLow)
{
    auto& tea = static_cast<TeaController&>(Open("_sodaOrTea", "Drinks/BlackTea"));
    Handle& box = *tea.Object().Find<Handle>();
    // Tea darkens by losing blue, so a fall in blue over ten frames means that it is colouring.
    // The finished tea has a blue of 0, which can't fall further, so a call that expects true must
    // come before that.
    const auto coloursNow = [&] {
        const float before = tea.CurrentColor().B;
        Step(10);
        return tea.CurrentColor().B < before;
    };

    // A fifth of the full pull must leave the lid closed and ready for another try.
    Pull(Thumb, box, LidPull * 0.2f);
    Thumb.Lift();
    Pause(5);
    EXPECT_FALSE(coloursNow());
    EXPECT_TRUE(box.IsReady());
    // Half the full pull has to be enough: PickBag goes on only once the bag takes presses.
    Pull(Thumb, box, LidPull * 0.5f);
    Thumb.Lift();
    PickBag(Thumb, tea);
    Pause(5);
    EXPECT_FALSE(coloursNow());

    Thumb.Press(Aim::Share(0.5f, 0.5f));
    Thumb.MoveTo(Aim::Share(0.5f, 0.75f));
    EXPECT_TRUE(coloursNow());
    // The bag stays low during this pause, so nothing but the pause can stop the colouring.
    Mode().PauseGame();
    EXPECT_FALSE(coloursNow());
    Mode().ResumeGame();
    EXPECT_TRUE(coloursNow());

    Thumb.MoveTo(Aim::Share(0.5f, 0.5f));
    // Drops the haptics of the dip so far. What follows must be silent, as the raised bag neither
    // colours the tea nor makes rings.
    Heard("haptic");
    Pause(5);
    EXPECT_FALSE(coloursNow());
    EXPECT_THAT(Heard("haptic"), testing::IsEmpty());
    EXPECT_EQ(Named("Rings").ChildCount(), 0u);

    // Going down into the water makes one ring.
    Thumb.MoveTo(Aim::Share(0.5f, 0.75f));
    EXPECT_EQ(Named("Rings").ChildCount(), 1u);
    Step(200);
    EXPECT_EQ(Finished, 1);
    // The string has come along to the tray.
    EXPECT_LT(glm::distance(Find<LineRenderer>()->Points()[0], Named("Mug").Position()), 0.06f);
}

TEST_F(LunchDrinks, MugBoxAndBagWaitOutAPauseLikeTheHandThatBringsTheMug)
{
    Food& tea = Open("_sodaOrTea", "Drinks/BlackTea");
    Pull(Thumb, *tea.Object().Find<Handle>(), LidPull);
    Thumb.Lift();
    // Kept from before the bag is picked, as it can't be found beneath the tea afterwards.
    const Ref<Collider> bag = tea.Object().Find<TeaBag>()->Object().Get<Collider>();
    Thumb.WaitUntil([&] { return bag->IsRunning(); });
    Step(20);
    Thumb.Tap(bag);
    // Five frames after the tap, mug, box and bag must all be on their way. If one of them were at
    // rest, the last check would fail for it.
    Step(5);
    Mode().PauseGame();
    const auto places = [&] {
        return std::vector{Named("Mug").Position(), Find<TeaBoxController>()->Object().Position(),
                           bag->Object().Position()};
    };
    // Exact equality is meant here: a paused object must not drift even by a rounding.
    const auto held = places();
    Step(10);
    EXPECT_EQ(places(), held);
    Mode().ResumeGame();
    Step(10);
    for (std::size_t i = 0; i < held.size(); ++i)
        EXPECT_NE(places()[i], held[i]);
}

TEST_F(LunchDrinks, TheWaterAndTheRingsOnItHaveTheColourOfTheTea)
{
    auto& tea = static_cast<TeaController&>(Open("_sodaOrTea", "Drinks/BlackTea"));
    const MeshRenderer& water = *Named("Water").Get<MeshRenderer>();
    const SceneObject& rings = Named("Rings");
    std::size_t shown = 0;
    int dips = 0;
    AfterFrame = [&] {
        const Color& colour = tea.CurrentColor();
        ASSERT_EQ(water.ColorOf(Property::Color), colour);
        // Shown holds the count of the frame before, so a dip is counted when the rings go from
        // none to one. A ring that lives on for many frames counts once.
        if (std::exchange(shown, rings.ChildCount()) == 0 && shown == 1) {
            ++dips;
            // Rings take the tea's red, green and blue but are opaque, whereas the water has the
            // tea's own alpha.
            EXPECT_EQ(rings.Find<ParticleSystem>()->StartColors.front(), Color(colour.R, colour.G, colour.B, 1));
        }
    };
    Finish();
    // The lambda refers to locals of this test and must not run after they are gone.
    AfterFrame = {};
    EXPECT_GT(dips, 1);
    // The colour of finished tea, whatever number of dips it took.
    EXPECT_EQ(tea.CurrentColor(), Color(0.33f, 0.05f, 0, 0.75f));
}

TEST_F(LunchDrinks, AFingerThatCameTooEarlyDoesNotShakeTheChampagne)
{
    Open("_premiumFood", "Drinks/Champagne");
    // The finger goes down while the champagne is still on its way and stays down until it has
    // come.
    Step(40);
    Thumb.Press(Aim::Share(0.5f, 0.4f));
    Step(60);
    const ParticleSystem& foam = *Named("Foam").Get<ParticleSystem>();
    const auto shake = [&] {
        // Seven strokes are the most that shaking takes in the next test, so here they are enough
        // if they count at all.
        for (int stroke = 1; stroke <= 7; ++stroke)
            Thumb.MoveTo(Aim::Share(0.5f, stroke % 2 == 1 ? 0.76f : 0.4f), 1500);
    };
    shake();
    EXPECT_FALSE(foam.IsPlaying());
    // Lifting and pressing again is all that differs between the two rounds of shaking.
    Thumb.Lift();
    Thumb.Press(Aim::Share(0.5f, 0.4f));
    shake();
    EXPECT_TRUE(foam.IsPlaying());
}

TEST_F(LunchDrinks, AfterAFailedVideoAndAWatchedOneTheChampagneFillsGlassAfterGlass)
{
    Food& champagne = Offer("_premiumFood", "Drinks/Champagne");
    const Champagne& bottle = *Find<Champagne>();
    // Until the food is opened for play the bottle's container hangs elsewhere. Once the failed
    // video is over and the food is ready again, it must be back beneath the bottle.
    EXPECT_NE(bottle.Container->Parent().Get(), &bottle.Object());
    Drive("ads Failed");
    Thumb.Tap(champagne);
    Thumb.WaitUntil([&] { return champagne.IsReady; });
    EXPECT_EQ(bottle.Container->Parent().Get(), &bottle.Object());
    Drive("ads Complete");
    Open();

    EXPECT_THAT(Shake(Thumb, champagne), testing::AllOf(testing::Ge(5), testing::Le(7)));
    const Vector3 waiting = Named("Salver").Position();
    Mode().PauseGame();
    // Far longer than a short delay would last, so a timer that ran on through the pause would
    // have moved the salver.
    Step(180);
    EXPECT_EQ(Named("Salver").Position(), waiting) << "the cork has yet to fly";
    Mode().ResumeGame();

    std::map<const ChampagneGlass*, int> framesOfFilling;
    std::map<const ChampagneGlass*, float> progress;
    AfterFrame = [&] {
        int filling = 0;
        // Progress holds each glass's value of the frame before, starting from the map's default
        // of 0. A glass counts as filling in a frame in which its value has risen.
        for (const Ref<ChampagneGlass>& glass : FindAll<ChampagneGlass>())
            if (glass->Progress() > std::exchange(progress[glass.Get()], glass->Progress())) {
                ++filling;
                ++framesOfFilling[glass.Get()];
            }
        // No two glasses may fill in the same frame.
        EXPECT_LE(filling, 1);
    };
    Heard("haptic");
    BeginToPour(Thumb, bottle);
    Thumb.WaitUntil([&] { return Finished > 0; });
    AfterFrame = {};
    // Each of the three glasses takes 60 frames, or 61 where rounding leaves a last sliver.
    EXPECT_THAT(framesOfFilling,
                testing::AllOf(testing::SizeIs(3), testing::Each(testing::Pair(testing::_, testing::AnyOf(60, 61)))));
    // One success for the whole round, not one for each glass.
    EXPECT_EQ(std::ranges::count(Heard("haptic"), "Success"), 1);
    EXPECT_NEAR(Named("Salver").Position().y, -0.08f, 0.001f);
}

TEST_F(LunchDrinks, TheBottleReachesAllRoundTheGlassesAndStandsUpWhenItIsLetGo)
{
    Shake(Thumb, Open("_premiumFood", "Drinks/Champagne"));
    const Champagne& bottle = *Find<Champagne>();
    const ParticleSystem& stream = *Named("Stream").Get<ParticleSystem>();
    BeginToPour(Thumb, bottle);
    Bounds reach;
    // Two opposite corners of the reach, low on the left and high on the right, are enough for the
    // limits on both axes.
    for (const Aim& corner : {Aim::Share(0.1f, 0.7f), Aim::Share(0.95f, 0.25f)}) {
        Thumb.MoveTo(corner);
        Step(30);
        // Adds just the smallest corner of the drops' box. On the far sides that is the stricter
        // choice, since the drops themselves reach at least as far.
        reach.Add(stream.WorldBounds().Min);
    }
    const Vector3 middle = Named("Salver").Position();
    const Vector3 toGlass = Find<ChampagneGlass>()->Object().Position() - middle;
    // The glasses' distance from the middle of the salver, measured flat. The stream has to pass
    // it on all four sides.
    const float round = std::hypot(toGlass.x, toGlass.z);
    EXPECT_LT(reach.Min.x, middle.x - round);
    EXPECT_GT(reach.Max.x, middle.x + round);
    EXPECT_LT(reach.Min.z, middle.z - round);
    EXPECT_GT(reach.Max.z, middle.z + round);

    const SceneObject& sign = *bottle.Object().At("PouringSign");
    EXPECT_FALSE(IsShown(sign));
    Thumb.Lift();
    EXPECT_FALSE(stream.IsEmitting());
    // Time for the bottle to return: it must then stand upright at its place at x = 0.115, with
    // the sign inviting the player again.
    Step(95);
    EXPECT_TRUE(IsShown(sign));
    EXPECT_NEAR(bottle.Container->Up().y, 1, 1e-5f);
    EXPECT_NEAR(bottle.Container->Position().x, 0.115f, 0.001f);

    // Also if it is pressed again on its way back.
    Thumb.Press(Aim::Share(0.8f, 0.35f));
    Thumb.MoveTo(Aim::Share(0.2f, 0.58f));
    Thumb.Lift();
    Step(5);
    // Five frames after the finger was lifted the bottle is still returning, and a tap must not
    // leave it stranded on the way.
    Thumb.Tap(Aim::Share(0.2f, 0.58f));
    Step(20);
    EXPECT_NEAR(bottle.Container->Position().x, 0.115f, 0.001f);
}

} // namespace Tarmora::FoodDiscovery
