/*
 * Follows a whole meal from the folded tray to the last food and checks what holds it up or
 * changes its course: timid pulls, videos, pauses and skips. The trolley's x tells the stage, as
 * it comes from the right, stands at 0 and leaves to the left. Tests act through the guest or the
 * thumb, step some frames and then look at the tray, the trolley, the dimming and the foods.
 * Several tests act while something is still moving, so their waits are bound to places and not to
 * times.
 */
#include "core/kit/DoneButton.h"
#include "core/kit/SmilesProgressBar.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/SpriteRenderer.h"
#include "minigames/FoodDiscovery/Cart.h"
#include "minigames/FoodDiscovery/Table.h"
#include "minigames/FoodDiscovery/Widgets/Panel.h"
#include "minigames/FoodDiscovery/Widgets/TutorialHand.h"
#include "screens/views/PopupMessage.h"
#include "tests/minigames/FoodDiscovery/LunchWorld.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Test::Aim;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

struct LunchMeal : LunchWorld
{
    // Degrees from folded to open.
    static float TrayOpening()
    {
        // Folded, forward points up and gives atan2(0, 1), which is 0 degrees. Open, it points
        // along negative z and gives atan2(1, 0), which is 90.
        const Vector3 along = Find<Table>()->Object().Forward();
        return glm::degrees(std::atan2(-along.z, along.y));
    }
    static float TrolleyX() { return Find<Cart>()->Object().Position().x; }
    static bool IsHandShown() { return Find<TutorialHand>()->Object().IsActive(); }
    static float Dimming() { return Find<Panel>()->Object().Find<SpriteRenderer>()->Color().A; }
    static float Glow(const Ref<Food>& food)
    {
        // The red part stands for the whole glow, which is 0 when the food doesn't invite a tap.
        return food->Object().Find<MeshRenderer>()->ColorOf("_EmissionColor").R;
    }

    static bool IsNoticeShown()
    {
        // The popup may belong to another scene than the lunch, so all loaded ones are searched.
        return std::ranges::any_of(Scene::Loaded(), [](const auto& scene) {
            return bool(scene->template Find<PopupMessage>(Search::ActiveOnly));
        });
    }

    // The most that something comes to within so many frames.
    float MostOf(const std::function<float()>& value, int frames)
    {
        // Starting from 0 means that a value which stays negative is reported as 0.
        float most = 0;
        for (; frames > 0; --frames) {
            Step(1);
            most = std::max(most, value());
        }
        return most;
    }
    float Wiggle(const Ref<Food>& food)
    {
        // The remainder turns an angle of 358 into -2, so a small turn to either side counts as
        // small.
        return MostOf([&] { return std::abs(std::remainder(food->Object().EulerAngles().y, 360.0f)); }, 120);
    }

    // Serves four foods, and returns them when the trolley stands.
    std::vector<Ref<Food>> ServeTrolley()
    {
        Serve(FourFoods);
        Guest.CallTrolley();
        return Player::Foods();
    }
};

} // namespace

TEST_F(LunchMeal, TheTrayFollowsTheFingerFallsBackFromATimidPullAndSwingsDownFromABoldOne)
{
    Serve(TwoFoods);
    // Untouched, the tray lifts by 10 degrees now and then to show that it can be pulled.
    EXPECT_NEAR(MostOf(TrayOpening, 70), 10, 0.5f);
    EXPECT_TRUE(IsHandShown());

    const Aim middle = Aim::Share(0.5f, 0.5f);
    Thumb.Press(middle.Shifted({0, 48}));
    // A pull of 86 units opens it by about 20 degrees, which is too little to let it swing down.
    Thumb.MoveTo(middle.Shifted({0, 134}));
    EXPECT_NEAR(TrayOpening(), 20, 6);
    EXPECT_THAT(Heard("haptic"), Contains("LightImpact"));
    Step(10);
    EXPECT_THAT(Heard("haptic"), IsEmpty()) << "under a resting finger";
    Thumb.Lift();
    // Gives the tray time to fall back. After that it must stay folded, without the inviting lift.
    Step(30);
    EXPECT_NEAR(MostOf(TrayOpening, 90), 0, 0.1f);
    EXPECT_FALSE(IsHandShown());
    EXPECT_GT(TrolleyX(), 0.5f);

    // A pull of 144 units is enough for the tray to open by itself, and only then does the trolley
    // come.
    Thumb.Drag(middle.Shifted({0, 48}), middle.Shifted({0, 192}));
    Step(70);
    EXPECT_NEAR(TrayOpening(), 90, 0.1f);
    EXPECT_NEAR(TrolleyX(), 0, 1e-4f);
    EXPECT_NEAR(Camera::Main()->Object().Position().z, -0.49f, 1e-4f);
    EXPECT_THAT(Heard("haptic"), Contains("HeavyImpact").Times(1));
}

