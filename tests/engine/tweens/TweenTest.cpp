/*
 * Checks single tweens: how long they last, where the object is on the way and at the end, which
 * callbacks come in what order, and what ends a tween. A tween is made in one chain of calls and
 * then stepped at 60 frames a second, and its handle turns false when it is over. What begins
 * inside a step waits for the next one, so callbacks can make and replace tweens while others run.
 */
#include "engine/platform/Log.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Curve.h"
#include "tests/engine/tweens/TweenWorld.h"

#include <functional>

namespace Engine
{

namespace
{

using TweenTest = TweenWorld;

TEST_F(TweenTest, LastsExactlyAsManyFramesAsItsTimeHas)
{
    // Each line starts from where the one before has left the object. A tween without any time
    // still takes one step, a delay is added to the time (0.3 + 0.1 s are 24 frames), and a time
    // scale divides it (0.5 / 1.5 s are 20).
    EXPECT_EQ(FramesOf(MoveLocalX(object, 1, 0.5f)), 30);
    EXPECT_EQ(FramesOf(MoveLocalX(object, 0, 0)), 1);
    EXPECT_EQ(FramesOf(MoveLocalX(object, 1, 0.3f).Delay(0.1f)), 24);
    EXPECT_EQ(FramesOf(MoveLocalX(object, 0, 0.5f).TimeScale(1.5f)), 20);
    EXPECT_EQ(FramesOf(MoveLocalX(object, 1, 0.1f).Loops(3)), 18);
    // Three units at two a second.
    EXPECT_EQ(FramesOf(MoveLocalX(object, 4, AtSpeed(2))), 90);
    EXPECT_EQ(object.LocalPosition(), Vector3(4, 0, 0));
}

TEST_F(TweenTest, MovesByItsEaseAndEndsAtTheExactPlace)
{
    const Tween tween = MoveLocal(object, {0.1f, 0.7f, 0.3f}, 0.2f);
    EXPECT_TRUE(tween.IsPlaying());
    EXPECT_EQ(object.LocalPosition(), Vector3(0));
    Run(6);
    // A tween that was given no ease has gone 0.75 of its way after half its time, just as with
    // Ease::OutQuad.
    ExpectNear(object.LocalPosition(), Vector3(0.1f, 0.7f, 0.3f) * 0.75f);
    Run(6);
    EXPECT_EQ(object.LocalPosition(), Vector3(0.1f, 0.7f, 0.3f));
    EXPECT_FALSE(tween);

    Curve curve;
    // The middle key is above 1, so the scale goes past its goal half-way: 1 + 1.2 * (2 - 1) =
    // 2.2.
    curve.Keys = {{0, 0, 0, 0}, {0.5f, 1.2f, 0, 0}, {1, 1, 0, 0}};
    ScaleTo(object, 2, 0.2f).Ease(curve);
    Run(6);
    ExpectNear(object.LocalScale(), Vector3(2.2f));
    Run(6);
    EXPECT_EQ(object.LocalScale(), Vector3(2));
}

TEST_F(TweenTest, EveryEaseLeadsFromStartToEnd)
{
    // Goes up to InOutPulse, so an ease placed after it in the enum wouldn't be tested. The pulse
    // comes back to 0 instead of ending at 1.
    for (int i = 0; i <= static_cast<int>(Ease::InOutPulse); ++i) {
        const Ease ease = static_cast<Ease>(i);
        EXPECT_EQ(Eased(ease, 0), 0);
        EXPECT_EQ(Eased(ease, 1), ease == Ease::InOutPulse ? 0 : 1);
        // No jumps.
        for (float time = 0; time < 1; time += 0.001f)
            EXPECT_LT(std::abs(Eased(ease, time + 0.001f) - Eased(ease, time)), 0.05f) << i << " at " << time;
    }
    const struct
    {
        Ease Of;
        // The back eases leave the range from 0 to 1: InBack goes below 0 first, and OutBack goes
        // above 1 before it ends there.
        float Quarter, Half;
    } cases[] = {
        {Ease::InSine, 0.07612f, 0.29289f}, {Ease::OutSine, 0.38268f, 0.70711f}, {Ease::InOutSine, 0.14645f, 0.5f},
        {Ease::InQuad, 0.0625f, 0.25f},     {Ease::OutQuad, 0.4375f, 0.75f},     {Ease::InOutQuad, 0.125f, 0.5f},
        {Ease::InCubic, 0.015625f, 0.125f}, {Ease::OutCubic, 0.578125f, 0.875f}, {Ease::OutQuart, 0.68359f, 0.9375f},
        {Ease::InOutQuart, 0.03125f, 0.5f}, {Ease::InQuint, 0.00098f, 0.03125f}, {Ease::OutExpo, 0.82322f, 0.96875f},
        {Ease::InCirc, 0.03175f, 0.13397f}, {Ease::OutCirc, 0.66144f, 0.86603f}, {Ease::InBack, -0.06414f, -0.0877f},
        {Ease::OutBack, 0.81741f, 1.0877f}, {Ease::InOutPulse, 0.5f, 1}};
    for (const auto& [ease, quarter, half] : cases) {
        EXPECT_NEAR(Eased(ease, 0.25f), quarter, 1e-4f) << static_cast<int>(ease);
        EXPECT_NEAR(Eased(ease, 0.5f), half, 1e-4f) << static_cast<int>(ease);
    }
}

// Each from the same pose: where it stands half-way with an even ease, and at its end.
TEST_F(TweenTest, MotionsOfEveryKind)
{
    SceneObject& parent = SceneObject::Create("Parent");
    // Makes local and world places differ: the local start (1, 1, 3) is (11, 1, 3) in the world,
    // so a MoveTo to x 14 ends at local x 4.
    parent.SetPosition({10, 0, 0});
    object.PutUnder(parent);
    const auto place = [&] { return object.LocalPosition(); };
    const auto world = [&] { return object.Position(); };
    const auto scale = [&] { return object.LocalScale(); };
    const auto angles = [&] { return object.LocalEulerAngles(); };
    const auto front = [&] { return object.Forward(); };

    // JumpTo adds its height to the straight way: between y 1 and 3 that is 2 + 4 = 6. With two
    // hops the object touches down half-way, so y is 1 there. Turns start at 10 degrees: the short
    // way to 350 passes 0, while the full way to -350 is a whole turn and passes -170, seen as
    // 190.
    const struct
    {
        const char* Name;
        // A function, so that the tween is made only after the pose has been set for its case.
        std::function<Tween()> Make;
        std::function<Vector3()> Seen;
        // LookAt turns from 10 to 90 degrees, so half-way the front points to 50 degrees: sine
        // 0.766, cosine 0.6428.
        Vector3 Half, End;
    } cases[] = {
        {"MoveTo", [&] { return MoveTo(object, {14, 2, 3}, 1); }, place, {2.5f, 1.5f, 3}, {4, 2, 3}},
        {"MoveY", [&] { return MoveY(object, 5, 1); }, world, {11, 3, 3}, {11, 5, 3}},
        {"MoveBy", [&] { return MoveBy(object, {0, 0, -2}, 1); }, world, {11, 1, 2}, {11, 1, 1}},
        {"MoveLocal", [&] { return MoveLocal(object, {3, 1, 3}, 1); }, place, {2, 1, 3}, {3, 1, 3}},
        {"MoveLocalZ", [&] { return MoveLocalZ(object, 7, 1); }, place, {1, 1, 5}, {1, 1, 7}},
        {"MoveLocalBy", [&] { return MoveLocalBy(object, {1, 1, 0}, 1); }, place, {1.5f, 1.5f, 3}, {2, 2, 3}},
        {"JumpTo", [&] { return JumpTo(object, {11, 3, 3}, 4, 1, 1); }, world, {11, 6, 3}, {11, 3, 3}},
        {"two hops", [&] { return JumpLocal(object, {3, 1, 3}, 4, 2, 1); }, place, {2, 1, 3}, {3, 1, 3}},
        {"FollowLocal", [&] { return FollowLocal(object, {{1, 1, 5}, {3, 1, 5}}, 1); }, place, {1, 1, 5}, {3, 1, 5}},
        {"ScaleTo", [&] { return ScaleTo(object, 3, 1); }, scale, {2, 2.5f, 4}, {3, 3, 3}},
        {"ScaleXY", [&] { return ScaleXY(object, 3, 1); }, scale, {2, 2.5f, 5}, {3, 3, 5}},
        {"the short way", [&] { return RotateLocal(object, {0, 350, 0}, 1); }, angles, {0, 0, 0}, {0, 350, 0}},
        {"half a turn", [&] { return RotateLocal(object, {0, 190, 0}, 1); }, angles, {0, 100, 0}, {0, 190, 0}},
        {"the full way",
         [&] { return RotateLocal(object, {0, -350, 0}, 1, Way::Full); },
         angles,
         {0, 190, 0},
         {0, 10, 0}},
        {"RotateTo", [&] { return RotateTo(object, {0, 30, 0}, 1); }, angles, {0, 20, 0}, {0, 30, 0}},
        {"TurnBy", [&] { return TurnBy(object, {0, 180, 0}, 1); }, angles, {0, 100, 0}, {0, 190, 0}},
        {"TurnInWorldBy",
         [&] { return TurnInWorldBy(object, {0, 0, 180}, 1); },
         front,
         {0, 0.1736f, 0.9848f},
         {-0.1736f, 0, 0.9848f}},
        {"LookAt", [&] { return LookAt(object, {99, 1, 3}, 1); }, front, {0.766f, 0, 0.6428f}, {1, 0, 0}},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.Name);
        object.SetLocalPosition({1, 1, 3}).SetLocalScale({1, 2, 5}).SetLocalRotation(Vector3(0, 10, 0));
        test.Make().Ease(Ease::Linear);
        Run(30);
        ExpectNear(test.Seen(), test.Half);
        Run(30);
        ExpectNear(test.Seen(), test.End);
        EXPECT_EQ(Tweens::Count(), 0);
    }
}

TEST_F(TweenTest, ValuesGoThroughTheirSetterOnceAStep)
{
    TweenFromTo(*listener, 0, 10, 0.5f, [&](int value) {
        ++listener->Count;
        listener->Level = static_cast<float>(value);
    }).Ease(Ease::Linear);
    Run(1);
    // Whole numbers are rounded to the nearest: a third gives 0, and two thirds in the next frame
    // give 1.
    EXPECT_EQ(listener->Level, 0);
    Run(1);
    EXPECT_EQ(listener->Level, 1);
    Run(40);
    // One call for each of the 30 steps, and none in the 12 frames after the end.
    EXPECT_EQ(listener->Count, 30);
    EXPECT_EQ(listener->Level, 10);

    TweenValue(*listener, &Listener::Level, 2, 0.2f);
    Run(6);
    EXPECT_NEAR(listener->Level, 4, 1e-4f);

    struct Lamp : Tracked
    {
        // Written with its namespace because the member function of the same name hides the type
        // in here.
        Engine::Color Glow{1, 1, 1, 0};
        const Engine::Color& Color() const { return Glow; }
        void SetColor(const Engine::Color& color) { Glow = color; }
    } lamp;
    ColorTo(lamp, {1, 0, 0.5f, 1}, 0.2f).Ease(Ease::Linear);
    Run(6);
    EXPECT_EQ(lamp.Glow, (Color{1, 0.5f, 0.75f, 0.5f}));
    Run(6);
    Fade(Ref<Lamp>(lamp), 0, 0.1f);
    // A fade changes alpha alone, so the red that is set meanwhile stays.
    lamp.Glow.R = 0;
    Run(6);
    EXPECT_EQ(lamp.Glow, (Color{0, 0, 0.5f, 0}));
}

TEST_F(TweenTest, ReadsItsStartWhenItsTurnComes)
{
    // The start is read after the delay and after this callback, so it is 8 and not the 4 set
    // below. Half of the way from 8 to 10 is 9.
    MoveLocalX(object, 10, 0.5f).Ease(Ease::Linear).Delay(0.5f).OnStarted(*listener, [&] {
        object.SetLocalPositionX(8);
    });
    object.SetLocalPositionX(4);
    Run(30);
    EXPECT_EQ(object.LocalPosition().x, 4);
    Run(15);
    EXPECT_NEAR(object.LocalPosition().x, 9, 1e-4f);
}

TEST_F(TweenTest, LoopsRestartSwingAndAddUp)
{
    const struct
    {
        Loop Kind;
        float Seen[4]; // after a quarter of each loop, and at the end
    } cases[] = {{Loop::Restart, {0.25f, 0.25f, 0.25f, 1}},
                 {Loop::BackAndForth, {0.25f, 0.75f, 0.25f, 1}},
                 {Loop::AddUp, {0.25f, 1.25f, 2.25f, 3}}};
    for (const auto& [kind, seen] : cases) {
        object.SetLocalPosition(Vector3(0));
        MoveLocalX(object, 1, 0.2f).Ease(Ease::Linear).Loops(3, kind);
        for (int i = 0; i < 4; ++i) {
            // A loop is 12 frames, so the object is looked at in frames 3, 15 and 27, and at the
            // end in frame 36.
            Run(i == 0 ? 3 : i == 3 ? 9 : 12);
            EXPECT_NEAR(object.LocalPosition().x, seen[i], 1e-4f) << static_cast<int>(kind) << " in loop " << i;
        }
        EXPECT_EQ(Tweens::Count(), 0);
    }
}

TEST_F(TweenTest, CallsBackInOrder)
{
    const auto listen = [&](Tween tween) {
        return tween.OnStarted(*listener, Say('s'))
            .OnUpdated(*listener, Say('u'))
            .OnCompleted(*listener, Say('c'))
            .OnEnded(*listener, Say('e'));
    };
    listen(MoveLocalX(object, 1, 0.05f));
    Run(5);
    // 0.05 s are three frames, hence three updates. The last one comes before the completion and
    // the end, and the two further frames add nothing.
    EXPECT_EQ(heard, "suuuce");

    heard.clear();
    Tween tween = listen(MoveLocalX(object, 0, 1));
    Run(1);
    tween.Kill();
    // A killed tween ends without being completed. Its handle may still be used, but the calls
    // below change nothing.
    EXPECT_EQ(heard, "sue");
    EXPECT_GT(object.LocalPosition().x, 0.9f);
    tween.Kill();
    tween.Complete();
    tween.Pause().Play().Ease(Ease::Linear).Loops(4).OnEnded(*listener, Say('x'));
    Run(2);
    EXPECT_EQ(heard, "sue");

    heard.clear();
    listen(MoveLocalX(object, 5, 1).Loops(Endless)).Complete();
    // Completed before its first step, it still tells of its start and of one update.
    EXPECT_EQ(heard, "suce");
    EXPECT_EQ(object.LocalPosition().x, 5);
}

TEST_F(TweenTest, CallbacksMayKillReplaceAndMakeTweens)
{
    Tween tween;
    std::function<void()> replace = [&] {
        tween.Kill();
        // It would take two frames, but its first update replaces it. The call at the beginning
        // and one in each of the 50 frames make 51.
        tween = MoveLocalX(object, listener->Count % 2 ? 1.0f : 0.0f, 0.02f).OnUpdated(*listener, [&] { replace(); });
        ++listener->Count;
    };
    replace();
    Run(50);
    EXPECT_EQ(listener->Count, 51);
    EXPECT_EQ(Tweens::Count(), 1);
    tween.Kill();
    EXPECT_EQ(Tweens::Count(), 0);

    // What begins inside a step has its first turn in the next one.
    MoveLocalX(object, 2, 0).OnCompleted(*listener, [&] { MoveLocalX(object, 3, 0); });
    Run(1);
    EXPECT_EQ(object.LocalPosition().x, 2);
    Run(1);
    EXPECT_EQ(object.LocalPosition().x, 3);
}

TEST_F(TweenTest, MayBeCompletedByItsOwnCallbacks)
{
    Tween tween;
    const auto complete = [&] {
        // Should Complete keep calling this same callback, the limit ends the recursion, and the
        // test fails by its count instead of overflowing the stack.
        if (++listener->Count < 20)
            tween.Complete();
    };
    using Listen = Tween (*)(Tween, Listener&, std::function<void()>);
    const Listen moments[] = {
        [](Tween one, Listener& owner, std::function<void()> call) { return one.OnStarted(owner, std::move(call)); },
        [](Tween one, Listener& owner, std::function<void()> call) { return one.OnUpdated(owner, std::move(call)); },
        [](Tween one, Listener& owner, std::function<void()> call) { return one.OnCompleted(owner, std::move(call)); },
        [](Tween one, Listener& owner, std::function<void()> call) { return one.OnEnded(owner, std::move(call)); },
    };
    for (const bool isSequence : {false, true})
        for (const Listen listen : moments) {
            SCOPED_TRACE(std::to_string(&listen - moments) + (isSequence ? " of a sequence" : ""));
            heard.clear();
            listener->Count = 0;
            object.SetLocalPosition(0, 0, 0);
            tween = MoveLocalX(object, 1, 0.1f).Loops(2, Loop::AddUp);
            // The callback completes whatever the variable holds, so in the second round that is
            // the sequence and not its member.
            if (isSequence)
                tween = Sequence().Append(tween);
            listen(tween, *listener, complete).OnCompleted(*listener, Say('c')).OnEnded(*listener, Say('e'));
            Run(20);
            EXPECT_EQ(heard, "ce");
            EXPECT_LE(listener->Count, 2);
            EXPECT_EQ(object.LocalPosition().x, 2);
        }
}

TEST_F(TweenTest, EndsWithItsTargetAndItsCallbacksWithTheirOwner)
{
    auto target = std::make_unique<Listener>();
    const Tween orphan =
        TweenValue(*target, &Listener::Level, 1, 1).OnCompleted(*listener, Say('x')).OnEnded(*listener, Say('x'));
    auto owner = std::make_unique<Listener>();
    MoveLocalX(object, 1, 0.1f).OnCompleted(*owner, Say('x')).OnCompleted(*listener, Say('c'));
    Run(1);
    target.reset();
    owner.reset();
    Run(1);
    EXPECT_FALSE(orphan);
    Run(10);
    // The tween that lost its target ended without calling anyone, so there is no 'x' from it. The
    // other one lost only the callback whose owner is gone and ran to its end.
    EXPECT_EQ(heard, "c");
    EXPECT_EQ(object.LocalPosition().x, 1);
}

TEST_F(TweenTest, AnErrorInASetterEndsItsTweenAlone)
{
    TweenFromTo(*listener, 0, 1, 1, [](float) { throw std::runtime_error("Broken"); });
    MoveLocalX(object, 1, 0.1f);
    Run(6);
    // After the error the tween isn't stepped again, so there is one entry and not six, and it is
    // gone long before its second is over.
    EXPECT_EQ(Log::Take().size(), 1u);
    EXPECT_EQ(Tweens::Count(), 0);
    EXPECT_EQ(object.LocalPosition().x, 1);
}

TEST_F(TweenTest, PausesAndRunsInRealTime)
{
    Tween tween = MoveLocalX(object, 1, 0.1f).Pause();
    EXPECT_FALSE(tween.IsPlaying());
    Run(10);
    EXPECT_TRUE(tween);
    EXPECT_EQ(object.LocalPosition().x, 0);
    EXPECT_EQ(FramesOf(tween.Play()), 6);

    Tween call = CallAfter(0.1f, *listener, Say('c')).InRealTime();
    // The first number is the game's time, which stands still here, and the second is real time:
    // two steps of 0.05 s make the 0.1 s.
    Tweens::Step(0, 0.05f);
    EXPECT_TRUE(call);
    Tweens::Step(0, 0.05f);
    EXPECT_EQ(heard, "c");
}

TEST_F(TweenTest, APausedOneEndsWithItsTarget)
{
    MoveLocalX(object, 1, 1).Pause();
    Sequence().Append(MoveLocalY(object, 1, 1)).Pause();
    Run(1);
    // The sequence counts as one, and its member isn't counted on its own.
    EXPECT_EQ(Tweens::Count(), 2);
    DestroyNow(object);
    Run(1);
    EXPECT_EQ(Tweens::Count(), 0);
}

TEST_F(TweenTest, AreKilledByTheirTarget)
{
    SceneObject& child = SceneObject::Create("Child", object);
    MoveLocalX(object, 1, 1);
    MoveLocalX(child, 1, 1);
    const Tween only = Sequence().Append(ScaleTo(object, 1, 1)).OnEnded(*listener, Say('e'));
    const Tween mixed = Sequence().Append(ScaleTo(object, 9, 0.1f)).Append(MoveLocalY(child, 1, 0.1f));
    // Spares the child, which KillAll below reaches too. The first sequence has nothing left to
    // move and ends at once. The mixed one keeps the time of its killed scaling, so it still takes
    // 6 + 6 frames.
    Tweens::Kill(object);
    EXPECT_EQ(heard, "e");
    EXPECT_FALSE(only);
    EXPECT_EQ(FramesOf(mixed), 12);
    EXPECT_EQ(object.LocalScale(), Vector3(1));
    EXPECT_EQ(child.LocalPosition().y, 1);
    EXPECT_EQ(Tweens::Count(), 1);
    Tweens::KillAll(object);
    EXPECT_EQ(Tweens::Count(), 0);
}

} // namespace

} // namespace Engine
