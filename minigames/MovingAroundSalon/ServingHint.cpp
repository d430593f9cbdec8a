/*
 * Points the way from the plate to the waiting seat. Unless the level was skipped, each update
 * asks the game controller for that seat: without one the hint hides, and with one it is placed
 * anew whenever the hand isn't playing.
 */
#include "minigames/MovingAroundSalon/ServingHint.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Values.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

void ServingHint::Describe(Fields<ServingHint>& fields)
{
    fields.Add<&ServingHint::_gameController, &ServingHint::_arrow, &ServingHint::_hand>();
}

void ServingHint::OnUpdate()
{
    if (BaseGameMode::SkippedLevel) {
        _arrow->SetActive(false);
        return;
    }
    _hand->PauseOrResumeGamePlay(BaseGameMode::Pause);
    const Ref<PassengerSeat> seat = _gameController->WaitingSeat();
    if (!seat)
        Hide();
    else if (!_hand->IsPlaying())
        ShowWayTo(*seat);
}

void ServingHint::ShowWayTo(const PassengerSeat& seat)
{
    const float side = seat.Side() == Side::Left ? -1 : 1;
    const Vector3 plate = _gameController->Plate().Position();
    // The y scale gives the size, because x may be mirrored already: with y at 0.5, x becomes 0.5
    // on the left and -0.5 on the right.
    _arrow->SetPosition(plate + Vector3(0.16f * side, 0.35f, 0)).SetLocalScaleX(-side * _arrow->LocalScale().y);
    _arrow->SetActive(true);
    _hand->PlayHandMoveAnimation(plate + Vector3(0.1f, 0.15f, 0), seat.Position() + Vector3(0, 0.4f, 0), 1.6f);
}

void ServingHint::Hide()
{
    _arrow->SetActive(false);
    _hand->HideHand();
}

} // namespace Tarmora::MovingAroundSalon
