#pragma once

#include <cstdint>

// Times are seconds. A driven clock moves by the same time in every frame, a sixtieth of a second unless told
// otherwise.
namespace Engine::Clock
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

void UseSystemTime();
void SetDrivenRate(int framesInASecond);
void Reset();
void StartFrame();

} // namespace Engine::Clock
