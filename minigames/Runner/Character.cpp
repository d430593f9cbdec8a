/*
 * Takes the runner from mounting his suitcase through the ride to a crash or a finish. Move starts
 * the Ride routine, which carries him forward while MoveX steers and OnUpdate turns his yaw into a
 * lean. A contact in the Movement state leads to Fall, and crossing the stop line leads to
 * LevelComplete; both raise LevelCompleted at their end. Init must come first, because it fetches
 * the animator. MoveToSuitcase records the kind of suitcase and the jump offset, which the finish
 * needs again.
 */
#include "minigames/Runner/Character.h"

#include "core/VibrationManager.h"
#include "core/kit/WaitOutPause.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/platform/Clock.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::Runner
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr float MinRotation = 45, MaxRotation = 135;
constexpr Vector3 DefaultRotate{0, 90, 0};
constexpr Vector3 TargetRotationOnSuitcase{0, 180, 0};
// On a premium suitcase the root hangs this far below the feet, to meet stars and obstacles as on the free one.
constexpr float PremiumDrop = 0.3f;

float FrameTime() { return static_cast<float>(Clock::FrameTime()); }

} // namespace

void Character::Describe(Fields<Character>& fields)
{
    fields.Add<&Character::_suitcaseTransform, &Character::_characterContainer, &Character::_wake,
               &Character::_dragSign, &Character::_crashFx>();
}

void Character::Init(const Vector3& position, SceneObject& parent)
{
    Object().PutUnder(parent).SetPosition(position).SetLocalRotation(DefaultRotate);
    _animator = Object().Get<Animator>();
}

void Character::Ready() { _animator->SetTrigger("Crouch"); }

void Character::PauseGamePlay()
{
    // The ride and the steering check BaseGameMode::Pause themselves; this holds the tween of a
    // crash or a finish.
    _moveSequence.Pause();
    _animator->SetEnabled(false);
}

void Character::ResumeGamePLay()
{
    _moveSequence.Play();
    _animator->SetEnabled(true);
}

// --- Mounting ---

Tween Character::MoveToSuitcase(const Vector3& targetPosition, const Vector3& jumpOffset, bool isPremiumSuitcase)
{
    _isPremiumSuitcase = isPremiumSuitcase;
    _jumpOffset = jumpOffset;
    _animator->SetBool("IsPremium", isPremiumSuitcase);
    _animator->SetSpeed(2);
    const Vector3 approach = targetPosition + Vector3(0, 0, isPremiumSuitcase ? 1.2f : 0.4f);
    // Takes 1.6 seconds for a premium suitcase and 0.8 for the free one. The tween is left to the
    // caller: PauseGamePlay reaches only _moveSequence.
    return Sequence()
        .AppendCallback(*this, [this] { _animator->SetTrigger("Idle"); })
        .Append(MoveTo(Object(), approach, 0.35f).Ease(Ease::Linear))
        .Append(isPremiumSuitcase ? LeapOn(targetPosition) : StepOn(targetPosition))
        .OnCompleted(*this, [this] { _animator->SetSpeed(1); });
}

Tween Character::LeapOn(const Vector3& targetPosition)
{
    const auto land = [this] {
        // The root turns and drops; the figure stays as it has landed.
        _characterContainer->RemoveParent();
        Object().SetLocalRotation(DefaultRotate).SetLocalPositionY(Object().Position().y - PremiumDrop);
        Crouch();
    };
    return Sequence()
        .AppendCallback(*this, [this] { _animator->SetTrigger("Jump"); })
        .AppendInterval(0.5f)
        .Append(TurnBy(_characterContainer, TargetRotationOnSuitcase, 0.45f).Ease(Ease::Linear))
        .Join(JumpTo(Object(), targetPosition + _jumpOffset, 0.4f, 1, 0.45f).Ease(Ease::Linear))
        .AppendCallback(*this, land)
        .AppendInterval(0.3f);
}

