#pragma once

#include "minigames/SuitcasePacking/states/State.h"

namespace Tarmora::SuitcasePacking
{

// The player rolls the cloth out over the bottom layer.
class UnrollDiaphragm final : public State
{
public:
    Engine::Event<> Complete;

    explicit UnrollDiaphragm(const Stage& stage);

    void OnEnter() override { ShowRoll().Forget(); }

private:
    Engine::Task<> ShowRoll();
    void DiaphragmOnRollStarted() { HideHand(); }
    void DiaphragmOnUnrollComplete();
};

} // namespace Tarmora::SuitcasePacking
