/*
 * Checks routines, which are coroutines tied to a host component, and how they differ from plain
 * tasks. A coroutine runs inside its call up to the first wait, then Frame::Run carries it on.
 * Stopping, deactivating the object or ending the host finishes a routine, while forgotten tasks
 * go on through the first two. Counters in the test components show how far each one came and
 * whether its locals were destroyed.
 */
#include "engine/tasks/Routine.h"

#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/tasks/All.h"
#include "engine/tasks/Waits.h"

#include <functional>
#include <gmock/gmock.h>

namespace Engine
{

namespace
{

// Counts frames down, like a clock on a wall.
class Countdown : public Component
{
public:
    Task<> Run(int frames)
    {
        for (Left = frames; Left > 0; --Left)
            co_await NextFrame();
        // Stopping itself does not cut the code off here. It still reaches the next wait and does
        // not come back from it, so Left keeps its 0 and does not become -1.
        Ticking.Stop();
        IsDone = true;
        co_await NextFrame();
        Left = -1;
    }

    int Left = 0;
    bool IsDone = false;
    Routine Ticking;
};

struct RoutineTest : testing::Test
{
    // Unloading the scenes destroys the components and ends their tasks. A count above 0
    // afterwards would mean that a coroutine was left behind.
    ~RoutineTest() override
    {
        Scene::UnloadAll();
        EXPECT_EQ(Tasks::Count(), 0);
    }

    static void RunFrames(int count)
    {
        for (int i = 0; i < count; ++i)
            Frame::Run();
    }

    Countdown& countdown = SceneObject::Create("Clock").Add<Countdown>();
};

TEST_F(RoutineTest, OneThatStopsItselfRunsOnToItsNextWait)
{
    countdown.Ticking = StartRoutine(countdown, countdown.Run(2));
    // Two frames count down to 0, and two more would set Left to -1 if the routine were still
    // alive.
    RunFrames(4);
    EXPECT_TRUE(countdown.IsDone);
    EXPECT_EQ(countdown.Left, 0);
    EXPECT_TRUE(countdown.Ticking.IsFinished());
}

TEST_F(RoutineTest, EndsForGoodWhenItsObjectIsDeactivatedWhileTasksGoOn)
{
    Countdown& other = SceneObject::Create("Child", countdown.Object()).Add<Countdown>();
    const Routine routine = StartRoutine(countdown, countdown.Run(5));
    other.Run(5).Forget();
    // Disabling the component alone does not end the routine, which still counts from 5 to 4.
    countdown.SetEnabled(false);
    RunFrames(1);
    EXPECT_EQ(countdown.Left, 4);

    countdown.Object().SetActive(false);
    EXPECT_TRUE(routine.IsFinished());
    // Started on an inactive object, it sets Left to 9 inside the call and gets no further, even
    // once the object is active again.
    StartRoutine(countdown, countdown.Run(9));
    countdown.Object().SetActive(true);
    RunFrames(2);
    EXPECT_EQ(countdown.Left, 9);
    // The plain task has counted all three frames: 5 - 3 = 2.
    EXPECT_EQ(other.Left, 2);
}

TEST_F(RoutineTest, AllOfAHostStopAtOnce)
{
    Countdown& host = SceneObject::Create("Host").Add<Countdown>();
    Countdown& other = SceneObject::Create("Other").Add<Countdown>();
    // The coroutine is a method of one component but the routine belongs to another, and it is the
    // host that decides when it stops.
    const Routine hosted = StartRoutine(host, countdown.Run(9));
    StartRoutine(other, other.Run(9));
    // A plain task of the host is no routine, so StopRoutines leaves it running.
    host.Run(9).Forget();
    StopRoutines(host);
    EXPECT_TRUE(hosted.IsFinished());
    RunFrames(1);
    EXPECT_EQ(countdown.Left, 9);
    EXPECT_EQ(other.Left, 8);
    EXPECT_EQ(host.Left, 8);
}

// Goes through waits of all kinds, one a frame.
class Traveller : public Component
{
public:
    // Counts the coroutines that are alive through their locals, so a count of 0 proves that their
    // frames were destroyed.
    struct Luggage
    {
        explicit Luggage(int& count) : Count(count) { ++Count; }
        ~Luggage() { --Count; }
        int& Count;
    };

    Task<> Travel()
    {
        const Luggage luggage(Carried);
        co_await NextFrame();
        co_await FrameEnd();
        co_await Delay(Seconds(0));
        co_await Until([this] { return Step(); });
        co_await Rest();
        co_await All(Rest(), Rest(), NextFrame());
        IsThere = true;
    }

    Task<> Rest()
    {
        const Luggage luggage(Carried);
        co_await NextFrame();
        Step();
    }

    // Calls WhenTired once, after as many calls as Steps says: with 2 it is the third call. The
    // starting value of -1 is already past that point.
    bool Step()
    {
        if (Steps-- == 0)
            WhenTired();
        return true;
    }

    std::function<void()> WhenTired = [] {};
    int Steps = -1;
    int Carried = 0;
    bool IsThere = false;
};

TEST_F(RoutineTest, MayBeStoppedInEveryPlace)
{
    Traveller& traveller = SceneObject::Create("Traveller").Add<Traveller>();
    Routine travel;
    const auto start = [&] { travel = StartRoutine(traveller, traveller.Travel()); };
    int frames = 0;
    // Each round starts afresh and is cut off one frame later than the one before, so every wait
    // is hit in turn. The limit of 20 ends the loop should the journey never be completed.
    for (; !traveller.IsThere && frames < 20; ++frames) {
        start();
        RunFrames(frames);
        // Ends what belongs to the component without destroying it, so it can travel again.
        Tasks::OwnerEnded(traveller.Id());
        EXPECT_EQ(traveller.Carried, 0) << frames;
    }
    EXPECT_TRUE(traveller.IsThere);

    // From inside its own condition, and from inside the tasks that it awaits.
    traveller.IsThere = false;
    traveller.WhenTired = [&] { travel.Stop(); };
    // Step is called four times on the way: by the condition, by the single Rest and by the two
    // inside All. Each round stops the routine from another of them.
    for (int steps = 0; steps < 4; ++steps) {
        traveller.Steps = steps;
        start();
        // By now frames is large enough for a whole journey, so IsThere stays false because of the
        // stop and not for lack of time.
        RunFrames(frames);
        EXPECT_EQ(traveller.Carried, 0) << steps;
        EXPECT_FALSE(traveller.IsThere) << steps;
    }
}

} // namespace

} // namespace Engine