Tween Character::StepOn(const Vector3& targetPosition)
{
    constexpr float DurationRotate = 0.3f, DurationMove = 0.15f;
    const auto beginTurn = [this] {
        _animator->SetTrigger("Idle");
        _animator->SetTrigger("Walk");
        _characterContainer->RemoveParent();
    };
    // Root and figure are apart during the turn, so each makes its own 180 degrees. Still nested,
    // the figure would turn by both, a full 360.
    return Sequence()
        .AppendCallback(*this, beginTurn)
        .Append(TurnBy(_characterContainer, TargetRotationOnSuitcase, DurationRotate).Ease(Ease::Linear))
        .Join(TurnBy(Object(), TargetRotationOnSuitcase, DurationRotate).Ease(Ease::Linear))
        .AppendCallback(*this, &Character::Crouch)
        .Append(MoveTo(Object(), targetPosition + Vector3(0, 0, 0.2f), DurationMove))
        .Join(MoveLocalBy(_characterContainer, {0, 0.05f, 0}, DurationMove));
}

void Character::Crouch()
{
    _animator->SetSpeed(1.2f);
    Ready();
    // Both ways of mounting have detached the figure by now. Without this the root would ride off
    // and leave it behind.
    _characterContainer->PutUnder(Object());
}

// --- Riding ---

void Character::Move(const Vector3& targetMove, Ref<SceneObject> finalPoint)
{
    // Only the target's depth counts, as the stop line; the sideways place is left to MoveX.
    _ride = StartRoutine(*this, Ride(targetMove.z, finalPoint));
}

Task<> Character::Ride(float stopLine, Ref<SceneObject> finalPoint)
{
    for (;;) {
        // A pause skips the step but keeps the loop alive, so the ride goes on from the same
        // place.
        if (!BaseGameMode::Pause)
            Object().SetPositionZ(Object().Position().z + FrameTime() * SpeedZ);
        if (Object().Position().z > stopLine)
            break;
        co_await NextFrame();
    }
    // Set before the finish begins, so that a contact beyond the line can no longer make him fall.
    _currentState = CharacterAnimationState::Final;
    _isGameOver = true;
    RanAwayCop();
    // The finish runs on its own, so this routine ends here and OnUpdate takes the wake away.
    LevelComplete(finalPoint).Forget();
}

void Character::MoveX(float inverse)
{
    if (_isGameOver || BaseGameMode::Pause)
        return;
    // A finger that merely rests trembles a little.
    if (!_wasSteered && std::abs(inverse - 0.5f) > 0.05f) {
        _wasSteered = true;
        ScaleTo(_dragSign, 0, 0.2f);
    }
    // The share sets a sideways speed, not a place. With limits of -2 and 2, for example, 0.25
    // gives -1, and subtracting it moves him towards MaxX. The cap of 1 keeps a long frame from
    // making an oversized step.
    const float step = std::lerp(MinX, MaxX, inverse) * std::min(FrameTime() * SpeedX, 1.0f);
    RotationY(inverse);
    Object().SetPositionX(std::clamp(Object().Position().x - step, MinX, MaxX));
}

void Character::RotationY(float inverse)
{
    // A share of 0.5 gives 90, straight ahead; 0.25 gives 112.5 and 0 gives 135.
    Object().SetLocalRotationY(std::lerp(MinRotation, MaxRotation, 1 - inverse));
}

void Character::ResetRotate()
{
    // Once the game is over, the ending turns him itself.
    if (!_isGameOver)
        _rotateSequence = RotateLocal(Object(), DefaultRotate, 0.35f).Ease(Ease::OutQuart);
}

// While he rides, he leans into the curves and leaves a wake.
void Character::OnUpdate()
{
    // Updates may come before Init has fetched the animator.
    if (!_animator)
        return;
    const bool isRiding = !_ride.IsFinished();
    _wake->SetActive(isRiding && !BaseGameMode::Pause);
    const float yaw = isRiding ? Object().LocalEulerAngles().y : DefaultRotate.y;
    // A yaw of 112.5 aims at a lean of 0.75. At 3 a second, going from upright at 0.5 to a full
    // lean takes a sixth of a second; off the ride he returns to 0.5.
    _lean = MoveTowards(_lean, InverseLerp(MinRotation, MaxRotation, yaw), 3 * FrameTime());
    _animator->SetFloat("Lean", _lean);
}

// --- The crash ---

