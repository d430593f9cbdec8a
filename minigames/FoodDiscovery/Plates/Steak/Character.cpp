/*
 * Drives a cook's animator by triggers and moves its object by tweens. Turns and steps share
 * _turnerTweener, so the newest one ends the one before it. Salting goes from ShowSprinkle, which
 * arms it, to StartSprinkle, which pours and lets OnUpdate count the time, and on to
 * StopSprinkling, which raises Completed if the time is enough. Init must come before the pouring,
 * since it makes the particle system.
 */
#include "minigames/FoodDiscovery/Plates/Steak/Character.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/animation/Animator.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using namespace std::chrono_literals;

void Character::Describe(Fields<Character>& fields)
{
    using C = Character;
    fields.Add<&C::_sprinkleTransform, &C::RotationTime, &C::_speed>().AddOptional<&C::KnifeTransform>();
    fields.AddOperations<&C::Init, &C::CutAnimation, &C::MoveKnife, &C::SetRotation, &C::AddPosition, &C::ResetTurn,
                         &C::StartSprinkle, &C::StopSprinkling>();
    fields.AddOperations<&C::OnCut, &C::OnShifted, &C::OnKnifeIsLaid, &C::OnStartSprinkle, &C::OnEndSprinkle>();
}

void Character::OnCreated() { _animator = Object().Get<Animator>(); }

void Character::Init(Ref<SceneObject> sprinkleFx)
{
    _initCharacterRotation = Object().LocalEulerAngles();
    _sprinkleFx = Copy(*sprinkleFx, _sprinkleTransform).SetLocalPosition(0, 0, 0).Get<ParticleSystem>();
}

// The first cut fires StartCut and later ones Cutting, because the flag is set in the same step
// that reads it.
void Character::CutAnimation() { _animator->SetTrigger(std::exchange(_isStartCut, true) ? "Cutting" : "StartCut"); }

void Character::MoveKnife() { _animator->SetTrigger(std::exchange(_isStartMove, true) ? "Move" : "StartMove"); }

void Character::SetRotation(float offset)
{
    _turnerTweener.Kill();
    // Counts from the angles of this moment, so a turn of 30 degrees that is cut short at 10
    // leaves only those 10.
    _turnerTweener = RotateLocal(Object(), Object().LocalEulerAngles() + Vector3(0, offset, 0), RotationTime * _speed);
}

void Character::AddPosition(const Vector3& offset)
{
    _turnerTweener.Kill();
    _turnerTweener = MoveLocalBy(Object(), offset, RotationTime * _speed);
}

void Character::ResetTurn()
{
    _turnerTweener.Kill();
    Object().SetLocalRotation(_initCharacterRotation);
}

// --- Salting ---

void Character::ShowSprinkle(float saltingTime, float rotation)
{
    _isStartSprinkle = true;
    _isRunSalt = false;
    _saltingTime = saltingTime;
    _animator->SetTrigger("StartSprinkle");
    _animator->SetBool("Salting", true);
    if (std::exchange(_isFirstSalting, false))
        SetRotation(rotation);
}

void Character::StartSprinkle()
{
    // _isRunSalt is set only if the salting was armed, so a call that comes too early doesn't
    // block the right one.
    if (!_isStartSprinkle || std::exchange(_isRunSalt, true))
        return;
    _sprinkling.Stop();
    _sprinkling = StartRoutine(*this, Sprinkle());
}

Task<> Character::Sprinkle()
{
    _sprinkleFx->Play();
    co_await Delay(0.1s);
    while (_sprinkleFx->IsEmitting()) {
        VibrationManager::Vibrate(Ambrell::HapticType::Selection);
        co_await Delay(0.08s);
    }
}

void Character::OnUpdate()
{
    if (!BaseGameMode::Pause && _isRunSalt)
        _currentSaltingTime += Clock::FrameTime();
}

void Character::StopSprinkling()
{
    _isStartSprinkle = _isRunSalt = false;
    if (_sprinkleFx)
        _sprinkleFx->Stop();
    _animator->SetBool("Salting", false);
    // The sum isn't reset between saltings: with _saltingTime at 2, stops after 1.2 and then 0.9
    // more seconds raise Completed at the second stop.
    if (_currentSaltingTime >= _saltingTime)
        Completed();
}

} // namespace Tarmora::FoodDiscovery
