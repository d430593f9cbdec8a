/*
 * Checks when the insects come, where they walk and when a tap squashes them. Each test serves a
 * lunch whose option names the insects, lets the guest call the trolley and choose foods, then
 * follows the insects over many frames. The tray's collider is the measure for their places: under
 * its bottom they wait, above its top they walk. Whether an insect may be tapped depends on its
 * climb, on a pause and on an open food.
 */
#include "engine/animation/Animator.h"
#include "engine/physics/Collider.h"
#include "engine/platform/Random.h"
#include "minigames/FoodDiscovery/Cart.h"
#include "minigames/FoodDiscovery/Insects/Cockroach.h"
#include "minigames/FoodDiscovery/Insects/Scolopendra.h"
#include "minigames/FoodDiscovery/Table.h"
#include "tests/minigames/FoodDiscovery/LunchWorld.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Test::Aim;

namespace
{

struct LunchInsects : LunchWorld
{
    // Two cockroaches and a centipede, as each entry of the list stands for one insect. The
    // closing comma is needed because further fields follow it.
    static constexpr std::string_view Both = R"("_insectTypes": ["Cockroach", "Scolopendra", "Cockroach"],)";

    static Bounds Tray() { return Find<Table>()->Collider().WorldBounds(); }
    static float LegSpeed(const Insect& insect) { return insect.Object().Find<Animator>()->Speed(); }
};

} // namespace

TEST_F(LunchInsects, CockroachesClimbUpWithTheFirstFoodWanderAndCanBeSquashed)
{
    Serve(TwoFoods, Both);
    Guest.CallTrolley();
    const auto cockroaches = FindAll<Cockroach>();
    ASSERT_EQ(cockroaches.size(), 2u);
    const Ref<Cockroach> victim = cockroaches[0];
    // Without a food on the tray the cockroaches must stay beneath it, however long the player
    // takes.
    Step(120);
    EXPECT_LT(victim->Object().Position().y, Tray().Min.y);

    Thumb.Tap(Player::Foods()[0]);
    // The moment it has passed the tray's bottom: in sight, but not yet ready to be squashed.
    Thumb.WaitUntil([&] { return victim->Object().Position().y > Tray().Min.y; });
    Thumb.Tap(victim);
    EXPECT_FALSE(victim->IsDead) << "it is still climbing";
    Thumb.WaitUntil([&] { return victim->IsReady; });
    EXPECT_GT(victim->Object().Position().x, Tray().Max.x) << "beside a centipede all come from the right";

    Step(300);
    // Twenty looks, half a second apart, at where it wanders. It must keep 0.04 clear of one edge
    // in z and stay within 0.003 of its height above the tray.
    for (int i = 0; i < 20; ++i) {
        Step(30);
        const Vector3 place = victim->Object().Position();
        EXPECT_TRUE(std::abs(place.x) < Tray().Max.x && place.z > Tray().Min.z + 0.04f && place.z < Tray().Max.z);
        EXPECT_NEAR(place.y, Tray().Max.y + 0.005f, 0.003f);
    }

    Mode().PauseGame();
    const Vector3 held = victim->Object().Position();
    Thumb.Tap(victim);
    EXPECT_TRUE(!victim->IsDead && victim->Object().Position() == held && LegSpeed(*victim) == 0);
    Mode().ResumeGame();
    EXPECT_EQ(LegSpeed(*victim), 1);

    // A food or the other cockroach may be in the way at first.
    for (int tries = 0; tries < 10 && !victim->IsDead; ++tries) {
        Step(30);
        Thumb.Tap(victim);
    }
    const Vector3 grave = victim->Object().Position();
    // Resuming sets the legs of living insects going again, and a dead one must be left out of
    // that.
    Mode().PauseGame();
    Mode().ResumeGame();
    Step(60);
    EXPECT_TRUE(victim->IsDead && victim->Object().Position() == grave && LegSpeed(*victim) == 0);
    // The body's up points almost straight down, so it lies on its back.
    EXPECT_LT(victim->Object().At("Body")->Up().y, -0.9f);
}

