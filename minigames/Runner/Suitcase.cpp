/*
 * Runs a ride from its stand to its exit. Init places it and builds the wheel spin in a paused
 * state, ReadySelect opens it to taps, and StartUse closes it again. After that Move drives the
 * animator, the wheels and the effect together, while PauseGamePlay and ResumeGamePlay freeze and
 * revive the animator and the wheels around it.
 */
#include "minigames/Runner/Suitcase.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::Runner
{

using namespace Engine;

void Suitcase::Describe(Fields<Suitcase>& fields)
{
    fields.Add<&Suitcase::_jumpOffset, &Suitcase::_suitcaseType, &Suitcase::_wheelTransforms>()
        .AddOptional<&Suitcase::_premiumItem, &Suitcase::_magniteFx, &Suitcase::_animator>();
}

void Suitcase::Init(SceneObject& parent)
{
    Object().PutInto(parent);
    SetStateCollider(false);
    InitWheels();
    if (_premiumItem) {
        _premiumItem->Init();
        _premiumItem->Show();
    }
    if (_magniteFx)
        _magniteFx->Stop();
}

void Suitcase::InitWheels()
{
    // Without wheels the tween stays empty.
    if (_wheelTransforms.empty())
        return;
    // The magnet and those without a badge turn their wheels about z, the other premium ones about
    // x.
    const bool hasCastors = !IsPremium() || _suitcaseType == Runner::SuitcaseType::Magnet;
    const Vector3 turn = hasCastors ? Vector3(0, 0, 360) : Vector3(360, 0, 0);
    const TweenSequence spin = Sequence();
    // Joined, so that all the wheels turn at once: a full turn in 0.1 s, ten a second.
    for (const Ref<SceneObject>& wheel : _wheelTransforms)
        spin.Join(TurnInWorldBy(wheel, turn, 0.1f).Ease(Ease::Linear));
    _wheelsRotationSequence = spin.Loops(Endless).Pause();
}

void Suitcase::ReadySelect()
{
    _isReady = true;
    Bounce();
}

void Suitcase::OnPointerPressed()
{
    // A tap does not end the readiness, so each further one raises the event again until StartUse.
    if (BaseGameMode::Pause || !_isReady)
        return;
    SelectedSuitcase(*this);
    VibrationManager::Vibrate(Ambrell::HapticType::Selection);
}

void Suitcase::StartUse()
{
    _isReady = false;
    StopWaiting();
    if (_premiumItem)
        _premiumItem->Hide();
}

Tween Suitcase::SelectAnimation(const Vector3& position, float duration, Ease ease)
{
    // It must be off its parent before it moves, or the stand would still carry it along.
    Object().RemoveParent();
    return Sequence()
        .Append(MoveTo(Object(), position, duration).Ease(ease))
        .Join(RotateTo(Object(), Vector3(0), duration).Ease(ease));
}

Tween Suitcase::HideAnimation(float duration, Ease ease)
{
    constexpr float HidePosZ = 11;
    return MoveZ(Object(), HidePosZ, duration).Ease(ease).OnCompleted(*this, [this] { Object().SetActive(false); });
}

void Suitcase::Move(bool isMove)
{
    _isMoving = isMove;
    // The animator is left alone in a pause. ResumeGamePlay sets its "Speed" from _isMoving, which
    // is why that is stored first.
    if (_animator && !BaseGameMode::Pause) {
        _animator->SetSpeed(isMove ? 2 : 1);
        _animator->SetFloat("Speed", isMove ? 1 : 0);
    }
    _wheelsRotationSequence.SetPaused(!isMove);
    if (!_magniteFx)
        return;
    if (isMove)
        _magniteFx->Play();
    else
        _magniteFx->Stop();
}

void Suitcase::PauseGamePlay()
{
    if (_animator) {
        _animator->SetFloat("Speed", 0);
        _animator->SetEnabled(false);
    }
    _wheelsRotationSequence.Pause();
}

void Suitcase::ResumeGamePlay()
{
    if (_animator) {
        _animator->SetEnabled(true);
        _animator->SetFloat("Speed", _isMoving ? 1 : 0);
    }
    _wheelsRotationSequence.Play();
}

} // namespace Tarmora::Runner
