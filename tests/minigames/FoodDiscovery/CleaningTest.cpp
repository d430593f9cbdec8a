/*
 * Takes the lunch level through its cleaning stage: spraying foam, wiping the puddle and the mud,
 * and clearing up for the trolley. LunchCleaning begins with the tray open, while LunchDirt leaves
 * it folded. Tests move the finger themselves, once the tools have dropped in, or let Guest do a
 * whole step. Spraying comes before wiping, and one bar shows the progress of both.
 */
#include "core/kit/SmilesProgressBar.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/ParticleSystem.h"
#include "minigames/FoodDiscovery/Cart.h"
#include "minigames/FoodDiscovery/Cleaning/CleaningController.h"
#include "minigames/FoodDiscovery/Cleaning/Mud.h"
#include "minigames/FoodDiscovery/Cleaning/Puddles.h"
#include "minigames/FoodDiscovery/Cleaning/Purifier.h"
#include "minigames/FoodDiscovery/Cleaning/Sponge.h"
#include "minigames/FoodDiscovery/Table.h"
#include "tests/minigames/FoodDiscovery/LunchWorld.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using testing::Contains;

namespace
{

struct LunchCleaning : LunchWorld
{
    LunchCleaning()
    {
        Serve(TwoFoods, R"("IsGarbage": true,)");
        Guest.OpenTray();
    }

    // The stage's bar is the second one: the meal's is made first.
    static float Progress() { return FindAll<SmilesProgressBar>().at(1)->Value(); }
    static int Bubbles()
    {
        const SceneObject& stage = Find<CleaningController>()->Object();
        return stage.At("TrayFoam")->Get<ParticleSystem>()->Count() +
               stage.At("SeatFoam")->Get<ParticleSystem>()->Count();
    }
    static bool IsTrolleyComing() { return Find<Cart>()->Object().Position().x < 0.7f; }

    // A point in the world; its y also serves as the height that sunken water has to stay below.
    const Vector3 OnTray{0, -0.08f, 0};
};

} // namespace

using LunchDirt = LunchWorld;

TEST_F(LunchDirt, TheFoldedTrayCanBeGrippedWhereMudSticksToItsOtherSide)
{
    Serve(TwoFoods, R"("IsGarbage": true,)");
    Step(20);
    const SceneObject& mud = *Find<Table>()->Object().At("Dirt/Mud3");
    // Up points out of the side the mud sticks to, so 0.015 against it reaches the other side of
    // the folded tray.
    const Vector3 grip = mud.Position() - mud.Up() * 0.015f;
    Thumb.Drag(grip, Tarmora::Test::Aim::Share(0.5f, 0.72f));
    Step(60);
    EXPECT_NEAR(Find<Table>()->Object().Up().y, 1, 0.01);
}

TEST_F(LunchCleaning, ThreeSecondsOfSprayingFillHalfTheBarAndLeaveFoam)
{
    // A press that begins too early has no effect in the 70 frames it is held, so the finger lifts
    // and presses anew.
    Thumb.Press(OnTray);
    Step(70);
    EXPECT_EQ(Progress(), 0) << "pressed before the tools had dropped in";
    Thumb.Lift();

    const Vector3 rest = Find<Purifier>()->Position();
    Thumb.Press(OnTray);
    // These 90 frames of spray give 0.25. The 60 in the pause, with the finger still down, add
    // nothing.
    Step(90);
    Mode().PauseGame();
    Step(60);
    Mode().ResumeGame();
    Thumb.Lift();
    const int bubbles = Bubbles();
    Step(120);
    EXPECT_NEAR(Progress(), 0.25f, 0.01f);
    EXPECT_GT(bubbles, 30);
    EXPECT_EQ(Bubbles(), bubbles);
    EXPECT_NEAR(glm::distance(Find<Purifier>()->Position(), rest), 0, 1e-5f);

    Thumb.Press(OnTray);
    // At the same rate 150 frames would add 0.42 and reach 0.67, but the bar stops at 0.5: the
    // spraying is done, and the bottle moves away though the finger is still down.
    Step(150);
    EXPECT_NEAR(Progress(), 0.5f, 0.01f);
    EXPECT_THAT(Heard("haptic"), Contains("Success").Times(1));
    EXPECT_GT(Find<Purifier>()->Position().x, 0.4f);
}

TEST_F(LunchCleaning, TheBottleSpraysTheWholeTrayAsTray)
{
    Step(70);
    std::set<int> layers;
    Find<Purifier>()->Changed.Add(Mode(), [&](float, int layer) { layers.insert(layer); });
    Thumb.Drag(Vector3(0, OnTray.y, -0.05f), Vector3(0, OnTray.y, 0.127f), 300);
    EXPECT_THAT(layers, testing::ElementsAre(FirstFxLayer));
}

