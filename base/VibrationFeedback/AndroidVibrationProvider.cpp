/*
 * Turns a kind of feedback into times and strengths and hands them to the platform's vibrator. The
 * constructor works out once, from the system's version text, whether strengths can be used, and
 * the two overloads that take strengths leave them out where they can't. Haptic looks up the
 * kind's pattern and goes through those overloads, while the plain Vibrate() asks the platform
 * directly for a fixed length.
 */
#include "base/VibrationFeedback/AndroidVibrationProvider.h"

#include "engine/platform/Text.h"
#include "engine/platform/Vibrator.h"

#include <map>
#include <stdexcept>
#include <string>
#include <vector>

namespace Ambrell
{

namespace
{

constexpr std::int64_t DefaultLength = 500;

struct Pattern
{
    // Runs parallel to Amplitudes: entry i of one belongs to entry i of the other, so both need
    // the same length. The lists with several entries begin with an off time of 0, so they start
    // at once.
    std::vector<std::int64_t> Times;
    std::vector<int> Amplitudes;
};

const Pattern& PatternOf(HapticType hapticType)
{
    static const std::map<HapticType, Pattern> patterns{
        {HapticType::Selection, {{20}, {40}}},
        {HapticType::Success, {{0, 20, 20, 80}, {0, 40, 0, 255}}},
        {HapticType::Warning, {{0, 80, 20, 40}, {0, 255, 0, 120}}},
        {HapticType::Failure, {{0, 40, 20, 40, 20, 80, 20, 20}, {0, 120, 0, 120, 0, 255, 0, 40}}},
        {HapticType::LightImpact, {{0, 20}, {0, 40}}},
        {HapticType::MediumImpact, {{0, 40}, {0, 120}}},
        {HapticType::HeavyImpact, {{0, 80}, {0, 255}}},
    };
    if (const auto found = patterns.find(hapticType); found != patterns.end())
        return found->second;
    throw std::out_of_range("hapticType: there is no kind " + std::to_string(static_cast<int>(hapticType)));
}

// The number that follows the first hyphen; 0 if there is none.
int ApiLevel(const std::string& systemVersion)
{
    // "API-26" gives "26", as substr stops at the end of the text. What can't be read as a number
    // counts as 0, and so as a system without strengths.
    const std::size_t hyphen = systemVersion.find('-');
    if (hyphen == std::string::npos)
        return 0;
    return Engine::ParseNumber<int>(systemVersion.substr(hyphen + 1, 3)).value_or(0);
}

} // namespace

AndroidVibrationProvider::AndroidVibrationProvider() : _hasAmplitudes(ApiLevel(Engine::Vibrator::SystemVersion()) >= 26)
{}

void AndroidVibrationProvider::Vibrate() { Engine::Vibrator::Vibrate(DefaultLength); }

void AndroidVibrationProvider::Vibrate(std::int64_t milliseconds, int amplitude) const
{
    if (_hasAmplitudes)
        Engine::Vibrator::Vibrate(milliseconds, amplitude);
    else
        Engine::Vibrator::Vibrate(milliseconds);
}

void AndroidVibrationProvider::Vibrate(std::span<const std::int64_t> pattern, std::span<const int> amplitudes) const
{
    if (_hasAmplitudes)
        Engine::Vibrator::VibratePattern(pattern, amplitudes);
    else
        Engine::Vibrator::VibratePattern(pattern);
}

void AndroidVibrationProvider::Haptic(HapticType hapticType, bool)
{
    const Pattern& pattern = PatternOf(hapticType);
    // In a list the first time is an off time, so Selection's lone 20 has to go out as a single
    // pulse instead.
    if (pattern.Times.size() == 1)
        Vibrate(pattern.Times.front(), pattern.Amplitudes.front());
    else
        Vibrate(pattern.Times, pattern.Amplitudes);
}

} // namespace Ambrell
