#include "engine/tasks/Waits.h"

namespace Engine
{

namespace
{

double TimeOf(TimeKind kind)
{
    switch (kind) {
    case TimeKind::Unscaled:
        return Clock::UnscaledTime();
    case TimeKind::Real:
        return Clock::RealTime();
    default:
        return Clock::Time();
    }
}

} // namespace

// What is less than 0.1 ms short of its end is due: summed sixtieths would make half a second last 31 frames.
Delay::Delay(Seconds duration, TimeKind time) : _end(TimeOf(time) + duration.count() - 1e-4), _time(time) {}

bool Delay::IsOver() { return !(TimeOf(_time) < _end); }

} // namespace Engine
