/*
 * Turns calls to vibrate into "vibration" reports that carry the arguments as values, and keeps
 * one text as the system's description. SystemVersion gives a reference to that text, so a later
 * SetSystemVersion or Reset changes what a caller still holding it reads.
 */
#include "engine/platform/Vibrator.h"

#include "engine/platform/Reports.h"

#include <utility>

namespace Engine::Vibrator
{

namespace
{

// The first hyphen has to stay the one before the level: what follows it here is 33.
constexpr const char* SimulatedPhone = "Simulated phone API-33";

std::string systemVersion = SimulatedPhone;

} // namespace

void Vibrate(std::int64_t milliseconds) { Reports::Add("vibration", {{"milliseconds", milliseconds}}); }

void Vibrate(std::int64_t milliseconds, int strength)
{
    Reports::Add("vibration", {{"milliseconds", milliseconds}, {"strength", strength}});
}

void VibratePattern(std::span<const std::int64_t> milliseconds)
{
    // Asked first, so that no lists are built when nobody keeps them.
    if (Reports::AreKept())
        Reports::Add("vibration", {{"pattern", ReportValue::Numbers(milliseconds.begin(), milliseconds.end())}});
}

void VibratePattern(std::span<const std::int64_t> milliseconds, std::span<const int> strengths)
{
    if (Reports::AreKept())
        Reports::Add("vibration", {{"pattern", ReportValue::Numbers(milliseconds.begin(), milliseconds.end())},
                                   {"strengths", ReportValue::Numbers(strengths.begin(), strengths.end())}});
}

const std::string& SystemVersion() { return systemVersion; }
void SetSystemVersion(std::string version) { systemVersion = std::move(version); }
void Reset() { systemVersion = SimulatedPhone; }

} // namespace Engine::Vibrator