TEST_F(LunchMeal, DoneStartsAMealOfTwoWhoseFoodsTakeTurns)
{
    const auto foods = ServeTrolley();
    // The foods stand in the order of FourFoods: pizza, tea, grapes, corn. The grapes are chosen
    // first, so that the order of choosing differs from the order on the trolley.
    const Ref<Food> first = foods[2], second = foods[0], left = foods[1];
    EXPECT_EQ(first->FoodType(), FoodType::Grapes);
    EXPECT_EQ(second->FoodType(), FoodType::Pizza);
    Guest.Choose({first, second});
    // The choice is closed, so this food must stay on the trolley as it leaves.
    Thumb.Tap(left);
    Step(50);
    EXPECT_EQ(left->FoodState(), FoodState::OnCart);
    EXPECT_LT(TrolleyX(), -0.5f);
    EXPECT_TRUE(IsHandShown());
    EXPECT_GT(MostOf([&] { return Glow(first); }, 30), 0.2f);

    // Out of turn: the tap must not open the second food, which would dim the scene.
    Thumb.Tap(second);
    Step(70);
    EXPECT_EQ(Dimming(), 0) << "the first that was chosen comes first";

    Guest.Open(*first);
    Step(90);
    EXPECT_FLOAT_EQ(Dimming(), Panel::MaxAlpha);
    EXPECT_EQ(Glow(first), 0);
    EXPECT_FALSE(second->IsReady || IsHandShown());
    Thumb.Tap(first);
    Step(65);
    EXPECT_EQ(Dimming(), 0);
    // Back at its own place on the tray, with no offset left over from rising.
    EXPECT_NEAR(glm::length(first->Object().LocalPosition()), 0, 1e-5f);
    EXPECT_FALSE(Mode().IsCompleted());

    Guest.Eat(*second);
    EXPECT_THAT(Heard("level"), ElementsAre("completed"));
}

TEST_F(LunchMeal, AFailedVideoShowsANoticeAndTheMealGoesOnWithoutThePremiumFood)
{
    const auto foods = ServeTrolley();
    const Ref<Food> premium = foods[3];
    EXPECT_GT(Wiggle(premium), 2);
    Thumb.Tap(foods[0]);
    Thumb.Tap(foods[1]);
    Step(80);

    // The video will fail, but not at once, which leaves time to see that Done is locked
    // meanwhile.
    Drive("ads Failed 30");
    Thumb.Tap(premium);
    EXPECT_TRUE(Find<DoneButton>()->Locked);
    Thumb.WaitUntil([&] { return premium->IsReady; });
    EXPECT_THAT(Heard("rewarded video"), ElementsAre("ad_rewarded_food_corn"));
    EXPECT_TRUE(IsNoticeShown());
    // Without a watched video the food stays where it was, though it may be tapped again.
    EXPECT_EQ(premium->FoodState(), FoodState::OnCart);

    Step(5);
    Thumb.Tap(Find<DoneButton>());
    Guest.Eat(*foods[0]);
    Guest.Eat(*foods[1]);
    EXPECT_TRUE(Mode().IsCompleted());
}

TEST_F(LunchMeal, ATapOnTheBadgeAsksForTheVideoOfEveryPremiumFood)
{
    for (const std::string name :
         {"Plates/IceCream", "Plates/Corn", "Plates/Steak", "Plates/Fruit", "Drinks/Champagne"})
    {
        SCOPED_TRACE(name);
        Serve(TwoFoods, R"("_premiumFood": "/MiniGames/FoodDiscovery/)" + name + R"(",)");
        Guest.CallTrolley();
        // The option names the premium food last, so it is the last on the trolley.
        const Ref<Food> premium = Player::Foods().back();
        Drive("ads Complete 5");
        // The badge is looked for from the food's parent, because it need not hang beneath the
        // food itself.
        Thumb.Tap(premium->Object().Parent()->Find<PremiumItem>());
        Step(180);
        EXPECT_THAT(Controller().Foods(), ElementsAre(premium));
    }
}

