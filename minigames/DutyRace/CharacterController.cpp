/*
 * Moves the runner's figure along the road each frame and reports what it touches. While he is
 * moving and the game isn't paused, OnUpdate reads the finger, turns the figure and then advances
 * it, so that the drag measured in a frame already steers that frame. Touches arrive through the
 * figure's trigger event and leave as one of three events. Init has to come before StartMove,
 * since it supplies the road and the effect.
 */
#include "minigames/DutyRace/CharacterController.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/tasks/Waits.h"

namespace Tarmora::DutyRace
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr Vector3 MoveFxOffset{0, 0, 10};

// A drag that is nearly straight up or down has none.
Direction DirectionOf(Vector2 drag)
{
    // A finger that hasn't moved has length 0, which the second test would let through, hence the
    // first. Otherwise x must be at least 2.5% of the length: a drag of (2, 100) gives None, one
    // of (3, 100) gives Right.
    if (drag.x == 0 || std::abs(drag.x) < 0.025f * glm::length(drag))
        return Direction::None;
    return drag.x > 0 ? Direction::Right : Direction::Left;
}

} // namespace

void CharacterController::Describe(Fields<CharacterController>& fields)
{
    using C = CharacterController;
    fields.Add<&C::CollectorGoods, &C::_character, &C::_speed, &C::_rotationOffset, &C::_moveXCoefficient>();
}

void CharacterController::Init(const std::vector<BagData>& bagData, const SceneObject& bagTemplate, VertexPath path,
                               float widthRoad, ParticleSystem& moveFx)
{
    _moveFx = moveFx;
    moveFx.Object().PutUnder(Object());
    _roadPath = std::move(path);
    _halfWidthRoad = widthRoad / 2;
    // Each turn is added to these angles and not to the current ones, so it can't build up from
    // frame to frame.
    _initAngles = CharacterTransform().LocalEulerAngles();
    _character->EnteredTrigger.Add<&CharacterController::OnEnteredTrigger>(*this);
    SetWeightForHands(DutyRaceCharacter::MaxWeightForHands, false);
    CollectorGoods->Init(bagData, bagTemplate);
}

void CharacterController::StartMove()
{
    _isMoving = true;
    _character->StartMove();
    _moveFx->Play();
}

Task<> CharacterController::CompleteMove()
{
    _isMoving = false;
    _character->StopMove();
    _moveFx->Stop();
    ResetMoveData();
    co_await Delay(100ms);
    SetWeightForHands(0, true);
}

Task<> CharacterController::ChangeStorage(Ref<BaseStorageItems> storage)
{
    CollectorGoods->ChangeStorage(*storage, true);
    if (storage->StorageType() != TypeStorageLocation::Basket)
        co_return;
    // Bags are tossed first; the pose for carrying the basket starts only when that wait is over.
    co_await _character->StartAnimationMovingPackages();
    _character->RunOutstretchedArmsAnimation();
}

void CharacterController::Resume()
{
    _character->ResumeAnimator();
    // A pause before the first tap or after the finish must not start the effect.
    if (_isMoving)
        _moveFx->Play();
}

void CharacterController::OnUpdate()
{
    if (BaseGameMode::Pause || !_isMoving)
        return;
    ReadPointer();
    SetRotation(_currentDirection);
    Advance(static_cast<float>(Clock::FrameTime()));
    // The effect's parent stays at the start, so it has to be moved along by hand.
    _moveFx->Object().SetPosition(CharacterTransform().Position() + MoveFxOffset);
}

// Goes by whether the finger is down, since it may have been lifted or put down during a pause.
void CharacterController::ReadPointer()
{
    if (!Pointer::IsHeld()) {
        ResetMoveData();
        return;
    }
    // The second test covers a finger that was already down when he started or when a pause ended.
    // It steers from where it is now, with a distance of 0.
    if (Pointer::WentDown() || !_startTouchPosition)
        _startTouchPosition = Pointer::Place();
    _distance = Pointer::Place() - *_startTouchPosition;
    _currentDirection = DirectionOf(_distance);
}

void CharacterController::ResetMoveData()
{
    _startTouchPosition.reset();
    _distance = Vector2(0);
    _currentDirection = Direction::None;
}

void CharacterController::SetRotation(Direction direction)
{
    Vector3 angles = _initAngles;
    if (direction != Direction::None)
        angles.y += direction == Direction::Right ? _rotationOffset : -_rotationOffset;
    _character->SetRotation(FromAngles(angles));
}

// A bend doesn't carry him along: only the road's edge pushes him.
void CharacterController::Advance(float seconds)
{
    _distanceTravelled += seconds * _speed;
    const Vector3 middle = _roadPath.PointAt(_distanceTravelled);
    // Measured along x, a slanting road is wider.
    const float reach = _halfWidthRoad / std::abs(_roadPath.NormalAt(_distanceTravelled).x);
    const Vector3 place = CharacterTransform().Position();
    // A finger 100 units to the right, at 0.0075, moves him 0.75 units a second. This uses the raw
    // distance, so a drag too steep to turn him still shifts him a little.
    const float x = place.x + _distance.x * _moveXCoefficient * seconds;
    CharacterTransform().SetPosition({std::clamp(x, middle.x - reach, middle.x + reach), place.y, middle.z});
}

void CharacterController::OnEnteredTrigger(Collider& other)
{
    const SceneObject& object = other.Object();
    if (object.Tag() == "Finish")
        Complete();
    else if (const Ref<Thing> thing = object.Get<Thing>())
        ItemFound(*thing);
    else if (const Ref<BaseStorageItems> storage = object.Get<BaseStorageItems>())
        StorageFound(*storage);
}

} // namespace Tarmora::DutyRace
