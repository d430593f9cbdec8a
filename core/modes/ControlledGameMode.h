#pragma once

#include "core/modes/BaseGameMode.h"

#include <functional>

namespace Tarmora
{

// A mode whose level is run by a controller, which has to hear of pauses.
class ControlledGameMode : public BaseGameMode
{
protected:
    // In Load: names the two operations of the controller by which its play rests and goes on.
    template<auto Rest, auto GoOn, class Controller>
    void PassPausesTo(Engine::Ref<Controller> controller)
    {
        _passPause = [controller](bool isPause) {
            isPause ? std::invoke(Rest, *controller) : std::invoke(GoOn, *controller);
        };
    }

private:
    void PauseGamePlay() final
    {
        BaseGameMode::PauseGamePlay();
        _passPause(true);
    }

    void ResumeGamePlay() final
    {
        BaseGameMode::ResumeGamePlay();
        _passPause(false);
    }

    std::function<void(bool)> _passPause;
};

} // namespace Tarmora
