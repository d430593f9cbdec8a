/*
 * Lets the player fasten the cloth's straps and raises Complete with the last of them. The
 * constructor subscribes to the suitcase's locks, ShowLocks brings them in, and each lock's
 * progress then drives the strap on its side.
 */
#include "minigames/SuitcasePacking/states/LockDiaphragm.h"

#include "engine/tasks/All.h"

#include <algorithm>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

LockDiaphragm::LockDiaphragm(const Stage& stage) : State(stage), _countLocks(static_cast<int>(_suitcase->Locks.size()))
{
    for (const Ref<Lock>& lock : _suitcase->Locks) {
        lock->DragStarted.Add<&LockDiaphragm::LockOnDragStarted>(*this);
        lock->Changed.Add<&LockDiaphragm::LockOnChanged>(*this);
        lock->Completed.Add<&LockDiaphragm::LockOnCompleted>(*this);
    }
}

Task<> LockDiaphragm::ShowLocks()
{
    (*_suitcase)[0].HideObjects();
    _suitcase->Diaphragm().SetInteract(false);

    std::vector<Task<>> shown;
    for (const Ref<Lock>& lock : _suitcase->Locks)
        shown.push_back(lock->Show());
    co_await All(std::move(shown));
    ShowTutorial();
}

void LockDiaphragm::ShowTutorial()
{
    const auto open = std::ranges::find_if(_suitcase->Locks, [](const Ref<Lock>& lock) { return !lock->Complete(); });
    if (open != _suitcase->Locks.end())
        ShowHand().PlayHandMoveAnimation((*open)->Path(), 2 / static_cast<float>(_countLocks), {-0.05f, 0.1f, 0});
}

void LockDiaphragm::LockOnCompleted(Side side)
{
    StrapOf(side).Complete();
    // With two locks, the first makes the count 1 and sends the hand to the other; the second
    // makes it 2 and ends the state.
    if (++_currentLockIndex >= _countLocks)
        Complete();
    else
        ShowTutorial();
}

Wrapping& LockDiaphragm::StrapOf(Side side) const
{
    const Diaphragm& diaphragm = _suitcase->Diaphragm();
    // A single lock has a strap of its own, whichever side it reports.
    if (_countLocks == 1)
        return diaphragm.WrappingOneLock();
    return side == Side::Right ? diaphragm.WrappingRightLock() : diaphragm.WrappingLeftLock();
}

} // namespace Tarmora::SuitcasePacking
