/*
 * Drives the figure's animator: running, standing, carrying a basket, and how far the hands are
 * lifted. The weight of the hands' layer can jump or glide, and a new glide replaces the one
 * before it.
 */
#include "minigames/DutyRace/DutyRaceCharacter.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/TweenValue.h"

#include <glm/ext/quaternion_common.hpp>

namespace Tarmora::DutyRace
{

using namespace Engine;
using namespace std::chrono_literals;

void DutyRaceCharacter::Describe(Fields<DutyRaceCharacter>& fields)
{
    fields.Add<&DutyRaceCharacter::_rotationSpeed, &DutyRaceCharacter::_animationSpeed>();
}

void DutyRaceCharacter::OnCreated() { _animator = Object().Get<Animator>(); }

void DutyRaceCharacter::StartMove()
{
    _currentState = AnimationState::Movement;
    _animator->SetFloat("Speed", 1);
    _animator->SetSpeed(_animationSpeed);
}

void DutyRaceCharacter::StopMove()
{
    _currentState = AnimationState::Idle;
    _animator->SetSpeed(1);
    // Both are cleared, since he may arrive with bags or with a basket.
    _animator->SetFloat("Speed", 0);
    _animator->SetFloat("OutstretchedArmsSpeed", 0);
}

void DutyRaceCharacter::SetRotation(const Quaternion& endRotation)
{
    // At 60 frames a second and speed 4 he covers about 0.067 of the remaining turn. The cap keeps
    // a frame longer than 0.25 seconds from turning him too far.
    const float share = std::min(static_cast<float>(Clock::FrameTime()) * _rotationSpeed, 1.0f);
    Object().SetLocalRotation(glm::slerp(Object().LocalRotation(), endRotation, share));
}

void DutyRaceCharacter::SetWeightForHands(float value, bool isAnimated)
{
    // Callers may go below zero: 0.95 less a full share of 1 gives -0.05, which becomes 0.
    const float target = std::clamp(value, 0.0f, MaxWeightForHands);
    if (!isAnimated) {
        SetHandsLayer(target);
        return;
    }
    // Starts from the weight as it is now, so a change in the middle of a glide doesn't jump.
    const float current = _animator->LayerWeight(HandsLayer);
    _weightHandsTween.Kill();
    _weightHandsTween =
        TweenFromTo(*this, current, target, 0.35f, &DutyRaceCharacter::SetHandsLayer).OnEnded(*this, [this, target] {
            SetHandsLayer(target);
        });
}

Task<> DutyRaceCharacter::StartAnimationMovingPackages()
{
    // Set directly, because SetWeightForHands would stop at 0.95.
    SetHandsLayer(1);
    _animator->SetBool("MovingPackages", true);
    co_await Delay(600ms);
}

void DutyRaceCharacter::RunOutstretchedArmsAnimation()
{
    _currentState = AnimationState::MovementWithBasket;
    SetWeightForHands(0, false);
    _animator->SetFloat("OutstretchedArmsSpeed", 1);
}

} // namespace Tarmora::DutyRace
