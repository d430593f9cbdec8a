/*
 * Fixes the end time at the start and works out the rest from the calendar at each look, so late
 * ticks don't add up. The routine looks every second, and a change of focus looks at once.
 */
#include "core/Timer.h"

#include "base/MainThreadHelper/MainThreadHelper.h"
#include "engine/platform/Log.h"
#include "engine/tasks/Waits.h"

namespace Tarmora
{

using Ambrell::MainThreadHelper;

void Timer::StartTimer(TimeSpan duration)
{
    if (_isStarted) {
        // Says that the timer has already been started. The running countdown keeps its end time.
        Engine::Log::Error("Таймер был уже запущен.");
        return;
    }
    _isStarted = true;
    _isElapsed = false;
    _timeLeft = duration;
    _endTime = Engine::Calendar::Utc() + duration;
    MainThreadHelper::ApplicationFocusChanged.Add<&Timer::OnFocusChanged>(*this);
    _routine = MainThreadHelper::StartRoutineFromMainThread(Count());
}

void Timer::StopTimer()
{
    _timeLeft = TimeSpan(0);
    _isStarted = false;
    _isElapsed = true;
    MainThreadHelper::ApplicationFocusChanged.Remove<&Timer::OnFocusChanged>(*this);
    // A countdown that a handler starts has a routine of its own.
    _routine.Stop();
    // Handlers run last, when _isStarted is already false, so one of them may call StartTimer.
    StopOnce();
    Stop();
}

Engine::Task<> Timer::Count()
{
    for (;;) {
        co_await Engine::Delay(std::chrono::seconds(1));
        Look();
        Tick(_timeLeft);
    }
}

void Timer::OnFocusChanged()
{
    if (_isStarted)
        Look();
}

void Timer::Look()
{
    // After 30 seconds away, a countdown of 10 comes out at -20 here and ends; StopTimer then sets
    // the rest to zero.
    _timeLeft = _endTime - Engine::Calendar::Utc();
    if (_timeLeft <= TimeSpan(0))
        StopTimer();
}

} // namespace Tarmora
