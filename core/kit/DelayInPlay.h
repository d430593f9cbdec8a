#pragma once

#include "core/modes/BaseGameMode.h"
#include "engine/tasks/Waits.h"

namespace Tarmora
{

// `co_await DelayInPlay(1s);` goes on after so much play: a pause doesn't count.
class [[nodiscard("co_await it")]] DelayInPlay final : public Engine::Wait
{
public:
    explicit DelayInPlay(Engine::Seconds duration) : _left(duration.count() - 1e-4) {}
    bool IsOver() override
    {
        const double now = Engine::Clock::Time();
        _left -= BaseGameMode::Pause ? 0 : now - _lastTime;
        _lastTime = now;
        return _left <= 0;
    }

private:
    double _left;
    double _lastTime = Engine::Clock::Time();
};

} // namespace Tarmora
