#include "engine/platform/Locale.h"
#include "engine/platform/Phone.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Reports.h"
#include "engine/platform/Screen.h"
#include "engine/platform/Vibrator.h"

#include <cstdlib>
#include <gtest/gtest.h>

using namespace Engine;

class DeviceTests : public testing::Test
{
protected:
    void SetUp() override { Platform::Reset(); }
};

TEST_F(DeviceTests, RequestsAreReportedInOrder)
{
    Platform::StartFrame();
    Phone::Share("Sky\"quay", "Привет\n");
    Platform::StartFrame();
    const std::int64_t times[] = {0, 20};
    const int strengths[] = {0, 40};
    Vibrator::VibratePattern(times, strengths);
    Reports::Add("level", {{"part", 0.5}, {"won", true}});

    const std::vector<Report> reports = Reports::Take();
    ASSERT_EQ(reports.size(), 3u);
    // A report carries the frame and time at which it was made, not those of Take: Share was
    // called in frame 1, at 1/60 second. In a raw string \" and \n are the escapes of JSON, while
    // Cyrillic letters stay as they are.
    EXPECT_EQ(reports[0].ToJson(), R"({"event": "share", "frame": 1, "time": 0.016666666666666666, )"
                                   R"("subject": "Sky\"quay", "text": "Привет\n"})");
    EXPECT_EQ(reports[1].ToJson(), R"({"event": "vibration", "frame": 2, "time": 0.03333333333333333, )"
                                   R"("pattern": [0, 20], "strengths": [0, 40]})");
    EXPECT_EQ(reports[2].Values, (std::vector<Report::NamedValue>{{"part", 0.5}, {"won", true}}));
    // Take hands the reports over, so a second call finds none.
    EXPECT_TRUE(Reports::Take().empty());
}

TEST_F(DeviceTests, ReviewStepEndsInALaterFrame)
{
    Phone::SetReviewScript(ReviewError::NoError, ReviewError::ErrorLaunchingFlow);
    const ReviewStep step = Phone::LaunchReview();
    // The step isn't done when it is returned; the same object answers differently once a frame
    // has started.
    EXPECT_FALSE(step.IsDone());
    Platform::StartFrame();
    EXPECT_TRUE(step.IsDone());
    EXPECT_EQ(step.Error(), ReviewError::ErrorLaunchingFlow);
}

TEST_F(DeviceTests, LocaleFromEnvironment)
{
    const struct
    {
        const char *All, *Messages, *Lang, *Expected;
    } cases[] = {{"pt_BR.UTF-8", "de_DE", "fr", "pt_BR"},
                 {"", "de_DE@euro", "fr", "de_DE"},
                 {"", "", "ru", "ru"},
                 {"C.UTF-8", "", "fr", ""},
                 {"", "POSIX", "fr", ""},
                 {"", "", "", ""}};
    for (const auto& [all, messages, lang, expected] : cases) {
        setenv("LC_ALL", all, 1);
        setenv("LC_MESSAGES", messages, 1);
        setenv("LANG", lang, 1);
        EXPECT_EQ(Locale::FromEnvironment(), expected);
    }
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"})
        unsetenv(name);
}

TEST_F(DeviceTests, SafeAreaLeavesOutTheInset)
{
    Screen::SetSize(500, 1000);
    Screen::SetInset({.Bottom = 30, .Top = 70});
    // y is counted from the bottom, so the area starts at 30, and 1000 - 30 - 70 leaves a height
    // of 900.
    EXPECT_EQ(Screen::SafeArea(), (Rectangle{0, 30, 500, 900}));
}
