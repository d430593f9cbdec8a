/*
 * Holds what both kinds of insect share: the waiting pose, the pausing of the animation, the test
 * for a squash and the death itself. Derived classes set IsReady when a tap may count, and call
 * InsectDead once CanBeSquashed has allowed it.
 */
#include "minigames/FoodDiscovery/Insects/Insect.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/animation/Animator.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Insect::Describe(Fields<Insect>& fields)
{
    fields.Add<&Insect::_animator, &Insect::_collider, &Insect::_startPosition, &Insect::_startRotation,
               &Insect::_puddleFx>();
}

void Insect::Init(Collider&) { Object().SetLocalRotation(_startRotation).SetPosition(_startPosition); }

void Insect::PauseOrResumeGamePlay(bool isPause) { _animator->SetPaused(isPause); }

bool Insect::CanBeSquashed() const { return !BaseGameMode::Pause && !IsDead && IsReady; }

void Insect::InsectDead()
{
    // Every collider found goes off, not just _collider, so that a dead insect takes no more
    // presses.
    for (const Ref<Collider>& collider : Object().FindAll<Collider>())
        collider->SetEnabled(false);
    IsDead = true;
    _animator->SetSpeed(0);
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
}

} // namespace Tarmora::FoodDiscovery
