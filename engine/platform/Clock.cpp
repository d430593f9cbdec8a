#include "engine/platform/Clock.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <ctime>

namespace Engine
{

namespace Clock
{

namespace
{

using SteadyTime = std::chrono::steady_clock::time_point;
using namespace std::chrono_literals;

struct State
{
    bool IsReal = false;
    SteadyTime Start{};

    std::int64_t Frame = 0;
    double Time = 0, FrameTime = 0;
    double UnscaledTime = 0, UnscaledFrameTime = 0;

    UtcTime StartUtc = std::chrono::sys_days{std::chrono::year{2026} / 1 / 1};
    std::optional<std::chrono::minutes> LocalOffset = 0min;
};

State state;

std::chrono::minutes SystemOffset(UtcTime utc)
{
    const std::time_t seconds = std::chrono::floor<std::chrono::seconds>(utc).time_since_epoch().count();
    std::tm local{};
    localtime_r(&seconds, &local);
    return std::chrono::minutes(local.tm_gmtoff / 60);
}

} // namespace

double Time() { return state.Time; }
double FrameTime() { return state.FrameTime; }
double UnscaledTime() { return state.UnscaledTime; }
double UnscaledFrameTime() { return state.UnscaledFrameTime; }
std::int64_t Frame() { return state.Frame; }

double RealTime()
{
    if (!state.IsReal)
        return state.UnscaledTime;
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - state.Start).count();
}

UtcTime Utc() { return state.StartUtc + std::chrono::milliseconds(std::llround(RealTime() * 1000)); }

LocalTime Local()
{
    const UtcTime utc = Utc();
    return LocalTime((utc + state.LocalOffset.value_or(SystemOffset(utc))).time_since_epoch());
}

void SetUtc(UtcTime now) { state.StartUtc += now - Utc(); }
void SetLocalOffset(std::chrono::minutes eastOfUtc) { state.LocalOffset = eastOfUtc; }

void UseSystemTime()
{
    state = {};
    state.IsReal = true;
    state.Start = std::chrono::steady_clock::now();
    state.LocalOffset.reset();
    SetUtc(std::chrono::floor<std::chrono::milliseconds>(std::chrono::system_clock::now()));
}

void Reset() { state = {}; }

void StartFrame()
{
    ++state.Frame;
    if (state.IsReal) {
        const double now = RealTime();
        state.UnscaledFrameTime = now - state.UnscaledTime;
        state.UnscaledTime = now;
        state.FrameTime = std::min(state.UnscaledFrameTime, LongestFrame);
        state.Time += state.FrameTime;
    } else {
        state.FrameTime = state.UnscaledFrameTime = Step;
        state.Time = state.UnscaledTime = static_cast<double>(state.Frame) * Step;
    }
}

} // namespace Clock

std::string DateText(UtcTime time)
{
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

std::optional<UtcTime> ParseDate(std::string_view text)
{
    static constexpr std::string_view Shape = "00/00/0000 00:00:00";
    if (text.size() != Shape.size())
        return {};
    for (std::size_t i = 0; i < text.size(); ++i) {
        const bool isDigit = text[i] >= '0' && text[i] <= '9';
        if (Shape[i] == '0' ? !isDigit : text[i] != Shape[i])
            return {};
    }
    const auto number = [text](std::size_t from, std::size_t length) {
        int value = 0;
        std::from_chars(text.data() + from, text.data() + from + length, value);
        return value;
    };

    const std::chrono::year_month_day date(std::chrono::year(number(6, 4)),
                                           std::chrono::month(static_cast<unsigned>(number(0, 2))),
                                           std::chrono::day(static_cast<unsigned>(number(3, 2))));
    const int hours = number(11, 2), minutes = number(14, 2), seconds = number(17, 2);
    if (!date.ok() || hours > 23 || minutes > 59 || seconds > 59)
        return {};
    return std::chrono::sys_days(date) + std::chrono::hours(hours) + std::chrono::minutes(minutes) +
           std::chrono::seconds(seconds);
}

} // namespace Engine
