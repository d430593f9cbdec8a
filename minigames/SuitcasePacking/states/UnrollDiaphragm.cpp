/*
 * Runs the step in which the player spreads the cloth. On entry the bottom layer and the table are
 * locked, the roll grows into view and a hand shows the swipe. The cloth's own events then drive
 * the rest: the hand goes once the roll moves, and a finished unroll swaps the roll for the straps
 * and raises Complete.
 */
#include "minigames/SuitcasePacking/states/UnrollDiaphragm.h"

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

UnrollDiaphragm::UnrollDiaphragm(const Stage& stage) : State(stage)
{
    _suitcase->Diaphragm().RollStarted.Add<&UnrollDiaphragm::DiaphragmOnRollStarted>(*this);
    _suitcase->Diaphragm().UnrollComplete.Add<&UnrollDiaphragm::DiaphragmOnUnrollComplete>(*this);
}

Task<> UnrollDiaphragm::ShowRoll()
{
    _suitcase->SetInactiveLevel(0);
    _table->SetInteract(false);
    co_await _suitcase->Diaphragm().Show();

    const Diaphragm& diaphragm = _suitcase->Diaphragm();
    // The hint runs along z and stops 0.2 short of the cloth's width: 0.9 for a width of 1.1.
    const Vector3 from = diaphragm.Roll().Object().Position() + Vector3(2.3f, 1, -0.1f);
    ShowHand().PlayHandSwipeAnimation(from, from + Vector3(0, 0, diaphragm.Width() - 0.2f), 1, 0.2f);
}

void UnrollDiaphragm::DiaphragmOnUnrollComplete()
{
    // A short flick unrolls the cloth before the roll has begun to follow the finger.
    HideHand();

    const Diaphragm& diaphragm = _suitcase->Diaphragm();
    diaphragm.Roll().Object().SetActive(false);
    // One lock takes the single strap, any other number the left and right pair. The swap comes
    // before Complete, so listeners find the straps already showing.
    if (_suitcase->Locks.size() == 1) {
        diaphragm.WrappingOneLock().Object().SetActive(true);
    } else {
        diaphragm.WrappingLeftLock().Object().SetActive(true);
        diaphragm.WrappingRightLock().Object().SetActive(true);
    }
    Complete();
}

} // namespace Tarmora::SuitcasePacking
