#pragma once

#include "minigames/SuitcasePacking/states/State.h"

namespace Tarmora::SuitcasePacking
{

// The player pulls the cloth's straps tight, each by its buckle.
class LockDiaphragm final : public State
{
public:
    Engine::Event<> Complete;

    explicit LockDiaphragm(const Stage& stage);

    void OnEnter() override { ShowLocks().Forget(); }

private:
    Engine::Task<> ShowLocks();
    // On the first lock that is still open, if there is one.
    void ShowTutorial();
    void LockOnDragStarted() { HideHand(); }
    void LockOnChanged(float progress, Side side) { StrapOf(side).SetProgress(progress); }
    void LockOnCompleted(Side side);
    Wrapping& StrapOf(Side side) const;

    // How many are fastened.
    int _currentLockIndex = 0;
    int _countLocks;
};

} // namespace Tarmora::SuitcasePacking
