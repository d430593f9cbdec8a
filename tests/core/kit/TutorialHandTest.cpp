/*
 * Plays the tutorial hand's gestures and checks its place, tilt and size at chosen moments. A
 * swipe repeats with a pause between rounds, a tap dips and comes back, and a move follows a
 * straight line or a path. The same hand object serves one gesture after another, so a new gesture
 * or HideHand has to end the running one without leaving traces of it.
 */
#include "core/kit/TutorialHand.h"

#include "tests/core/kit/KitWorld.h"

#include <cmath>

namespace Tarmora::WeightSuitcases
{

namespace
{

struct TutorialHandTest : KitWorld
{
    // At 4 units a second the swipe over 2 units takes half a second, which the times below count
    // on.
    TutorialHandTest() { Set(Hand, "_moveSpeed", 4.0f); }

    float Size() const { return Hand.Object().LocalScale().x; }

    TutorialHand& Hand = Take<TutorialHand>("UI/TutorialHand");
    Engine::SceneObject& Object = Hand.Object();
};

} // namespace

TEST_F(TutorialHandTest, SwipesAgainAndAgain)
{
    EXPECT_EQ(Size(), 0);
    Hand.PlayHandSwipeAnimation({0, 0, 0}, {2, 0, 0}, 1, 1);
    for (int round = 0; round < 2; ++round) {
        RunSeconds(0.95);
        EXPECT_NEAR(Size(), 0, 1e-4f);
        RunSeconds(0.35);
        EXPECT_NEAR(Size(), 0.25f, 0.01f);
        EXPECT_LT(Object.Position().x, 0.2f);
        RunSeconds(0.5);
        EXPECT_NEAR(Object.Position().x, 2, 0.01f);
        RunSeconds(0.25);
        EXPECT_NEAR(Size(), 0, 1e-4f);
        RunSeconds(0.6);
    }
}

TEST_F(TutorialHandTest, TapsAndEndsWhereItBegan)
{
    Hand.PlayHandTapAnimation({1, 2, 3}, Engine::Vector3(0, 0, 40));
    RunSeconds(0.6);
    Engine::ExpectNear(Object.Position(), {1, 1.8f, 3}, 0.01f);
    EXPECT_NEAR(Object.Forward().z, std::cos(glm::radians(10.0f)), 1e-4f);
    RunSeconds(0.3);
    Engine::ExpectNear(Object.Position(), {1, 2, 3}, 0.01f);
    Engine::ExpectNear(Object.LocalEulerAngles(), {0, 0, 40}, 0.1f);

    // The next gesture keeps that angle, without the tilt of a tap that is cut short.
    RunSeconds(1.5);
    Hand.PlayHandMoveAnimation({0, 0, 0}, {1, 0, 0}, 1);
    Engine::ExpectNear(Object.LocalEulerAngles(), {0, 0, 40}, 0.1f);

    Hand.HideHand();
    EXPECT_FALSE(Hand.IsPlaying());
    RunSeconds(0.35);
    EXPECT_FALSE(Object.IsActive());
    EXPECT_NEAR(Object.LocalEulerAngles().z, 18, 1e-3f);
}

TEST_F(TutorialHandTest, ANewGestureEndsTheOldOne)
{
    Hand.PlayHandMoveAnimation({0, 0, 0}, {8, 0, 0}, 1);
    RunSeconds(1);
    Hand.HideHand();
    RunSeconds(0.1);
    Hand.PlayHandMoveAnimation(Engine::VertexPath({{0, 5, 0}, {4, 5, 0}}), 1, {0, 1, 0});
    // The new gesture starts from size 0, and the hiding it interrupts must not switch the object
    // off later.
    EXPECT_EQ(Size(), 0);
    RunSeconds(0.8);
    EXPECT_TRUE(Object.IsActive());
    // Half the path is at x = 2, and the offset lifts it from 5 to 6.
    Engine::ExpectNear(Object.Position(), {2, 6, 0}, 0.1f);

    Hand.PauseAnimation();
    RunSeconds(0.5);
    Engine::ExpectNear(Object.Position(), {2, 6, 0}, 0.1f);
    Hand.ResumeAnimation();
    RunSeconds(0.5);
    Engine::ExpectNear(Object.Position(), {4, 6, 0}, 0.1f);
}

} // namespace Tarmora::WeightSuitcases
