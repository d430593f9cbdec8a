#pragma once

#include "engine/platform/Calendar.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Routine.h"

#include <chrono>

namespace Tarmora
{

// Counts down by the calendar, so that time away from the game counts, and tells every second what is left.
class Timer final
{
public:
    using TimeSpan = std::chrono::milliseconds;

    Engine::Event<TimeSpan> Tick;
    // Each time the countdown ends.
    Engine::Event<> Stop;
    // The next time; its handlers are then forgotten.
    Engine::OnceEvent<> StopOnce;

    // Only while none is running.
    void StartTimer(TimeSpan duration);
    // Ends it now, like one that has run out.
    void StopTimer();

    bool IsStarted() const { return _isStarted; }
    bool IsElapsed() const { return _isElapsed; }
    // As of the last tick.
    TimeSpan TimeLeft() const { return _timeLeft; }

private:
    Engine::Task<> Count();
    void OnFocusChanged();
    // Ends it when nothing is left.
    void Look();

    bool _isStarted = false;
    bool _isElapsed = false;
    TimeSpan _timeLeft{0};
    Engine::UtcTime _endTime;
    Engine::Routine _routine;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora
