/*
 * Checks the clock in its two modes and the reading and writing of dates. After Platform::Reset
 * time is driven by frames alone; one test switches to system time, and the reset in TearDown
 * takes that back for the tests that follow.
 */
#include "engine/platform/Calendar.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Platform.h"

#include <gtest/gtest.h>
#include <thread>

using namespace Engine;
using namespace std::chrono_literals;

class ClockTests : public testing::Test
{
protected:
    void SetUp() override { Platform::Reset(); }
    void TearDown() override { Platform::Reset(); }
};

TEST_F(ClockTests, DrivenTimeMovesOnlyByFrames)
{
    Calendar::SetUtc(*ParseDate("12/31/2026 23:59:59"));
    Calendar::SetLocalOffset(120min);
    std::this_thread::sleep_for(5ms);
    EXPECT_EQ(Clock::RealTime(), 0);

    for (int i = 0; i < 3600; ++i)
        Platform::StartFrame();
    // 3600 frames of 1/60 second make one minute, which carries the date over the new year.
    EXPECT_EQ(Clock::Frame(), 3600);
    EXPECT_DOUBLE_EQ(Clock::Time(), 60);
    EXPECT_DOUBLE_EQ(Clock::RealTime(), 60);
    EXPECT_EQ(DateText(Calendar::Utc()), "01/01/2027 00:00:59");
    EXPECT_EQ(Calendar::Local().time_since_epoch() - Calendar::Utc().time_since_epoch(), 120min);
}

TEST_F(ClockTests, LongFrameCountsAsFourSteps)
{
    Clock::UseSystemTime();
    Clock::StartFrame();
    const double before = Clock::Time();
    std::this_thread::sleep_for(100ms);
    Clock::StartFrame();
    // 100 ms are six steps of 1/60 second, but game time advances by four at most. The unscaled
    // time keeps the whole wait.
    EXPECT_DOUBLE_EQ(Clock::FrameTime(), 4.0 / 60);
    EXPECT_DOUBLE_EQ(Clock::Time(), before + 4.0 / 60);
    EXPECT_GE(Clock::UnscaledFrameTime(), 0.1);
}

TEST_F(ClockTests, DatesAsText)
{
    // A leap day and a moment before 1970, where the time since the epoch is negative, must
    // survive the way there and back.
    for (const char* text : {"02/29/2024 00:00:00", "12/31/1969 23:59:59"}) {
        ASSERT_TRUE(ParseDate(text)) << text;
        EXPECT_EQ(DateText(*ParseDate(text)), text);
    }
    for (const char* text : {"", "02/29/2023 00:00:00", "13/01/2024 00:00:00", "01/01/2024 24:00:00",
                             "1/1/2024 00:00:00", "01/01/2024 00:00:00 ", "01-01-2024 00:00:00", "01/01/2024 -1:00:00"})
        EXPECT_FALSE(ParseDate(text)) << text;
    EXPECT_EQ(ParseDate("2026-01-31T12:00:00Z", "yyyy-MM-ddTHH:mm:ssZ"), ParseDate("01/31/2026 12:00:00"));
}
