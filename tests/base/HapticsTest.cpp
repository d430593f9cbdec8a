/*
 * Checks what the phone's motor is asked to do for each kind of haptic, by reading the reports of
 * the platform layer. Play sets a system version, lets the vibrator start anew with it and returns
 * the values reported for a single haptic. Versions from API 26 on also get strengths, older or
 * unreadable ones only times.
 */
#include "base/VibrationFeedback/Vibrator.h"
#include "engine/platform/Reports.h"
#include "engine/platform/Vibrator.h"
#include "tests/base/SmallBase.h"

namespace Ambrell
{

namespace
{

// What the motor was asked for, and by which kind.
std::vector<Engine::Report::NamedValue> Play(const char* systemVersion, HapticType type)
{
    Engine::Vibrator::SetSystemVersion(systemVersion);
    Vibrator::Init();
    // Drops whatever was reported so far, so that only the haptic's own values are collected.
    Engine::Reports::Take();
    Vibrator::Haptic(type);
    std::vector<Engine::Report::NamedValue> values;
    for (const Engine::Report& report : Engine::Reports::Take())
        values.insert(values.end(), report.Values.begin(), report.Values.end());
    return values;
}

using Values = std::vector<Engine::Report::NamedValue>;
using Numbers = Engine::ReportValue::Numbers;

} // namespace

TEST(HapticsTest, StrengthsAreUsedWhereTheSystemHasThem)
{
    Engine::Platform::Reset();
    const Values plainTick{{"kind", "Selection"}, {"milliseconds", 20}};
    const Values strongTick{{"kind", "Selection"}, {"milliseconds", 20}, {"strength", 40}};
    EXPECT_EQ(Play("Android OS 10 / API-29 (QP1A)", HapticType::Selection), strongTick);
    EXPECT_EQ(Play("Android OS 8 / API-26 (OPR1)", HapticType::Selection), strongTick);
    EXPECT_EQ(Play("Android OS 7 / API-25 (NMF26)", HapticType::Selection), plainTick);
    // The level is the number after the dash; where none can be read, the plain form without
    // strengths is used.
    for (const char* unreadable : {"Linux 6.1", "Linux 5.15.0-generic", "", "Ends with a -"})
        EXPECT_EQ(Play(unreadable, HapticType::Selection), plainTick) << unreadable;

    const struct
    {
        HapticType Type;
        const char* Kind;
        // Both lists run in step, pause first and then pulse, with strength 0 at each pause.
        // Success waits 0, runs 20 at 40, pauses 20, then runs 80 at 255.
        Numbers Times, Strengths;
    } patterns[] = {
        {HapticType::Success, "Success", {0, 20, 20, 80}, {0, 40, 0, 255}},
        {HapticType::Warning, "Warning", {0, 80, 20, 40}, {0, 255, 0, 120}},
        {HapticType::Failure, "Failure", {0, 40, 20, 40, 20, 80, 20, 20}, {0, 120, 0, 120, 0, 255, 0, 40}},
        {HapticType::LightImpact, "LightImpact", {0, 20}, {0, 40}},
        {HapticType::MediumImpact, "MediumImpact", {0, 40}, {0, 120}},
        {HapticType::HeavyImpact, "HeavyImpact", {0, 80}, {0, 255}},
    };
    for (const auto& [type, kind, times, strengths] : patterns) {
        EXPECT_EQ(Play("API-33", type), (Values{{"kind", kind}, {"pattern", times}, {"strengths", strengths}}));
        EXPECT_EQ(Play("API-25", type), (Values{{"kind", kind}, {"pattern", times}}));
    }
    EXPECT_THROW(Vibrator::Haptic(static_cast<HapticType>(7)), std::out_of_range);
    Engine::Platform::Reset();
    // Starts the vibrator again on the reset platform, so that the last version set here does not
    // linger in it.
    Vibrator::Init();
}

} // namespace Ambrell
