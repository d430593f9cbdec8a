#include "minigames/FillBus/Passenger.h"

#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"
#include "minigames/FillBus/Tumbling.h"

#include <glm/geometric.hpp>

namespace Tarmora::FillBus
{

using namespace Engine;

namespace
{

// The outer door point is taken from the queue first, then the inner one, then the seat.
constexpr int SeatSegment = 3;
constexpr float SeatReach = 0.1f;
constexpr float DoorReach = 0.94f;

// Speed gained downwards in a step, on top of gravity: a high flight must be over before the crowd is frozen.
constexpr float ExtraFall = 19.0f / 60;
// Only after a blast, so that he comes to rest where he lands.
constexpr float GroundFriction = 1;

} // namespace

void Passenger::Describe(Fields<Passenger>& fields) { fields.Add<&Passenger::_moveSpeed>(); }

void Passenger::Init()
{
    _rigidbody = Object().Get<Body>();
    _animator = Object().Get<Animator>();
    _startPos = Object().Position();
    _pathSequence.reserve(SeatSegment);
}

void Passenger::AddPathSegment(const PathSegment& pathSegment)
{
    if (_pathSequence.empty())
        _currentPathSegment = pathSegment;
    _pathSequence.push_back(pathSegment);
}

void Passenger::ResetPath()
{
    _pathSequence.clear();
    _currentSegment = 0;
    SetMovementPossibility(false);
}

void Passenger::SetMovementPossibility(bool state)
{
    _canMove = state;
    if (!state)
        ResetVelocity();
}

Tween Passenger::MoveTween() { return MoveTo(Object(), {Object().Position().x, _startPos.y, _startPos.z}, 0.25f); }

void Passenger::EnablePhysicsInfluence()
{
    _rigidbody->SetKinematic(false);
    ResetVelocity();
}

void Passenger::Tumble()
{
    _isTumbling = true;
    Object().Get<Collider>()->SetFriction(GroundFriction);
    StartTumbling(*_rigidbody);
    Animate(false);
}

void Passenger::OnFixedUpdate()
{
    if (_isTumbling) {
        _rigidbody->SetVelocity(_rigidbody->Velocity() - Vector3(0, ExtraFall, 0));
        return;
    }
    FollowPath();
    _rigidbody->SetVelocity(_moveSpeed * _velocityVector);
    Animate(_canMove && !_pathSequence.empty());
}

void Passenger::FollowPath()
{
    const Vector3 position = Object().Position();
    const float reach = _currentSegment == SeatSegment ? SeatReach : DoorReach;
    if (!_pathSequence.empty() && glm::distance(position, _currentPathSegment.DestinationPoint) < reach) {
        _currentPathSegment = _pathSequence.front();
        _pathSequence.erase(_pathSequence.begin());
        ++_currentSegment;
    }

    const Vector3 way = _currentPathSegment.DestinationPoint - position;
    _velocityVector = _canMove && glm::length(way) > 1e-5f ? glm::normalize(way) : Vector3(0);
}

void Passenger::Animate(bool isWalking)
{
    if (!isWalking)
        _animator->Play("Take 001");
    _animator->SetFloat("Speed", isWalking ? 1 : 0);
}

} // namespace Tarmora::FillBus
