#pragma once

#include "minigames/SuitcasePacking/states/State.h"

namespace Tarmora::SuitcasePacking
{

// The cover swings shut, and what is left on the table begins to shrink away.
class CloseCover final : public State
{
public:
    Engine::Event<> Complete;

    explicit CloseCover(const Stage& stage) : State(stage) {}

    void OnEnter() override { Close().Forget(); }

private:
    Engine::Task<> Close();
};

} // namespace Tarmora::SuitcasePacking
