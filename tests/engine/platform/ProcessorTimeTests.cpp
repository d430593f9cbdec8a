/*
 * Checks that processor time spent in nested driver scopes is subtracted once from the program's
 * own time.
 */
#include "engine/platform/ProcessorTime.h"

#include <gtest/gtest.h>

namespace Engine::ProcessorTime
{

namespace
{

void Work(double milliseconds)
{
    const double end = OwnMilliseconds() + milliseconds;
    while (OwnMilliseconds() < end) {
    }
}

TEST(ProcessorTime, TheDriversTimeIsLeftOutOnce)
{
    const double start = OwnMilliseconds();
    Work(10);
    {
        const InDriver outer;
        Work(30);
        const InDriver inner;
        Work(30);
    }
    const double taken = OwnMilliseconds() - start;
    // Own work is 10 and the outer scope holds 30 + 30. Subtracting the inner 30 twice would give
    // 70 - 90 = -20.
    EXPECT_GE(taken, 10);
    EXPECT_LT(taken, 40);
}

} // namespace

} // namespace Engine::ProcessorTime
