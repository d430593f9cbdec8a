/*
 * Lets the finger lift a thing and decides at the release whether it is thrown or drops back. A
 * throw raises ItemThrown, and the listener then picks MoveToTrash or GiveAway; a drop starts the
 * way back, which ends in Returned. RestoreThing fetches the thing back later. _moveSequence holds
 * the latest larger move and _wayBack the whole return with its steps. While _wayBack runs the
 * thing is out of reach, so no press can break into it.
 */
#include "minigames/WeightSuitcases/Thing.h"

#include "core/VibrationManager.h"
#include "core/kit/DragPlane.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/WeightSuitcases/Suitcase.h"
#include "minigames/WeightSuitcases/Trail.h"
#include "ui/input/CameraManager.h"

#include <utility>

namespace Tarmora::WeightSuitcases
{

using namespace Engine;
using Ambrell::HapticType;
using Ambrell::UI::CameraManager;

namespace
{

constexpr float FirstUpperScaleCoefficient = 1.06f, FirstLowerScaleCoefficient = 0.94f;
constexpr float SecondUpperScaleCoefficient = 1.03f, SecondLowerScaleCoefficient = 0.97f;
constexpr Vector3 Squashed{FirstUpperScaleCoefficient, FirstLowerScaleCoefficient, FirstUpperScaleCoefficient};
constexpr Vector3 Stretched{SecondLowerScaleCoefficient, SecondUpperScaleCoefficient, SecondLowerScaleCoefficient};
constexpr float MoveToTrashDuration = 0.5f;
constexpr float RestoreDuration = 0.4f;
constexpr float SelectionDuration = 0.35f;
constexpr float ReturnInStartPositionSpeed = 10;
constexpr float MaxDistance = 50;

// In the world: where a throw lands, and the corners of the area in which a dragged thing floats.
constexpr Vector3 TargetThrow{1.18f, 1.85f, 5.45f};
constexpr Vector3 DragMin{-0.74f, 4, -1}, DragMax{0.54f, 4, 2.2f};

} // namespace

void Thing::Describe(Fields<Thing>& fields) { fields.Add<&Thing::_thingType>(); }

void Thing::OnCreated()
{
    _rigidbody = Object().Get<Body>();
    _collider3D = Object().Get<Engine::Collider>();
    // Measured while the thing still lies untouched in the suitcase, because the ways back end at
    // these values.
    _size3D = _collider3D->WorldBounds().Size();
    _startPosition = LocalPosition();
    _startRotation = Rotation();
    _startScale = Scale();
    _initLayer = Object().Layer();
    _camera = CameraManager::GetCamera(Object());
    SetLoose(false);
}

void Thing::Run() { _isRun = true; }

Task<> Thing::Settle()
{
    _isRun = false;
    // The way back goes first, since it starts several moves in turn and waiting for one of them
    // would end too early. The second wait covers a flight to the bin.
    co_await _wayBack;
    co_await _moveSequence;
}

void Thing::SetLayer(int layer)
{
    Object().SetLayer(layer);
    // The drag reckons the finger's place with this camera, so it has to change with the layer.
    _camera = CameraManager::GetCamera(layer);
}

void Thing::SetLoose(bool isLoose)
{
    _rigidbody->SetKinematic(!isLoose);
    _collider3D->SetTouchOnly(!isLoose);
}

// --- The finger ---

void Thing::OnPointerPressed()
{
    if (!IsInReach())
        return;
    _isHeld = true;
    _pressedTime = Clock::RealTime();
    _pressedFrame = Clock::Frame();
    // Otherwise a release without any drag could count the last step of an earlier drag as a
    // flick.
    _deltaMove = Vector3(0);
    ShownMoveCollider(true);
    VibrationManager::Vibrate(HapticType::LightImpact);

    // Measured before the squash changes the bounds. A thing 0.3 high gets a point 0.6 above it.
    const Vector3 handOffset{0, 2 * _collider3D->WorldBounds().Size().y, 0};
    // Not kept in _moveSequence, so a release doesn't cut it off and Taken still comes after 0.2
    // s.
    Sequence()
        .Append(ScaleTo(Object(), _startScale * Squashed, 0.1f).Ease(Ease::InOutSine))
        .Append(ScaleTo(Object(), _startScale, 0.1f).Ease(Ease::InOutSine))
        .OnCompleted(*this, [this, handOffset] { Taken(*this, Position() + handOffset, TargetThrow); });
}

void Thing::OnPointerHeld()
{
    if (!_isHeld || !IsInReach() || !CanDrag)
        return;
    const Vector3 finger = PointOnDragPlane(*_camera, Pointer::Position(), MaxDistance).value_or(Vector3(0));
    // Both corners have a height of 4, so the thing floats level. A finger at x = 1 holds it at
    // 0.54.
    const Vector3 position = Trail(Position(), glm::clamp(finger, DragMin, DragMax));
    // Taken before the position is set. It is the step of the trailing thing, not of the finger,
    // and the release reads its z as a flick.
    _deltaMove = position - Position();
    SetPosition(position);
}

void Thing::OnPointerReleased()
{
    // The hold is cleared even if the thing has gone out of reach meanwhile, so a later release
    // can't act on an old press.
    if (!std::exchange(_isHeld, false) || !IsInReach())
        return;
    // Keeps the thing from being grabbed on its way. Each way switches the collider on again
    // itself.
    SetStateCollider(false);
    ShownMoveCollider(false);
    if (IsReleaseAThrow()) {
        ItemThrown(*this);
    } else {
        VibrationManager::Vibrate(HapticType::Selection);
        _wayBack = ReturnInStartPosition();
    }
}

bool Thing::IsReleaseAThrow() const
{
    // Where frames are long, a tap may take two of them.
    const bool isShort = Clock::RealTime() - _pressedTime <= 0.12 || Clock::Frame() - _pressedFrame <= 2;
    const bool isQuickTap = UseButtonBehaviour && isShort;
    const bool isFarAway = Position().z > 0.9f;
    const bool isFlicked = _deltaMove.z > 0.03f;
    // One reason is enough. With dragging allowed, a release at z = 1.2 throws; at 0.5 the thing
    // drops back unless its last step was above 0.03 or quick taps count.
    return isQuickTap || !CanDrag || isFarAway || isFlicked;
}

// --- Out of the suitcase ---

Tween Thing::MoveToTrash()
{
    CharacterGotAngry(_thingType);
    ThrownThing(*this);
    _isInSuitcase = false;

    // It shrinks, so that the bin holds a whole level's things; not before the squash of the press is over.
    const Vector3 tumble{Random::Real(300, 400), Random::Real(-60, 60), Random::Real(-40, 40)};
    // The shrinking runs from 0.25 to 0.5 s and so ends with the jump, just before physics takes
    // over.
    _moveSequence = Sequence()
                        .Append(JumpTo(Object(), TargetThrow, 1.6f, 1, MoveToTrashDuration).Ease(Ease::OutPulse))
                        .Join(TurnInWorldBy(Object(), tumble, MoveToTrashDuration).Ease(Ease::Linear))
                        .Insert(0.25f, ScaleTo(Object(), _startScale * 0.85f, 0.25f))
                        .OnCompleted(*this, &Thing::DropIntoTrash);
    return _moveSequence;
}

void Thing::DropIntoTrash()
{
    _isRemoved = true;
    SetStateCollider(true);
    // Free of the suitcase, the thing stays in the bin when the suitcase moves away.
    Object().RemoveParent();
    SetEnabled(false);
    // Has to come before the velocity, which doesn't carry a kinematic body.
    SetLoose(true);
    // On into the far half, where the front wall doesn't hide it.
    _rigidbody->SetVelocity({Random::Real(-1.5f, 1.5f), 0.5f, Random::Real(0.8f, 2)});
}

Tween Thing::GiveAway()
{
    // Marked first because the collider goes on at once, while the thing is still rising;
    // IsInReach now refuses it.
    _isRemoved = true;
    SetStateCollider(true);
    SetEnabled(false);
    // The target is local to the suitcase, so the parent is removed only at the end.
    _moveSequence = MoveLocal(Object(), _startPosition + Vector3(0, 0.7f, 0), SelectionDuration)
                        .Ease(Ease::OutPulse)
                        .OnCompleted(*this, [this] { Object().RemoveParent(); });
    return _moveSequence;
}

// --- Back into it ---

Task<> Thing::ReturnInStartPosition()
{
    // First level across to above its place, then straight down in PlayDropAnimation. It goes by
    // speed, not duration: 2 units at 10 per second take 0.2 s.
    const Vector3 abovePlace{_startPosition.x, LocalPosition().y, _startPosition.z};
    _moveSequence = MoveLocal(Object(), abovePlace, AtSpeed(ReturnInStartPositionSpeed)).Ease(Ease::InQuad);
    co_await _moveSequence;
    co_await PlayDropAnimation();
    Returned(*this);
    SetStateCollider(true);
}

Task<> Thing::RestoreThing(Suitcase& suitcase, float delay, bool isEnableCollider)
{
    // A second call during a way back joins it, and its own delay and collider choice are dropped.
    // Starting another would add the weight to the suitcase's account twice.
    if (_wayBack.IsFinished())
        _wayBack = JumpBack(suitcase, delay, isEnableCollider);
    return _wayBack;
}

Task<> Thing::JumpBack(Ref<Suitcase> suitcase, float delay, bool isEnableCollider)
{
    // A flight to the bin must end first, or DropIntoTrash would let the thing loose again on its
    // way home.
    co_await _moveSequence;
    suitcase->RestoreThing(*this);
    // Physics has to let go before the tween moves the thing, and the parent must be set before
    // the local targets below apply.
    SetLoose(false);
    SetParent(suitcase->ItemsContainer());

    const Vector3 abovePlace = _startPosition + Vector3(0, 0.5f, 0);
    _moveSequence = Sequence()
                        .Append(JumpLocal(Object(), abovePlace, 1, 1, RestoreDuration).Ease(Ease::InQuad))
                        .Join(RotateLocal(Object(), _startRotation, 0.3f))
                        .Join(ScaleTo(Object(), _startScale, 0.3f))
                        .Delay(delay);
    co_await _moveSequence;
    co_await PlayDropAnimation();

    Returned(*this);
    // Suitcase::SetStateCollider passes over the thing until the next line, so the caller's choice
    // decides here.
    SetStateCollider(isEnableCollider);
    _isInSuitcase = true;
    _isRemoved = false;
    SetEnabled(true);
}

Tween Thing::PlayDropAnimation()
{
    // Moves only the height, as the callers have already brought x and z over the place. Landing
    // and wobble take 0.35 + 0.1 + 0.1 + 0.15 = 0.7 s.
    _moveSequence = Sequence()
                        .Append(MoveLocalY(Object(), _startPosition.y, SelectionDuration).Ease(Ease::OutSine))
                        .Append(ScaleTo(Object(), _startScale * Squashed, 0.1f).Ease(Ease::OutSine))
                        .Append(ScaleTo(Object(), _startScale * Stretched, 0.1f).Ease(Ease::InOutSine))
                        .Append(ScaleTo(Object(), _startScale, 0.15f).Ease(Ease::InOutSine));
    return _moveSequence;
}

} // namespace Tarmora::WeightSuitcases