TEST_F(LunchInsects, CockroachesWalkAllOverTheTrayAndSeldomBeneathAFood)
{
    Serve(FourFoods, R"("_insectTypes": ["Scolopendra", "Cockroach", "Cockroach", "Cockroach"],)");
    Guest.CallTrolley();
    const auto foods = Player::Foods();
    Guest.Choose(foods);
    Step(300);
    struct Walk
    {
        const SceneObject& Cockroach;
        Vector3 Place;
        float Length = 0;
        Bounds Visited{};
        int FramesBeneath = 0;
    };
    std::vector<Walk> walks;
    for (const Ref<Cockroach>& cockroach : FindAll<Cockroach>())
        walks.push_back({.Cockroach = cockroach->Object(), .Place = cockroach->Object().Position()});
    constexpr int Frames = 2400;
    for (int frame = 0; frame < Frames; ++frame) {
        Step(1);
        for (Walk& walk : walks) {
            const Vector3 place = walk.Cockroach.Position();
            const float step = glm::distance(std::exchange(walk.Place, place), place);
            // At 60 frames a second this is a speed of at most 0.071. It also catches a jump,
            // which would be one long step.
            ASSERT_LT(step, 0.071f / 60);
            walk.Length += step;
            walk.Visited.Add(place);
            walk.FramesBeneath += std::ranges::any_of(foods, [&](const Ref<Food>& food) {
                // The collider belongs to the food's parent. A ball of radius 0.005 stands for the
                // cockroach.
                return food->Object().Parent()->Get<Collider>()->Overlaps(Hull::Ball(place, 0.005f));
            });
        }
    }
    for (const Walk& walk : walks) {
        // 2400 frames are 40 seconds, so each must have walked more than 2.4. At top speed it
        // would be 2.84, which leaves little time for standing still.
        EXPECT_GT(walk.Length, 0.06f * Frames / 60);
        EXPECT_GT(walk.Visited.Size().x, 0.05f);
        EXPECT_LT(walk.FramesBeneath, Frames / 2);
    }
}

TEST_F(LunchInsects, TheCentipedeCanBeSquashedUnlessAFoodIsOpen)
{
    Serve(TwoFoods, R"("_insectTypes": ["Scolopendra"],)");
    Guest.CallTrolley();
    const auto foods = Player::Foods();
    const Ref<Scolopendra> centipede = Find<Scolopendra>();
    const Ref<Collider> body = centipede->Object().Find<Collider>();
    // The centipede isn't always within reach, so this waits until its body is above the tray and
    // within 0.1 of the middle.
    const auto tapIt = [&] {
        Thumb.WaitUntil(
            [&] { return body->WorldBounds().Max.y > Tray().Max.y && std::abs(body->Object().Position().x) < 0.1f; });
        Thumb.Tap(body);
    };
    Guest.Choose(foods);
    Guest.Open(*foods[0]);
    Step(90);
    tapIt();
    EXPECT_FALSE(centipede->IsDead);

    // The tap that finishes the open food, after which the centipede can be squashed.
    Thumb.Tap(foods[0]);
    Thumb.Tap(Aim::Share(0.5f, 0.3f));
    EXPECT_FALSE(centipede->IsDead) << "a tap beside it";
    tapIt();
    const Vector3 grave = body->Object().Position();
    Step(30);
    EXPECT_TRUE(centipede->IsDead);
    EXPECT_EQ(body->Object().Position(), grave);
}

TEST_F(LunchInsects, TheyComeEvenIfTheFirstFoodLandsBeforeTheTrolleyStands)
{
    Serve(TwoFoods, Both);
    Guest.OpenTray();
    // The trolley is still rolling at this point, since it comes from the right and stops at 0.
    Thumb.WaitUntil([] { return Find<Cart>()->Object().Position().x < 0.2f; });
    Thumb.Tap(Player::Foods()[0]);
    // A pause holds the trolley but not a food that has already jumped, so the food lands first.
    Mode().PauseGame();
    Step(60);
    ASSERT_EQ(Controller().Foods().size(), 1u);
    Mode().ResumeGame();
    Step(400);
    EXPECT_TRUE(Find<Cockroach>()->IsReady && Find<Scolopendra>()->IsReady);
}

TEST_F(LunchInsects, AnOptionsInsectsEndWithItsLevelAndThoseOrderedFromOutsideWait)
{
    for (const int ordered : {0, 5}) {
        Serve(TwoFoods, Both);
        // Set while the first level runs, so they are meant for the one that follows the skip. Its
        // option names no insects, so with 0 ordered any that appear would be left over from the
        // first level.
        GameController::CountCockroach = ordered;
        GameController::IsScolopendraActive = ordered > 0;
        Mode().Skip().Forget();
        WaitForPlay();
        Guest.CallTrolley();
        EXPECT_EQ(std::ssize(FindAll<Cockroach>()), ordered);
        EXPECT_EQ(bool(Find<Scolopendra>()), ordered > 0);
        Guest.Choose(Player::Foods());
        // The order is used up by then and can't reach a later level.
        EXPECT_TRUE(GameController::CountCockroach == 0 && !GameController::IsScolopendraActive);
    }
}

} // namespace Tarmora::FoodDiscovery
