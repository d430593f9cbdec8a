/*
 * Tells the date by adding the clock's real time to a stored start, and turns dates into text and
 * back. The system's time is read only in UseSystemTime(), after which the clock carries it on.
 * Because the start is reckoned from the clock's present reading, the clock must be switched to
 * system time before the calendar is.
 */
#include "engine/platform/Calendar.h"

#include "engine/platform/Clock.h"

#include <array>
#include <cmath>
#include <cstdio>
#include <ctime>

namespace Engine
{

namespace Calendar
{

namespace
{

using namespace std::chrono_literals;

struct State
{
    UtcTime Start = std::chrono::sys_days{std::chrono::year{2026} / 1 / 1}; // when the clock's real time was 0
    std::optional<std::chrono::minutes> LocalOffset = 0min;                 // nothing: as the system says
};

State state;

// The offset is looked up for the given moment, so it follows summer time. The system gives
// seconds east of UTC: 7200 become 120 minutes.
std::chrono::minutes SystemOffset(UtcTime utc)
{
    const std::time_t seconds = std::chrono::floor<std::chrono::seconds>(utc).time_since_epoch().count();
    std::tm local{};
    localtime_r(&seconds, &local);
    return std::chrono::minutes(local.tm_gmtoff / 60);
}

} // namespace

// Rounds to the nearest millisecond: one driven frame of a sixtieth of a second reads as 17 ms.
UtcTime Utc() { return state.Start + std::chrono::milliseconds(std::llround(Clock::RealTime() * 1000)); }

LocalTime Local()
{
    const UtcTime utc = Utc();
    return LocalTime((utc + state.LocalOffset.value_or(SystemOffset(utc))).time_since_epoch());
}

// Moves the start, not the clock. If the start is 12:00:00 and 5 seconds have run, setting
// 15:00:00 makes the start 14:59:55.
void SetUtc(UtcTime now) { state.Start += now - Utc(); }
void SetLocalOffset(std::chrono::minutes eastOfUtc) { state.LocalOffset = eastOfUtc; }

void UseSystemTime()
{
    state.LocalOffset.reset();
    SetUtc(std::chrono::floor<std::chrono::milliseconds>(std::chrono::system_clock::now()));
}

void Reset() { state = {}; }

} // namespace Calendar

std::string DateText(UtcTime time)
{
    // Rounding down, not toward zero, keeps the time of day positive for dates before 1970 too.
    const auto day = std::chrono::floor<std::chrono::days>(time);
    const std::chrono::year_month_day date(day);
    const std::chrono::hh_mm_ss clock(std::chrono::floor<std::chrono::seconds>(time - day));
    char text[40];
    std::snprintf(text, sizeof text, "%02u/%02u/%04d %02d:%02d:%02d", static_cast<unsigned>(date.month()),
                  static_cast<unsigned>(date.day()), static_cast<int>(date.year()),
                  static_cast<int>(clock.hours().count()), static_cast<int>(clock.minutes().count()),
                  static_cast<int>(clock.seconds().count()));
    return text;
}

std::optional<UtcTime> ParseDate(std::string_view text, std::string_view shape)
{
    // The order matches the names that numbers is taken apart into below. Case matters: M is the
    // month, m the minute.
    static constexpr std::string_view Letters = "yMdHms";
    std::array<int, Letters.size()> numbers{};
    if (text.size() != shape.size())
        return {};
    for (std::size_t i = 0; i < shape.size(); ++i) {
        const std::size_t letter = Letters.find(shape[i]);
        const bool isDigit = text[i] >= '0' && text[i] <= '9';
        // A letter of the shape needs a digit, any other character must stand in the text
        // unchanged.
        if (letter == std::string_view::npos ? text[i] != shape[i] : !isDigit)
            return {};
        // Digits build up from the left: "2026" runs through 2, 20, 202 and 2026.
        if (letter != std::string_view::npos)
            numbers[letter] = numbers[letter] * 10 + (text[i] - '0');
    }

    const auto [year, month, day, hours, minutes, seconds] = numbers;
    const std::chrono::year_month_day date(std::chrono::year(year), std::chrono::month(static_cast<unsigned>(month)),
                                           std::chrono::day(static_cast<unsigned>(day)));
    // Refuses days that don't exist, such as February 30. The numbers come from digits alone, so
    // none is below 0.
    if (!date.ok() || hours > 23 || minutes > 59 || seconds > 59)
        return {};
    return std::chrono::sys_days(date) + std::chrono::hours(hours) + std::chrono::minutes(minutes) +
           std::chrono::seconds(seconds);
}

} // namespace Engine
