/*
 * Hands each tagged sheet to the current pack for slicing, unless the game is paused, and has the
 * pack renew its colliders after every twentieth.
 */
#include "minigames/TicketsCutting/Blade.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/SceneObject.h"

namespace Tarmora::TicketsCutting
{

using namespace Engine;

void Blade::OnTriggerEnter(Collider&, Collider& other)
{
    if (other.Object().Tag() != Tickets::Tag || BaseGameMode::Pause)
        return;
    VibrationManager::Vibrate(Ambrell::HapticType::MediumImpact);
    CurrentPack->Slice(other.Object(), Object());
    // Cuts 1 to 19 end here; the 20th starts the count again.
    if (++_triggeredAmount < TicketsPlanesCount)
        return;
    _triggeredAmount = 0;
    CurrentPack->NormalizeColliders();
    CurrentPack->AddCollidersWhenLeftBy(Object()).Forget();
}

} // namespace Tarmora::TicketsCutting
