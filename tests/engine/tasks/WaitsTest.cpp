/*
 * Checks in which frame, and in what order within it, coroutines and later calls go on after a
 * wait. Coroutines are started with Forget, frames are stepped by hand, and what happens is
 * written with its frame number into one shared diary. Reading empties that diary, so a check sees
 * just what came since the one before. A frame is a sixtieth of a second here, so 0.5 s end in
 * frame 30.
 */
#include "engine/tasks/Waits.h"

#include "engine/Frame.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/tasks/After.h"
#include "engine/tasks/Flag.h"
#include "engine/tasks/Promise.h"
#include "engine/tasks/Task.h"

#include <functional>
#include <gmock/gmock.h>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

namespace Engine
{

namespace
{

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;

std::vector<std::string> diary;

std::vector<std::string> Read() { return std::exchange(diary, {}); }

void Write(std::string what) { diary.push_back(what + " " + std::to_string(Clock::Frame())); }

template<class Awaited>
Task<> WriteAfter(Awaited awaited, std::string what)
{
    co_await awaited;
    Write(what);
}

// Steps frames one by one, with something to do at the usual place in them.
struct WaitsTest : testing::Test
{
    WaitsTest() { Platform::Reset(); }
    // Coroutines that still wait are dropped here, and what is left in the diary and the log goes
    // too, so that the next test starts with nothing.
    ~WaitsTest() override
    {
        Tasks::Reset();
        diary.clear();
        Log::Take();
    }

    static void RunFrames(int count)
    {
        for (int i = 0; i < count; ++i)
            Frame::Run();
    }

    Lifetime owner;
};

TEST_F(WaitsTest, EachEndsInItsFrameAndWhatBeganFirstGoesOnFirst)
{
    WriteAfter(Delay(0.5s), "half a second").Forget();
    WriteAfter(Delay(0s), "no time").Forget();
    WriteAfter(Frames(30), "30 frames").Forget();
    WriteAfter(Until([] { return Clock::Frame() >= 30; }), "condition").Forget();
    WriteAfter(FrameEnd(), "frame end").Forget();
    WriteAfter(NextFrame(), "next frame").Forget();
    WriteAfter(Delay(5ms, TimeKind::Real), "5 ms").Forget();
    EXPECT_THAT(Read(), IsEmpty());
    RunFrames(29);
    // Waits of one point go on in the order they began. The frame end is a later point, so it
    // comes last although its wait began before the one for the next frame.
    EXPECT_THAT(Read(), ElementsAre("no time 1", "next frame 1", "5 ms 1", "frame end 1"));
    RunFrames(1);
    EXPECT_THAT(Read(), ElementsAre("half a second 30", "30 frames 30", "condition 30"));
}

Task<> Loop()
{
    for (int i = 0; i < 3; ++i) {
        co_await Delay(5ms);
        Write("round");
        // This wait begins before the loop's next one, so it is written first in the next frame.
        // The third is due in frame 4, which the test doesn't run.
        WriteAfter(Delay(0s), "begun there").Forget();
    }
}

TEST_F(WaitsTest, WhatBeginsAtAPointHasItsFirstTurnInTheNextFrame)
{
    Loop().Forget();
    RunFrames(3);
    EXPECT_THAT(Read(), ElementsAre("round 1", "begun there 2", "round 2", "begun there 3", "round 3"));
}

Task<> Try(std::function<bool()> condition)
{
    try {
        co_await Until(condition);
    } catch (const std::exception& error) {
        Write(error.what());
    }
}

TEST_F(WaitsTest, AnErrorInAConditionReachesTheCoroutine)
{
    Try([]() -> bool { throw std::runtime_error("failed"); }).Forget();
    RunFrames(2);
    EXPECT_THAT(Read(), ElementsAre("failed 1"));
}

Task<> Hear(Promise<std::string> answer) { Write(co_await answer); }

TEST_F(WaitsTest, AnAnswerIsHeardAtThePointForWaitsAndTheLatestCounts)
{
    {
        const Promise<std::string> answer;
        const Flag flag;
        Hear(answer).Forget();
        WriteAfter(flag, "raised").Forget();
        RunFrames(1);
        std::thread([answer, flag] {
            // Both answers are given before the next frame, so only the second is heard, also by
            // the wait that began before them. The copies in the thread and in the coroutines
            // share one answer.
            answer.Give("failed");
            answer.Give("complete");
            flag.Raise();
        }).join();
        Hear(answer).Forget();
    }
    EXPECT_THAT(Read(), IsEmpty());
    RunFrames(1);
    EXPECT_THAT(Read(), ElementsAre("complete 2", "raised 2", "complete 2"));
}

TEST_F(WaitsTest, LaterCallsRunInTheirFramesUnlessTheyAreStopped)
{
    After(0s, owner, [] { Write("no time"); });
    After(0.1s, owner, [] { Write("a tenth"); });
    OnNextFrame(owner, [] { Write("next frame"); });
    AfterFrames(-1, owner, [] { Write("frame end"); });
    AfterFrames(2, owner, [] { Write("two later"); });
    After(0s, owner, [] { throw std::runtime_error("failed"); });
    After(0s, owner, std::function<void()>());
    After(0s, owner, [] { Write("stopped"); }).Stop();
    Routine().Stop();
    EXPECT_THAT(Read(), IsEmpty());
    RunFrames(6);
    EXPECT_THAT(Read(), ElementsAre("no time 1", "next frame 1", "frame end 1", "two later 3", "a tenth 6"));
    // The call that throws makes the one entry. The empty function makes none, and the error
    // doesn't keep the others from running.
    EXPECT_EQ(Log::Take().size(), 1u);
    EXPECT_EQ(Tasks::Count(), 0);
}

struct Plain
{
    Task<> Blink()
    {
        co_await NextFrame();
        Write("never");
    }

    Engine::Lifetime Lifetime;
};

TEST_F(WaitsTest, LaterCallsAndTasksEndWithAPlainOwner)
{
    {
        Plain plain;
        After(0s, plain, [] { Write("never"); });
        plain.Blink().Forget();
        // Blink ends with its owner before it can write, and the coroutine that awaits it goes on
        // all the same.
        WriteAfter(plain.Blink(), "goes on").Forget();
    }
    RunFrames(1);
    EXPECT_THAT(Read(), ElementsAre("goes on 1"));
}

} // namespace

} // namespace Engine
