/*
 * Checks punches and shakes, which swing out and come back: how far they go, that nothing of them
 * remains, and how they mix with other motions of the same object. A swing is an offset on top of
 * whatever else moves the object, so the final poses are compared exactly. The world is stepped by
 * hand at 60 frames a second.
 */
#include "tests/engine/tweens/TweenWorld.h"

#include <algorithm>

namespace Engine
{

namespace
{

// Punches and shakes.
using SwingTest = TweenWorld;

TEST_F(SwingTest, GoesOutAndComesBackExactly)
{
    const Vector3 position(0.1f, 0.7f, 3);
    object.SetLocalPosition(position).SetLocalScale(0.3f).SetLocalRotation(Vector3(10, 20, 30));
    const Quaternion rotation = object.LocalRotation();
    const struct
    {
        Tween Of;
        // With a strength on all three axes this is the length of the diagonal: 0.3 times the root
        // of 3 is about 0.52, and a shake of -0.2 goes up to 0.3465.
        float Most; // of what is seen on the way
    } cases[] = {
        {PunchPosition(object, {0, 0.2f, 0}, 0.3f, {.Vibrato = 7}), 0.2f},
        {PunchScale(object, Vector3(0.3f), 1, {.Vibrato = 1, .Elasticity = 0}), 0.52f},
        {PunchRotation(object, {0, 0, 10}, 0.15f), 10},
        {ShakePosition(object, -0.2f, 0.5f), 0.3465f},
        {ShakeRotation(object, 10, 0.3f, {.Vibrato = 20, .Fades = false}), 17.5f},
    };
    // All five exist at once, so they are paused first and then play alone, one after another.
    for (const auto& [tween, most] : cases)
        tween.Pause();
    for (const auto& [tween, most] : cases) {
        float furthest = 0;
        tween.Play();
        while (tween) {
            Run(1);
            // A quaternion and its negative are the same rotation, hence the absolute value. The
            // limit of 1 keeps a rounding error from making acos return NaN.
            const float angle = 2 * std::acos(std::min(std::abs(glm::dot(object.LocalRotation(), rotation)), 1.0f));
            furthest = std::max({furthest, glm::distance(object.LocalPosition(), position),
                                 glm::distance(object.LocalScale(), Vector3(0.3f)), glm::degrees(angle)});
        }
        EXPECT_LE(furthest, most * 1.001f);
        EXPECT_GE(furthest, most * 0.3f);
        EXPECT_EQ(object.LocalPosition(), position);
        EXPECT_EQ(object.LocalScale(), Vector3(0.3f));
        EXPECT_EQ(object.LocalRotation(), rotation);
    }
}

TEST_F(SwingTest, IsAddedToOtherMotions)
{
    // A suitcase jumps and is punched as it lands.
    const Tween jump = Sequence()
                           .Append(JumpTo(object, {0.2814f, 1.8102f, 0.0256f}, 1.2f, 1, 0.6f))
                           .Join(PunchPosition(object, {0, 0.2f, 0}, 0.3f, {.Vibrato = 7}).Delay(0.5f));
    // The jump takes 0.6 s, but the punch ends at 0.5 + 0.3 = 0.8 s, which is 48 frames.
    EXPECT_EQ(FramesOf(jump), 48);
    EXPECT_EQ(object.LocalPosition(), Vector3(0.2814f, 1.8102f, 0.0256f));

    // In whatever order they began, and also where a motion starts from.
    ShakePosition(object, 1, 0.2f, {.Fades = false});
    MoveLocal(object, {5, 0, 0}, 0.1f);
    PunchPosition(object, {1, 1, 1}, 0.5f);
    // Starts in the midst of the shake and the punch, yet their offsets of that moment don't get
    // into its end.
    MoveLocalBy(object, {0, 2, 0}, 0.1f).Delay(0.15f);
    Run(5);
    EXPECT_NE(object.LocalPosition().z, 0);
    Run(25);
    EXPECT_EQ(object.LocalPosition(), Vector3(5, 2, 0));

    // Whoever puts the object elsewhere meanwhile has put it there.
    PunchPosition(object, {1, 1, 1}, 0.1f);
    Run(3);
    object.SetLocalPosition({7, 7, 7});
    Run(3);
    EXPECT_EQ(object.LocalPosition(), Vector3(7));
}

TEST_F(SwingTest, StaysWhereItIsKilledAndIsGoneWhenItIsCompleted)
{
    const auto bounce = [&] {
        return Sequence()
            .Append(PunchScale(object, Vector3(0.3f), 1, {.Vibrato = 1, .Elasticity = 0}))
            .AppendInterval(0.3f)
            .Loops(Endless);
    };
    Tween tween = bounce();
    // A loop is 1.3 s or 78 frames, so this stops 20 frames into the second one.
    Run(78 + 20);
    tween.Complete();
    EXPECT_EQ(object.LocalScale(), Vector3(1));

    tween = bounce();
    Run(78 + 20);
    const Vector3 scale = object.LocalScale();
    EXPECT_GT(scale.x, 1.2f);
    tween.Kill();
    EXPECT_EQ(object.LocalScale(), scale);
    ScaleTo(object, 1, 0.1f);
    Run(6);
    EXPECT_EQ(object.LocalScale(), Vector3(1));
}

} // namespace

} // namespace Engine
