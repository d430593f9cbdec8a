#include "engine/platform/Clock.h"

#include <algorithm>
#include <chrono>

namespace Engine::Clock
{

namespace
{

struct State
{
    bool IsReal = false;
    std::chrono::steady_clock::time_point Start{};

    std::int64_t Frame = 0;
    double Time = 0, FrameTime = 0;
    double UnscaledTime = 0, UnscaledFrameTime = 0;
};

State state;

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

void UseSystemTime() { state = {.IsReal = true, .Start = std::chrono::steady_clock::now()}; }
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

} // namespace Engine::Clock