TEST_F(LunchCleaning, ASignPointsOutTheToolWhoseTurnItIsWhileItRests)
{
    const SceneObject& sprayIt = *Find<Purifier>()->Object().At("Sign");
    const SceneObject& wipeIt = *Find<Sponge>()->Object().At("Sign");
    EXPECT_FALSE(IsShown(sprayIt));
    Step(70);
    EXPECT_TRUE(IsShown(sprayIt));
    Thumb.Press(OnTray);
    EXPECT_FALSE(IsShown(sprayIt));
    Thumb.Lift();
    Step(95);
    EXPECT_TRUE(IsShown(sprayIt) && !IsShown(wipeIt));
    Guest.Spray();
    Step(95);
    EXPECT_TRUE(!IsShown(sprayIt) && IsShown(wipeIt));
}

TEST_F(LunchCleaning, ThePuddleSinksOnlyUnderTheSpongeAndTheMudMustGoToo)
{
    Guest.Spray();
    const Ref<Puddles> puddles = Find<Puddles>();
    const Vector3 middle = puddles->Object().Position();
    Thumb.Press(middle - Vector3(0, 0, 0.03f));
    Step(30);
    // The sponge came from the front left, so it hasn't been at the back right.
    int sunk = 0;
    for (const Vector3& vertex : puddles->Object().Get<MeshRenderer>()->Mesh()->Positions()) {
        const Vector3 offset = puddles->Object().ToWorld(vertex) - middle;
        const float distance = glm::length(Vector2(offset.x, offset.z));
        sunk += offset.y < 0;
        // A sunken vertex fails at the back right, where the sponge hasn't been; one still up
        // fails within 0.02 of the middle, where it has. So a raised vertex 0.05 from the middle
        // passes, and a sunken one at x 0.05 and z 0.02 doesn't.
        EXPECT_FALSE(offset.y < 0 ? offset.z > 0 && offset.x > 0.03f : distance < 0.02f);
    }
    EXPECT_GT(sunk, 50);

    for (const float z : {-0.05f, -0.03f, -0.01f})
        for (const float x : {-0.04f, 0.04f})
            Thumb.MoveTo(middle + Vector3(x, 0, z), 300);
    Step(60);
    EXPECT_TRUE(puddles->IsCompleted());
    const auto muds = FindAll<Mud>();
    const auto wiped = static_cast<float>(std::ranges::count_if(muds, &Mud::IsComplete));
    // The dry puddle brings the bar to 0.7 and the muds share the rest: with half of them wiped it
    // stands at 0.85. The trolley waits for the others.
    EXPECT_NEAR(Progress(), 0.7f + 0.3f * wiped / static_cast<float>(muds.size()), 0.01f);
    EXPECT_FALSE(IsTrolleyComing());
}

TEST_F(LunchCleaning, APuddleThatWasWipedEverywhereDoesNotComeUpAgain)
{
    Puddles& puddles = *Find<Puddles>();
    const MeshRenderer& water = *puddles.Object().Get<MeshRenderer>();
    puddles.Loaded(MudLayer);
    puddles.MoveVertices(puddles.Object().Position(), 3);
    const float height = water.WorldBounds().Max.y;
    // No part of the water is left above the tray's height, so a vertex that Dry lifted past this
    // would show in the bounds.
    ASSERT_LT(height, OnTray.y);
    puddles.Dry(0.5f);
    Step(40);
    EXPECT_LE(water.WorldBounds().Max.y, height);
}

TEST_F(LunchCleaning, NothingOfTheStageIsLeftWhenTheTrolleyStands)
{
    Guest.Spray();
    const int bubbles = Bubbles();
    int fewest = bubbles;
    AfterFrame = [&] {
        // Updated up to the last frame before the puddle is done, so it tells whether the foam
        // goes along with the wiping or vanishes only at the end.
        if (!Find<Puddles>()->IsCompleted())
            fewest = Bubbles();
    };
    Guest.Wipe();
    AfterFrame = {};
    EXPECT_LT(fewest, bubbles / 2);

    Thumb.WaitUntil([] { return Find<Cart>()->Object().Position().x < 1e-5f; });
    EXPECT_FALSE(Find<Sponge>()->IsRunning() || Find<Purifier>()->IsRunning() || Find<Puddles>()->IsRunning());
    EXPECT_EQ(Bubbles(), 0);
    for (const Ref<Mud>& mud : FindAll<Mud>())
        EXPECT_FALSE(mud->Object().Get<MeshRenderer>()->IsRunning()) << mud->Object().Name();
}

} // namespace Tarmora::FoodDiscovery
