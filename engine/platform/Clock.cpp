/*
 * Keeps frame number, game time and unscaled time, which StartFrame() moves on once for each
 * frame; in between the getters return the same values. A real clock measures the time that has
 * passed, a driven one counts equal steps.
 */
#include "engine/platform/Clock.h"

#include "engine/platform/ClockHold.h"

#include <algorithm>
#include <chrono>

namespace Engine::Clock
{

namespace
{

struct State
{
    bool IsReal = false;
    double DrivenStep = Step;
    std::chrono::steady_clock::time_point Start{};

    std::int64_t Frame = 0;
    std::int64_t HeldFrames = 0;
    double Time = 0, FrameTime = 0;
    double UnscaledTime = 0, UnscaledFrameTime = 0;
};

State state;
// Kept outside State, so that resetting the clock doesn't forget holds that still exist and will
// count down later.
int holds = 0;

} // namespace

Hold::Hold() { ++holds; }
Hold::~Hold() { --holds; }

double Time() { return state.Time; }
double FrameTime() { return state.FrameTime; }
double UnscaledTime() { return state.UnscaledTime; }
double UnscaledFrameTime() { return state.UnscaledFrameTime; }
std::int64_t Frame() { return state.Frame; }

double RealTime()
{
    // A driven clock has no time within a frame, so real time stands still until the next one.
    if (!state.IsReal)
        return state.UnscaledTime;
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - state.Start).count();
}

void UseSystemTime() { state = {.IsReal = true, .Start = std::chrono::steady_clock::now()}; }
void SetDrivenRate(int framesInASecond) { state.DrivenStep = 1.0 / framesInASecond; }
void Reset() { state = {}; }

void StartFrame()
{
    ++state.Frame;
    const bool isHeld = holds > 0;
    if (state.IsReal) {
        const double now = RealTime();
        state.UnscaledFrameTime = now - state.UnscaledTime;
        state.UnscaledTime = now;
        // A frame of half a second adds only 4 / 60 to game time, but all of it to unscaled time.
        state.FrameTime = isHeld ? 0 : std::min(state.UnscaledFrameTime, LongestFrame);
        state.Time += state.FrameTime;
    } else {
        state.UnscaledFrameTime = state.DrivenStep;
        state.UnscaledTime = static_cast<double>(state.Frame) * state.DrivenStep;
        state.HeldFrames += isHeld ? 1 : 0;
        state.FrameTime = isHeld ? 0 : state.DrivenStep;
        // Multiplying the count, not adding steps up, keeps rounding errors from gathering. After
        // 100 frames, 40 of them held, game time is 60 steps.
        state.Time = static_cast<double>(state.Frame - state.HeldFrames) * state.DrivenStep;
    }
}

} // namespace Engine::Clock
