/*
 * Checks what coroutines that wait for a tween are told, and when. A waiter notes + for a
 * completed tween and - for one that was killed or has lost its target. A frame has two steps in a
 * fixed order: the tweens run, then the tasks have their turn at the point after them, so a
 * tween's own callback is heard before its waiters.
 */
#include "engine/tasks/Task.h"
#include "tests/engine/tweens/TweenWorld.h"

namespace Engine
{

namespace
{

struct Waiter : Tracked
{
    Task<> Await(Tween tween, std::string name)
    {
        const bool hasCompleted = co_await tween;
        Heard += name + (hasCompleted ? "+" : "-");
    }

    Task<> Chain()
    {
        co_await CallAfter(0.05f, *this, &Waiter::Ring);
        Heard += "!";
    }
    void Ring() { Heard += "ring"; }

    std::string Heard;
};

class TweenAwaitTest : public TweenWorld
{
protected:
    // Runs before the waiter member is destroyed, so that no coroutine is left that would still
    // use it.
    ~TweenAwaitTest() override { Tasks::Reset(); }

    static void RunFrame()
    {
        Run(1);
        Tasks::Step(FramePoint::AfterTweens);
    }

    Waiter waiter;
};

TEST_F(TweenAwaitTest, GoesOnAfterTheStepInWhichItIsOver)
{
    const Tween tween = MoveLocalX(object, 1, 0.05f).OnCompleted(waiter, [&] { waiter.Heard += "."; });
    waiter.Await(tween, "a").Forget();
    waiter.Await(tween, "b").Forget();
    RunFrame();
    RunFrame();
    EXPECT_EQ(waiter.Heard, "");
    RunFrame();
    EXPECT_EQ(waiter.Heard, ".a+b+");
    waiter.Await(tween, "c").Forget();
    // What is over already, or was never there, keeps nobody waiting: both are heard without
    // another frame.
    waiter.Await({}, "d").Forget();
    EXPECT_EQ(waiter.Heard, ".a+b+c+d+");
}

TEST_F(TweenAwaitTest, TellsOfKillsAndLostTargets)
{
    Tween tween = MoveLocalX(object, 1, 1);
    waiter.Await(tween, "kill").Forget();
    tween.Kill();
    // Memory of the killed one isn't taken by others before everybody has heard.
    for (int i = 0; i < 300; ++i)
        MoveLocalX(object, 1, 0);
    EXPECT_EQ(waiter.Heard, "");
    RunFrame();
    EXPECT_EQ(waiter.Heard, "kill-");

    SceneObject& other = SceneObject::Create("Other");
    waiter.Await(MoveLocalX(other, 1, 1), "lost").Forget();
    DestroyNow(other);
    RunFrame();
    EXPECT_EQ(waiter.Heard, "kill-lost-");

    // A member is over when its part is.
    const Tween member = MoveLocalX(object, 1, 0);
    const Tween sequence = Sequence().Append(member).AppendInterval(1);
    waiter.Await(member, "member").Forget();
    waiter.Await(sequence, "whole").Forget();
    RunFrame();
    EXPECT_EQ(waiter.Heard, "kill-lost-member+");
    sequence.Complete();
    RunFrame();
    EXPECT_EQ(waiter.Heard, "kill-lost-member+whole+");
}

TEST_F(TweenAwaitTest, ACallbackMayBeACoroutine)
{
    MoveLocalX(object, 1, 0).OnCompleted(waiter, &Waiter::Chain);
    for (int i = 0; i < 3; ++i)
        RunFrame();
    // The move is over in frame 1, and the call begun there has its first turn in frame 2. Its
    // 0.05 s are three frames, so it rings in frame 4.
    EXPECT_EQ(waiter.Heard, "");
    RunFrame();
    EXPECT_EQ(waiter.Heard, "ring!");
}

} // namespace

} // namespace Engine
