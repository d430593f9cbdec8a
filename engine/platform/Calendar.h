#pragma once

#include <chrono>
#include <optional>
#include <string>
#include <string_view>

namespace Engine
{

using UtcTime = std::chrono::sys_time<std::chrono::milliseconds>;
using LocalTime = std::chrono::local_time<std::chrono::milliseconds>;

// The date and time of day. A driven run begins with 2026 unless told otherwise, and has no time zone.
namespace Calendar
{

UtcTime Utc();
LocalTime Local();

// The time runs on from there.
void SetUtc(UtcTime now);
void SetLocalOffset(std::chrono::minutes eastOfUtc);

void UseSystemTime();
void Reset();

} // namespace Calendar

inline constexpr std::string_view DateShape = "MM/dd/yyyy HH:mm:ss";

// In DateShape, whatever the locale.
std::string DateText(UtcTime time);

// Each letter of the shape, but for T and Z, stands for a digit.
std::optional<UtcTime> ParseDate(std::string_view text, std::string_view shape = DateShape);

} // namespace Engine