TEST_F(LunchMeal, WhatIsNoPremiumFoodIsNotServedAsOne)
{
    // The field for the premium food names an ordinary one, so choosing all that is there must
    // give just the two plain foods.
    Serve(TwoFoods, R"("_premiumFood": "/MiniGames/FoodDiscovery/Plates/Grapes",)");
    Guest.CallTrolley();
    Guest.Choose(Player::Foods());
    EXPECT_EQ(Controller().Foods().size(), 2u);
}

TEST_F(LunchMeal, WhileThePlayerChoosesTheGuestLooksOutBelowTheBar)
{
    ServeTrolley();
    const float bar = Aim(Find<SmilesProgressBar>()).OnScreen().y;
    // Height on the screen grows downwards, so the head's larger y means that it is below the bar.
    EXPECT_GT(Aim("Head").OnScreen().y, bar + 50 * Aim::PixelScale());
}

TEST_F(LunchMeal, TheThirdFoodWaitsForARunningVideo)
{
    // The watched video adds the premium food to the three others, and the skipped one leaves the
    // meal at three.
    for (const auto& [outcome, count] : {std::pair{"Complete", 4u}, {"Skipped", 3u}}) {
        SCOPED_TRACE(outcome);
        const auto foods = ServeTrolley();
        Drive(std::string("ads ") + outcome + " 120");
        Guest.Choose(foods);
        EXPECT_EQ(Controller().Foods().size(), count);
        // Each eaten food leaves the list, so the front is the next in turn and the loop serves a
        // meal of either size.
        while (!Controller().Foods().empty())
            Guest.Eat(*Controller().Foods().front());
        EXPECT_TRUE(Mode().IsCompleted());
    }
}

TEST_F(LunchMeal, APremiumFoodTakenFromTheRollingTrolleyLiesStillOnTheTray)
{
    // The trolley arrives before the food has jumped, or is held up until afterwards.
    for (const bool isHeldUp : {false, true}) {
        SCOPED_TRACE(isHeldUp);
        Serve(FourFoods);
        Drive("ads Complete 60");
        const Ref<Food> premium = Player::Foods()[3];
        Guest.OpenTray();
        Thumb.WaitUntil([] { return TrolleyX() < 0.04f; });
        Thumb.Tap(premium);
        // Makes sure that the tap came before the trolley stood, without which the test would show
        // nothing.
        ASSERT_GT(TrolleyX(), 0);
        if (isHeldUp) {
            Mode().PauseGame();
            // The food finishes its jump during the pause while the trolley waits, so the arrival
            // comes after the landing.
            Thumb.WaitUntil([&] { return premium->FoodState() == FoodState::OnTable; });
            Mode().ResumeGame();
        }
        Thumb.WaitUntil([] { return !Controller().Foods().empty(); });
        // On the trolley a premium food wiggles by more than 2 degrees. The arrival must not start
        // that for a food that has left it.
        EXPECT_LT(Wiggle(premium), 0.01f);
    }
}

TEST_F(LunchMeal, APauseHoldsTheTrayTheTrolleyAndTheFoods)
{
    Serve(TwoFoods);
    const auto foods = Player::Foods();
    Mode().PauseGame();
    Guest.OpenTray();
    // The pull is ignored, so there is at most the inviting lift of 10 degrees.
    EXPECT_LT(TrayOpening(), 11);
    Mode().ResumeGame();

    Guest.OpenTray();
    Thumb.WaitUntil([] { return TrolleyX() < 0.1f; });
    Mode().PauseGame();
    const float held = TrolleyX();
    Thumb.Tap(foods[0]);
    Step(60);
    EXPECT_EQ(TrolleyX(), held);
    EXPECT_THAT(Controller().Foods(), IsEmpty());
    Mode().ResumeGame();

    Step(40);
    Guest.Choose(foods);
    // Catches the camera and the trolley in the middle of their move, where a pause that fails to
    // hold them shows.
    Step(15);
    Mode().PauseGame();
    const Vector3 view = Camera::Main()->Object().Position();
    const float leaving = TrolleyX();
    Step(60);
    EXPECT_EQ(Camera::Main()->Object().Position(), view);
    EXPECT_EQ(TrolleyX(), leaving);
    Mode().ResumeGame();
    Guest.Open(*foods[0]);
    Mode().PauseGame();
    const Vector3 place = foods[0]->Object().Position();
    Step(60);
    EXPECT_EQ(foods[0]->Object().Position(), place);
    EXPECT_EQ(Dimming(), 0) << "the food has yet to come past it";
    Mode().ResumeGame();
    Step(10);
    // Shows that the food was really on its way, so its rest during the pause was no accident.
    EXPECT_NE(foods[0]->Object().Position(), place);
}

