/*
 * Runs a countdown on simulated frames and a calendar that can be set, and checks in which order
 * it tells of seconds left and of its end. The handlers that the fixture adds write to one Story,
 * which tests clear when only later events matter.
 */
#include "core/Timer.h"

#include "base/MainThreadHelper/MainThreadHelper.h"
#include "engine/platform/Calendar.h"
#include "tests/base/SmallBase.h"

namespace Tarmora
{

namespace
{

using namespace std::chrono_literals;

struct TimerTest : Ambrell::SmallBase
{
    TimerTest()
    {
        Timer.Tick.Add(*this, [this](Timer::TimeSpan left) {
            // Rounded, so that a tick a fraction of a second off still gives a whole number.
            Story.push_back("tick " + std::to_string(std::chrono::round<std::chrono::seconds>(left).count()));
        });
        Timer.Stop.Add(*this, [this] { Story.push_back("stop"); });
        Timer.StopOnce.Add(*this, [this] { Story.push_back("once"); });
    }

    Tarmora::Timer Timer;
};

} // namespace

TEST_F(TimerTest, TellsWhatIsLeftEverySecond)
{
    Timer.StartTimer(3s);
    EXPECT_TRUE(Timer.IsStarted());
    EXPECT_EQ(Timer.TimeLeft(), 3s);
    RunFrames(300);
    EXPECT_THAT(Story, testing::ElementsAre("tick 2", "tick 1", "once", "stop", "tick 0"));
    EXPECT_TRUE(Timer.IsElapsed());

    Timer.StartTimer(1h);
    // The second start is refused with an error and the first hour goes on.
    Timer.StartTimer(1s);
    EXPECT_THAT(Errors(), testing::ElementsAre("Таймер был уже запущен."));
    EXPECT_EQ(Timer.TimeLeft(), 1h);
    Story.clear();
    Timer.StopTimer();
    RunFrames(120);
    EXPECT_THAT(Story, testing::ElementsAre("stop"));
}

TEST_F(TimerTest, TimeAwayFromTheGameCounts)
{
    Timer.StartTimer(1h);
    Engine::Calendar::SetUtc(Engine::Calendar::Utc() + 20min);
    Ambrell::MainThreadHelper::ApplicationFocusChanged(true);
    EXPECT_EQ(Timer.TimeLeft(), 40min);
    // These 50 minutes are more than the 40 left, so the timer ends without ticks for the time in
    // between.
    Engine::Calendar::SetUtc(Engine::Calendar::Utc() + 50min);
    Ambrell::MainThreadHelper::ApplicationFocusChanged(true);
    RunFrames(120);
    EXPECT_THAT(Story, testing::ElementsAre("once", "stop"));
}

TEST_F(TimerTest, CanBeginAgainWhenItEnds)
{
    Timer.StopOnce.Add(*this, [this] { Timer.StartTimer(2s); });
    Timer.StartTimer(1s);
    RunFrames(61);
    Story.clear();
    RunFrames(180);
    // There is no "once": the StopOnce handlers were used up by the first end.
    EXPECT_THAT(Story, testing::ElementsAre("tick 1", "stop", "tick 0"));
}

} // namespace Tarmora
