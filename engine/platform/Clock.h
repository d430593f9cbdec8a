#pragma once

#include <chrono>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Engine
{

using UtcTime = std::chrono::sys_time<std::chrono::milliseconds>;
using LocalTime = std::chrono::local_time<std::chrono::milliseconds>;

// Times are seconds. A driven clock moves by a sixtieth of a second a frame, all its times alike.
namespace Clock
{

inline constexpr double Step = 1.0 / 60.0;
inline constexpr double LongestFrame = 4 * Step;

// Game time since the start, as of this frame's beginning.
double Time();

// How much game time this frame adds: LongestFrame at the most, and perhaps 0.
double FrameTime();

// The same pair without the limit: after a long frame it has caught up with the real time.
double UnscaledTime();
double UnscaledFrameTime();

// Real time since the start, read at the call; it runs on in pauses.
double RealTime();

// 0 before the first frame.
std::int64_t Frame();

UtcTime Utc();
LocalTime Local();

// The clock runs on from there.
void SetUtc(UtcTime now);
void SetLocalOffset(std::chrono::minutes eastOfUtc);

void UseSystemTime();
void Reset();
void StartFrame();

} // namespace Clock

// "MM/dd/yyyy HH:mm:ss" in UTC.
std::string DateText(UtcTime time);
std::optional<UtcTime> ParseDate(std::string_view text);

} // namespace Engine