void Character::OnContactEnter(Collider&, Collider& other)
{
    if (_currentState != CharacterAnimationState::Movement)
        return;
    // What he hits is knocked on, clear of a magnet on the suitcase. A train whose side he steers into stays.
    const bool isBeside = other.WorldBounds().Min.z < Object().Position().z - 0.6f;
    // With him at z 10, something whose near edge is at 9 lies behind 9.4 and counts as beside
    // him, so it gets an empty tween. One that begins at 9.8 is pushed 0.8 onwards.
    Fall(isBeside ? Tween() : MoveBy(other.Object(), {0, 0, 0.8f}, 0.3f)).Forget();
}

Task<> Character::Fall(Tween knock)
{
    Fell();
    KillRotate();
    _isGameOver = true;
    VibrationManager::Vibrate(Ambrell::HapticType::MediumImpact);
    // From here on OnContactEnter ignores further contacts, so one crash is not counted twice.
    _currentState = CharacterAnimationState::Fall;
    // Off its parent, the suitcase can slide back while he turns straight.
    _suitcaseTransform->RemoveParent();
    _ride.Stop();
    CharacterFell(Object().Position() - Vector3(0, 0, 2), MaxX, MinX);

    _crashFx->Play();
    _animator->SetBool("IsFallen", true);
    _animator->SetTrigger("JumpOffSuitcase");
    // He lands straight behind the crash, beside the officer.
    _moveSequence = Sequence()
                        .Append(MoveBy(_suitcaseTransform, {0, 0, -0.1f}, 0.25f).Ease(Ease::InSine))
                        .Join(RotateLocal(Object(), DefaultRotate, 0.25f))
                        .Join(knock);
    co_await Delay(500ms);
    _animator->SetTrigger("Defeat");
    co_await Delay(1500ms);
    // LevelCompleted comes two seconds after the crash at the earliest, and not in the middle of a
    // pause.
    co_await WaitOutPause();
    LevelCompleted();
}

// --- The finish ---

Task<> Character::LevelComplete(Ref<SceneObject> finalPoint)
{
    // Switched off so that the jump and the run meet nothing on the way.
    Object().Get<Collider>()->SetEnabled(false);
    _suitcaseTransform->RemoveParent();
    _animator->SetTrigger("JumpOffSuitcase");
    if (_isPremiumSuitcase) {
        _animator->SetSpeed(2);
        _moveSequence = LeapOff();
        co_await _moveSequence;
    } else {
        co_await Delay(300ms);
    }

    _animator->SetSpeed(1);
    _animator->SetTrigger("Turn");
    // A pause that began during the delay above had no tween to hold, so the run starts paused if
    // one is on, and ResumeGamePLay sets it going.
    _moveSequence = RunTo(finalPoint->Position()).SetPaused(BaseGameMode::Pause);
    co_await _moveSequence;
    _animator->SetTrigger("Walk");
    LevelCompleted();
}

// The suitcase turns straight meanwhile, or he would leap into what stands on it.
Tween Character::LeapOff()
{
    // Undoes the height gained in mounting, less 0.05: a jump offset of 0.6 lands him 0.55 lower
    // and 1.05 further on.
    const Vector3 landing = Object().Position() - Vector3(0, _jumpOffset.y - 0.05f, -1.05f);
    return Sequence()
        .Append(RotateTo(_suitcaseTransform, Vector3(0), 0.5f))
        .Append(JumpTo(Object(), landing, 0.6f, 1, 0.5f))
        .AppendInterval(0.45f);
}

Tween Character::RunTo(const Vector3& finalPosition)
{
    const Vector3 stairs = _isPremiumSuitcase ? Vector3(0.9f, -1.4f, 88.81f) : Vector3(1.06f, -1.07f, 88.81f);
    // The premium root hangs below the feet, so its goal is lowered by as much to bring the feet
    // to the final point.
    const Vector3 target = finalPosition - Vector3(0, _isPremiumSuitcase ? PremiumDrop : 0, 0);
    return Sequence()
        .Append(LookAt(Object(), stairs, 0.25f).Ease(Ease::Linear))
        .Join(MoveTo(Object(), target, 0.75f).Ease(Ease::Linear));
}

} // namespace Tarmora::Runner
