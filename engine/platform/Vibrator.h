#pragma once

#include <cstdint>
#include <span>
#include <string>

// The phone's motor. A desktop has none: what would vibrate goes into the reports.
namespace Engine::Vibrator
{

// Strengths go from 1 to 255.
void Vibrate(std::int64_t milliseconds);
void Vibrate(std::int64_t milliseconds, int strength);

// The times are alternately off and on, beginning with off; each has its strength.
void VibratePattern(std::span<const std::int64_t> milliseconds);
void VibratePattern(std::span<const std::int64_t> milliseconds, std::span<const int> strengths);

// The system's description of itself, with its API level after the first hyphen, if it can be read.
const std::string& SystemVersion();
void SetSystemVersion(std::string version);

void Reset();

} // namespace Engine::Vibrator
