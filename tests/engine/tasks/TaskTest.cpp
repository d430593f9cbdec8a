#include "engine/tasks/Task.h"

#include "engine/objects/Frame.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/tasks/After.h"
#include "engine/tasks/All.h"
#include "engine/tasks/Answer.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Flag.h"
#include "engine/tasks/Waits.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace
{
using namespace Engine;
using namespace std::chrono_literals;

struct Cook : Tracked
{
    Task<int> Boil(int eggs)
    {
        co_await NextFrame();
        co_return eggs;
    }
    Task<int> Twice() { co_return 2 * co_await Boil(2); }
};

TEST(TaskTest, Smoke)
{
    Cook cook;
    Task<int> task = cook.Twice();
    EXPECT_FALSE(task.IsFinished());
    Clock::StartFrame();
    Tasks::Step(FramePoint::Waits);
    EXPECT_TRUE(task.IsFinished());
    After(0.3s, cook, [] {});
    All(cook.Boil(1), Delay(1s)).Forget();
}
} // namespace
