/*
 * Walks a pooled figure along a list of points and seats it at the end. Init or InitForPreset
 * comes after SetAnimatorController; both store the animator's speed, and Init also the capsule's
 * radius, for OnReleased to put back. MoveTowards sets _isMoving, OnUpdate then steps from point
 * to point, and MoveComplete plays the arrival and raises Completed.
 */
#include "minigames/SeatingPeople/AirplaneCharacter.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "engine/animation/Animator.h"
#include "engine/objects/Angles.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/recycler/Recycler.h"

#include <glm/geometric.hpp>

namespace Tarmora::SeatingPeople
{

using namespace Engine;

using namespace std::chrono_literals;
using Ambrell::UI::Recycler;

void AirplaneCharacter::SetAnimatorController(std::shared_ptr<const AnimatorController> controller)
{
    // Must be called once per loan: a second call would store the replacement as the controller to
    // give back.
    _initController = Animator().Controller();
    Animator().SetController(std::move(controller));
}

void AirplaneCharacter::Init(SeatingPeople::PlaceNumber placeNumber, CharacterType type)
{
    _placeNumber = placeNumber;
    _type = type;
    _initAnimatorSpeed = Animator().Speed();

    if (const Ref<Engine::Collider> collider = Collider3D()) {
        collider->SetEnabled(true);
        _widenedCapsule = dynamic_cast<CapsuleCollider*>(collider.Get());
    }
    if (_widenedCapsule) {
        _initRadius = _widenedCapsule->Radius();
        // Sets the touch area's radius, with the old one kept for the release.
        _widenedCapsule->SetRadius(0.35f);
    }
    _circle = Recycler::Get<CharacterCircle>();
    _circle->Object().PutInto(Object());
}

void AirplaneCharacter::InitForPreset()
{
    // He sits down too fast to be seen at it.
    _initAnimatorSpeed = Animator().Speed();
    Animator().SetSpeed(10);
    Animator().SetBool("Sitting", true);
    // The tenfold speed lasts 0.1 s, about one second of the animation.
    Ambrell::DelayedCall::Run(0.1s, *this, [this] { Animator().SetSpeed(_initAnimatorSpeed); });
}

void AirplaneCharacter::MoveTowards(std::vector<Vector3> points)
{
    if (_circle)
        _circle->Hide();
    // He may pass before the next one, who is to be touched.
    MakeUntouchable();
    // The list must hold a point, since the arrival reads the last one.
    _movePoints = std::move(points);
    for (Vector3& point : _movePoints)
        point.y = Position().y;
    _isMoving = true;
    Animator().SetFloat("Speed", 1);
    Animator().SetSpeed(AnimatorSpeed);
}

void AirplaneCharacter::OnUpdate()
{
    if (!_isMoving)
        return;
    // The last leg is not walked at MoveSpeed. Once the index stands on the last point,
    // MoveComplete covers what is left in 0.15 s.
    if (_currentPointIndex + 1 >= _movePoints.size()) {
        MoveComplete().Forget();
        return;
    }
    const Vector3 next = NextPosition();
    // Without a move there is no direction to face.
    if (next != Position())
        Object().SetRotation(Facing(next - Position())).SetPosition(next);
}

Vector3 AirplaneCharacter::NextPosition()
{
    const float step = static_cast<float>(Clock::FrameTime()) * MoveSpeed;
    const auto distance = [this] { return glm::distance(Position(), _movePoints[_currentPointIndex]); };
    // Points nearer than one step are passed over, so that he does not stall on a dense path.
    while (distance() < step && _currentPointIndex + 1 < _movePoints.size())
        ++_currentPointIndex;
    const Vector3& target = _movePoints[_currentPointIndex];
    // A frame of 0.02 s gives a step of 0.09. With the target 0.36 away he goes a quarter of the
    // way. A distance of zero takes the first branch and is never divided by.
    return distance() <= step ? target : glm::mix(Position(), target, step / distance());
}

Task<> AirplaneCharacter::MoveComplete()
{
    // Cleared before the first wait, or OnUpdate would start the arrival again in the next frame.
    _isMoving = false;
    co_await Sequence()
        .Append(MoveTo(Object(), _movePoints.back(), 0.15f))
        .Append(RotateTo(Object(), Vector3(0), 0.15f));
    Animator().SetSpeed(_initAnimatorSpeed);
    Animator().SetFloat("Speed", 0);
    Animator().SetBool("Sitting", true);
    co_await Delay(100ms);
    Completed(Type());
}

void AirplaneCharacter::OnReleased()
{
    Character::OnReleased();
    Animator().SetSpeed(_initAnimatorSpeed);
    Animator().SetController(_initController);
    if (_widenedCapsule)
        _widenedCapsule->SetRadius(_initRadius);
    // The handlers belong to this level and must not outlive it.
    Selected.Clear();
    Completed.Clear();
    Recycler::Release(std::exchange(_circle, {}));
    Destroy(*this);
}

} // namespace Tarmora::SeatingPeople