TEST_F(LunchMeal, AnArrivalThatAPauseHeldUpDoesNotBringTheTrolleyBack)
{
    Serve(FourFoods);
    const auto foods = Player::Foods();
    Guest.OpenTray();
    Thumb.WaitUntil([] { return TrolleyX() < 0.07f; });
    // Three foods complete the choice, so the trolley is told to leave before it has arrived.
    for (std::size_t i = 0; i < 3; ++i)
        Thumb.Tap(foods[i]);
    ASSERT_GT(TrolleyX(), 0);
    Mode().PauseGame();
    Step(120);
    EXPECT_GT(TrolleyX(), -0.1f);
    Mode().ResumeGame();
    Step(60);
    // Had the late arrival still counted, the trolley would be back at 0.
    EXPECT_LT(TrolleyX(), -0.5f);
    EXPECT_TRUE(foods[0]->IsReady);
}

TEST_F(LunchMeal, AHandComesInWithADishAndLeavesWithoutIt)
{
    const auto foods = ServeTrolley();
    Guest.Choose({foods[0], foods[1]});
    Guest.Open(*foods[0]);
    const SceneObject& hand = *Find<TutorialHand>()->Object().Parent()->At("Carrying");
    const Vector3 outside{0.3f, 0.1f, 0}, inside{0.02f, 0.1f, 0};
    SceneObject& anchor = SceneObject::Create("Anchor").SetPosition(outside).SetLayer(1);
    foods[0]->ShownGrappingHand(anchor);
    // Moved after the call: the hand must go to where the anchor is now, yet leave to where it was
    // at first.
    anchor.SetPosition(inside);
    Mode().PauseGame();
    Step(60);
    Mode().ResumeGame();
    // If the 60 paused frames counted, 115 would have passed and the hand would be outside again
    // already.
    Step(55);
    EXPECT_NEAR(glm::distance(hand.Position(), inside), 0, 1e-5f);
    // The dish takes the layer of its anchor, so it is drawn with what it is meant to join.
    EXPECT_EQ(hand.Child(0).Layer(), 1);
    Step(60);
    EXPECT_NEAR(glm::distance(hand.Position(), outside), 0, 1e-5f);
    // The hand puts itself away: nothing is left on the anchor, and its size and layer are back to
    // what they were.
    EXPECT_TRUE(anchor.ChildCount() == 0 && hand.LocalScale() == Vector3(0) && hand.Layer() == 0);
}

TEST_F(LunchMeal, ASkipTakesAwayTheHandOverTheTray)
{
    Serve(FourFoods);
    Step(40);
    EXPECT_TRUE(IsHandShown());
    // Without its listeners the skip doesn't lead on to the next level, and this scene stays to be
    // looked at.
    Mode().Completed.Clear();
    Mode().Skip().Forget();
    Step(25);
    EXPECT_FALSE(IsHandShown());
}

TEST_F(LunchMeal, ASkipWhileTheTrolleyLeavesInvitesToNothing)
{
    const auto foods = ServeTrolley();
    // With three foods chosen the trolley is leaving, and the first food would be invited next.
    // The skip must stop that.
    Guest.Choose({foods[0], foods[1], foods[2]});
    Mode().Completed.Clear();
    Mode().Skip().Forget();
    Step(70);
    EXPECT_FALSE(foods[0]->IsReady || IsHandShown());
}

} // namespace Tarmora::FoodDiscovery
