/*
 * Checks sequences, which are tweens built of other tweens, intervals and callbacks: when each
 * member has its time, what loops, eases, speeds and nesting do to it, and what remains when the
 * whole or a part is killed, completed or loses its target. Append puts a member after the latest
 * end so far, and Join starts it together with the last appended one. Tests step 60 frames a
 * second, then compare the object's pose and the letters that callbacks have added to one shared
 * string.
 */
#include "engine/platform/Log.h"
#include "engine/platform/Random.h"
#include "tests/engine/tweens/TweenWorld.h"

#include <functional>
#include <utility>
#include <vector>

namespace Engine
{

namespace
{

using TweenSequenceTest = TweenWorld;

TEST_F(TweenSequenceTest, PutsItsMembersInTime)
{
    // The joined move waits 0.1 s and lasts 0.3 s, so the interval runs from 0.4 to 0.5 s. That
    // puts 'a' in frame 30 and the end of the last move in frame 36, while 'i' comes at 0.05 s in
    // frame 3. The empty tween adds nothing.
    const Tween sequence = Sequence()
                               .Append(MoveLocalX(object, 1, 0.1f))
                               .Join(MoveLocalY(object, 1, 0.3f).Delay(0.1f))
                               .JoinCallback(*listener, Say('j'))
                               .AppendInterval(0.1f)
                               .AppendCallback(*listener, Say('a'))
                               .InsertCallback(0.05f, *listener, Say('i'))
                               .Append({})
                               .Append(MoveLocalZ(object, 1, 0.1f));
    const struct
    {
        int Frame;
        const char* Heard;
    } moments[] = {{1, "j"}, {2, "j"}, {3, "ji"}, {29, "ji"}, {30, "jia"}, {35, "jia"}};
    int frame = 0;
    for (const auto& moment : moments) {
        // Runs just the frames between the last moment and this one, such as 29 - 3 = 26.
        Run(moment.Frame - std::exchange(frame, moment.Frame));
        EXPECT_EQ(heard, moment.Heard) << "in frame " << frame;
    }
    EXPECT_TRUE(sequence);
    Run(1);
    EXPECT_FALSE(sequence);
    EXPECT_EQ(object.LocalPosition(), Vector3(1));
}

// A member reads its start when the one before it has ended, and calls may put the object elsewhere in between.
TEST_F(TweenSequenceTest, MembersGoOnFromWhereTheObjectIs)
{
    SceneObject& parent = SceneObject::Create("Parent");
    parent.SetPosition({10, 0, 0});
    Sequence()
        .Append(MoveLocalX(object, 4, 0.1f))
        .AppendCallback(*listener, [&] { object.PutUnder(parent); })
        .Append(MoveLocalX(object, 0, 0.2f).Ease(Ease::Linear))
        .Append(MoveLocalBy(object, {0, 3, 0}, 0.1f));
    Run(12);
    // Going under the parent at x 10 keeps the world position, so local x turns from 4 to -6. Six
    // of the 12 frames from there to 0 have passed: -3.
    EXPECT_NEAR(object.LocalPosition().x, -3, 1e-4f);
    Run(12);
    ExpectNear(object.LocalPosition(), {0, 3, 0});
}

TEST_F(TweenSequenceTest, LoopsRestartSwingAndAddUp)
{
    // Right by 3 in 0.1 s, then up by 1 in 0.1 s: seen after a quarter and three quarters of each loop.
    const struct
    {
        Loop Kind;
        Vector2 Seen[6];
    } cases[] = {{Loop::Restart, {{1.5f, 0}, {3, 0.5f}, {1.5f, 0}, {3, 0.5f}, {1.5f, 0}, {3, 0.5f}}},
                 {Loop::BackAndForth, {{1.5f, 0}, {3, 0.5f}, {3, 0.5f}, {1.5f, 0}, {1.5f, 0}, {3, 0.5f}}},
                 {Loop::AddUp, {{1.5f, 0}, {3, 0.5f}, {4.5f, 1}, {6, 1.5f}, {7.5f, 2}, {9, 2.5f}}}};
    for (const auto& [kind, seen] : cases) {
        object.SetLocalPosition(Vector3(0));
        heard.clear();
        const Tween sequence =
            Sequence()
                .Append(MoveLocalX(object, 3, 0.1f).Ease(Ease::Linear).OnCompleted(*listener, Say('x')))
                .Append(MoveLocalY(object, 1, 0.1f).Ease(Ease::Linear))
                .AppendCallback(*listener, Say('.'))
                .Loops(3, kind);
        Run(3);
        for (const Vector2& place : seen) {
            ExpectNear(object.LocalPosition(), {place, 0});
            // A loop is 12 frames, so the object is looked at in frames 3, 9, 15 and so on. The
            // last run goes past the end in frame 36.
            Run(6);
        }
        EXPECT_FALSE(sequence);
        // The second of the swinging loops runs backwards, so the '.' at its far end comes before
        // the 'x'.
        EXPECT_EQ(heard, kind == Loop::BackAndForth ? "x..xx." : "x.x.x.");
    }
}

TEST_F(TweenSequenceTest, ALoopTakesItsExactTime)
{
    object.SetLocalScale(0);
    // A hand that waits, appears, swipes over 2 units at 4 a second, and vanishes as it arrives.
    const Tween hand = Sequence()
                           .AppendInterval(1)
                           .AppendCallback(*listener, [&] { ++listener->Count; })
                           .Append(ScaleTo(object, 1, 0.3f).Ease(Ease::OutBack))
                           .Append(MoveTo(object, {2, 0, 0}, AtSpeed(4)).Ease(Ease::OutCubic))
                           .Join(ScaleTo(object, 0, 0.3f).Ease(Ease::InBack).Delay(0.45f))
                           .AppendInterval(0.6f)
                           .Loops(Endless);
    Run(60);
    EXPECT_EQ(listener->Count, 1);
    // A loop lasts 1 + 0.3 + 0.75 + 0.6 = 2.65 s or 159 frames, as the joined scaling ends later
    // than the move of 0.5 s. Calls come in frame 60 and every 159 frames after it, so an error of
    // a single frame in twenty loops would show.
    Run(159 * 20 - 1);
    EXPECT_EQ(listener->Count, 20);
    Run(1);
    EXPECT_EQ(listener->Count, 21);
    hand.Kill();
}

TEST_F(TweenSequenceTest, ItsSpeedChangesOnTheWay)
{
    const auto banner = [&] {
        return Sequence()
            .Join(Sequence().Append(MoveLocalX(object, 1, 1.5f)).Append(MoveLocalX(object, 0, 0.53f)))
            .Join(ScaleTo(object, 2, 0.6f));
    };
    // 1.5 + 0.53 = 2.03 s are 121.8 frames, and a frame that is needed in part counts as a whole
    // one.
    EXPECT_EQ(FramesOf(banner()), 122);
    const Tween sequence = banner();
    Run(60);
    sequence.TimeScale(3);
    // 2.03 s, the last 1.03 s of them three times as fast.
    EXPECT_EQ(60 + FramesOf(sequence), 81);

    // A part that becomes faster lets the next one begin earlier.
    const Tween part = MoveLocalX(object, 1, 1);
    const Tween whole = Sequence().Append(part).Append(MoveLocalX(object, 0, 0.5f));
    Run(30);
    part.TimeScale(2);
    // 30 of the part's 60 frames are left and pass in 15. The next member keeps its full 30.
    EXPECT_EQ(FramesOf(whole), 15 + 30);
}

TEST_F(TweenSequenceTest, ASpeedGivesItsMemberItsTimeWhenItBegins)
{
    const Tween sequence = Sequence()
                               .Append(MoveLocalX(object, 1, 0.1f))
                               .Append(MoveLocalX(object, 2, AtSpeed(10)))
                               .AppendCallback(*listener, Say('.'))
                               .Append(MoveLocalX(object, 2, AtSpeed(10))) // is there already
                               .Append(MoveLocalX(object, 0, AtSpeed(4)))
                               .Loops(2);
    // From 1 to 2 at 10 a second takes 0.1 s, a way of no length takes no time, and from 2 to 0 at
    // 4 a second takes 0.5 s. The second loop starts over from 0 and so finds the same ways.
    EXPECT_EQ(FramesOf(sequence), 2 * (6 + 6 + 30));
    EXPECT_EQ(heard, "..");
}

TEST_F(TweenSequenceTest, AnEaseWarpsTheWholeTime)
{
    Sequence()
        .Append(MoveLocalX(object, 1, 0.5f).Ease(Ease::Linear))
        .Append(MoveLocalY(object, 1, 0.5f).Ease(Ease::Linear))
        .Ease(Ease::InQuad);
    Run(30);
    // Half of the time squared is a quarter, so the sequence stands at 0.25 s: in the middle of
    // the first move, with the second not begun.
    ExpectNear(object.LocalPosition(), {0.5f, 0, 0});
    Run(30);
    ExpectNear(object.LocalPosition(), {1, 1, 0});
}

TEST_F(TweenSequenceTest, NestsWithLoopsOfItsOwn)
{
    const Tween inner = Sequence()
                            .Append(MoveLocalX(object, 1, 0.1f).OnEnded(*listener, Say('m')))
                            .Loops(2, Loop::BackAndForth)
                            .OnCompleted(*listener, Say('c'))
                            .OnEnded(*listener, Say('e'));
    const Tween outer = Sequence()
                            .AppendInterval(0.1f)
                            .Append(inner)
                            .AppendCallback(*listener, Say('.'))
                            .Loops(2)
                            .OnEnded(*listener, Say('E'));
    EXPECT_EQ(FramesOf(outer), 36);
    // An outer loop is 6 + 2 * 6 = 18 frames. The inner sequence completes in each of them, but it
    // and its member end just once, when the outer one is over, the innermost first.
    EXPECT_EQ(heard, "c.c.meE");
    EXPECT_EQ(object.LocalPosition().x, 0);
}

// Everything in it runs backwards, delays, nested loops and eases included.
TEST_F(TweenSequenceTest, BackwardsItIsSeenAsInAMirror)
{
    Sequence()
        .Append(MoveLocalX(object, 1, 0.2f))
        .Join(MoveLocalY(object, 1, 0.1f).Delay(0.15f).Loops(3, Loop::AddUp))
        .Append(Sequence()
                    .Append(MoveLocalX(object, 3, 0.1f))
                    .Append(MoveLocalZ(object, 1, 0.05f).Delay(0.05f))
                    .Loops(3, Loop::BackAndForth))
        .Append(Sequence().Append(MoveLocalY(object, 9, 0.1f)).Append(ScaleTo(object, 2, 0.1f)).Loops(2))
        .Ease(Ease::InQuad)
        .Loops(2, Loop::BackAndForth);
    std::vector<std::pair<Vector3, Vector3>> seen;
    for (int i = 0; i < 2 * 87; ++i) {
        // Taken before the step, so entry i is the pose after i frames.
        seen.emplace_back(object.LocalPosition(), object.LocalScale());
        Run(1);
    }
    EXPECT_EQ(Tweens::Count(), 0);
    ExpectNear(seen[87].first, {3, 9, 1});
    // A loop is 0.45 + 0.6 + 0.4 = 1.45 s or 87 frames, so frame 87 is the turn and entry i
    // mirrors entry 174 - i. It begins at 1 because there is no entry 174.
    for (std::size_t i = 1; i < 87; ++i) {
        SCOPED_TRACE(i);
        ExpectNear(seen[i].first, seen[2 * 87 - i].first);
        ExpectNear(seen[i].second, seen[2 * 87 - i].second);
    }
}

TEST_F(TweenSequenceTest, WaitsOnceOrInEveryLoopOfItsParent)
{
    const auto make = [&] { return Sequence().Append(MoveLocalX(object, 1, 0.1f)).Loops(2).Delay(0.1f); };
    // The delay counts once and not in each loop: 6 + 2 * 6 = 18. Inside a parent it comes again
    // in each of the parent's loops.
    EXPECT_EQ(FramesOf(make()), 18);
    EXPECT_EQ(FramesOf(Sequence().Append(make()).Loops(2)), 36);
}

TEST_F(TweenSequenceTest, EmptyOnesTakeNoTime)
{
    EXPECT_EQ(FramesOf(Sequence().OnCompleted(*listener, Say('c'))), 1);
    EXPECT_EQ(FramesOf(Sequence().Append(Sequence()).Append(MoveLocalX(object, 1, 0.1f)).Append(Sequence())), 6);
    EXPECT_EQ(heard, "c");
    // One without any length doesn't hang.
    const Tween endless = Sequence().AppendCallback(*listener, Say('.')).Loops(Endless);
    // Endless loops of no length run once a step, while a limited number of them, as below, all
    // run in a single step.
    Run(3);
    EXPECT_EQ(heard, "c...");
    endless.Kill();
    EXPECT_EQ(FramesOf(Sequence().AppendCallback(*listener, Say('x')).Loops(3)), 1);
    EXPECT_EQ(heard, "c...xxx");
}

TEST_F(TweenSequenceTest, KilledTellsItsMembersAtOnce)
{
    const Tween member = MoveLocalX(object, 1, 0.1f).OnEnded(*listener, Say('m')).OnCompleted(*listener, Say('c'));
    const Tween sequence = Sequence().Append(member).AppendInterval(1).OnEnded(*listener, Say('s'));
    // The member completes in frame 6, but its end is told only when the sequence is over, just
    // before the sequence's own.
    Run(8);
    EXPECT_FALSE(member.IsPlaying());
    EXPECT_TRUE(sequence.IsPlaying());
    EXPECT_EQ(heard, "c");
    sequence.Kill();
    EXPECT_EQ(heard, "cms");

    // A killed member rests, and the others keep their time.
    heard.clear();
    const Tween first = MoveLocalX(object, 5, 0.1f).OnEnded(*listener, Say('m'));
    const Tween rest = Sequence().Append(first).Append(MoveLocalY(object, 1, 0.1f));
    Run(1);
    first.Kill();
    EXPECT_EQ(heard, "m");
    const float x = object.LocalPosition().x;
    // The killed member had 5 frames left and the next one takes 6. Meanwhile x stays where the
    // kill left it.
    EXPECT_EQ(FramesOf(rest), 11);
    EXPECT_EQ(object.LocalPosition(), Vector3(x, 1, 0));
    EXPECT_EQ(heard, "m");
}

TEST_F(TweenSequenceTest, CompletedBringsEverythingToItsEnd)
{
    const auto make = [&] {
        return Sequence()
            .Append(MoveLocalX(object, 1, 0.5f))
            .AppendCallback(*listener, Say('.'))
            .Append(MoveLocalX(object, 2, AtSpeed(2)))
            .Join(ScaleTo(object, 3, 0.1f).Loops(2, Loop::BackAndForth))
            .OnEnded(*listener, Say('e'));
    };
    const Tween tween = make();
    Run(5);
    tween.Complete();
    // The callback that was still to come is called on the way, and the scaling, which swings
    // back, ends at 1 again.
    EXPECT_EQ(heard, ".e");
    EXPECT_EQ(object.LocalPosition().x, 2);
    EXPECT_EQ(object.LocalScale(), Vector3(1));
    EXPECT_FALSE(tween);

    object.SetLocalPosition(Vector3(0));
    // An endless sequence is completed to the end of one loop, so its callback comes just once
    // more.
    make().Loops(Endless).Complete();
    EXPECT_EQ(heard, ".e.e");
    EXPECT_EQ(object.LocalPosition().x, 2);
}

TEST_F(TweenSequenceTest, EndsWithTheLastThingThatItMoves)
{
    SceneObject& other = SceneObject::Create("Other");
    const Tween sequence = Sequence()
                               .Append(MoveLocalX(other, 1, 0.1f))
                               .Append(MoveLocalX(object, 1, 0.1f))
                               .AppendInterval(5)
                               .AppendCallback(*listener, Say('x'))
                               .Loops(Endless)
                               .OnEnded(*listener, Say('x'));
    Run(1);
    DestroyNow(other);
    Run(10);
    // The member without its target has kept its time.
    EXPECT_NEAR(object.LocalPosition().x, Eased(Ease::OutQuad, 5 / 6.0f), 1e-4f);
    // This object is the last that the sequence moves. The interval and the callback alone don't
    // keep it alive, endless or not.
    Tweens::KillAll(object);
    EXPECT_FALSE(sequence);

    auto caller = std::make_unique<Listener>();
    const Tween calls = Sequence().AppendInterval(0.1f).AppendCallback(*caller, Say('y')).Loops(Endless);
    Run(6);
    // A sequence that moves nothing lives only as long as the owner of its callbacks.
    caller.reset();
    Run(1);
    EXPECT_FALSE(calls);
}

TEST_F(TweenSequenceTest, TakesOnlyWhatHasNotBegun)
{
    const Tween running = MoveLocalX(object, 1, 0.1f);
    Run(1);
    const TweenSequence sequence = Sequence();
    // Both are refused with a log entry each: one has already run for a frame, the other is the
    // sequence itself. The refused tween goes on alone for its remaining 5 frames.
    sequence.Append(running).Append(sequence);
    EXPECT_EQ(Log::Take().size(), 2u);
    EXPECT_EQ(FramesOf(running), 5);
}

// Every callback does something at random to tweens that run, its own among them.
TEST_F(TweenSequenceTest, AnythingMayHappenInCallbacks)
{
    std::vector<Tween> tweens(20);
    std::vector<Ref<SceneObject>> objects(5);
    // Declared ahead because disturb and make call each other. Disturb holds it by reference and
    // first runs after it has been set.
    std::function<Tween(int)> make;
    const auto disturb = [&] {
        ++listener->Count;
        Tween& tween = tweens[static_cast<std::size_t>(Random::Whole(0, 20))];
        // Other numbers than 0 to 5 change nothing, so that tweens also get to run on undisturbed.
        // The casts to void give all returns the same type, which a lambda without a declared
        // return type needs.
        switch (Random::Whole(0, 12)) {
        case 0:
            return tween.Kill();
        case 1:
            return tween.Complete();
        case 2:
            return static_cast<void>(tween.TimeScale(Random::Real(0.1f, 4)));
        case 3:
            return Tweens::KillAll(object);
        case 4:
            return DestroyNow(objects[static_cast<std::size_t>(Random::Whole(0, 5))]);
        case 5:
            return static_cast<void>(tween = make(0));
        default:
            return;
        }
    };
    make = [&](int depth) {
        Ref<SceneObject>& target = objects[static_cast<std::size_t>(Random::Whole(0, 5))];
        if (!target)
            target = SceneObject::Create("Child", object);
        const TweenSequence sequence = Sequence();
        for (int i = Random::Whole(0, 4); i > 0; --i) {
            const float time = Random::Real(0, 0.2f);
            // Sequences nest three levels deep at most: at depth 2 an empty tween takes the place
            // of another one.
            const Tween members[] = {MoveLocalX(target, time, time), PunchScale(target, Vector3(time), time),
                                     MoveLocalY(target, time, AtSpeed(1)), depth < 2 ? make(depth + 1) : Tween()};
            for (const Tween& member : members)
                (Random::Whole(0, 2) ? sequence.Append(member) : sequence.Join(member))
                    .AppendCallback(*listener, disturb);
        }
        return sequence.Loops(Random::Whole(1, 4), static_cast<Loop>(Random::Whole(0, 3)))
            .OnStarted(*listener, disturb)
            .OnUpdated(*listener, disturb)
            .OnCompleted(*listener, disturb)
            .OnEnded(*listener, disturb);
    };
    for (int frame = 0; frame < 1000; ++frame) {
        Tween& tween = tweens[static_cast<std::size_t>(frame % 20)];
        if (!tween)
            tween = make(0);
        Run(1);
    }
    EXPECT_GT(listener->Count, 1000);
    // Without the owner of the callbacks nothing makes new tweens any more, so those that are left
    // have to run out.
    listener.reset();
    for (int i = 0; i < 100; ++i)
        Tweens::Step(100);
    EXPECT_EQ(Tweens::Count(), 0);
}

TEST_F(TweenSequenceTest, PushedBackStartsLater)
{
    const TweenSequence sequence = Sequence();
    sequence.Append(MoveLocalX(object, 1, 0.1f)).InsertCallback(0.05f, *listener, Say('i')).PushBack(0.2f);
    Run(14);
    // The callback moves from 0.05 to 0.25 s, which is frame 15, and the end from 0.1 to 0.3 s,
    // which is frame 18.
    EXPECT_EQ(heard, "");
    Run(1);
    EXPECT_EQ(heard, "i");
    EXPECT_EQ(FramesOf(sequence), 3);
}

} // namespace

} // namespace Engine
