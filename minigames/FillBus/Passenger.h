#pragma once

#include "engine/animation/Animator.h"
#include "engine/physics/Body.h"
#include "engine/tweens/Tween.h"

#include <vector>

namespace Tarmora::FillBus
{

struct PathSegment
{
    // In the world.
    Engine::Vector3 DestinationPoint{0};
};

// One of the crowd: a body that walks from point to point while it may, to the door, through it and on to a seat.
class Passenger final : public Engine::Component
{
public:
    // Where he stands now is where he steps back to.
    void Init();

    // A point that finds the queue empty is walked to at once, and is queued all the same.
    void AddPathSegment(const PathSegment& pathSegment);
    void ResetPath();
    void SetMovementPossibility(bool state);
    void ResetVelocity() { _velocityVector = Engine::Vector3(0); }
    // The step back to his row. He keeps his place along it.
    Engine::Tween MoveTween();

    void EnablePhysicsInfluence();
    void DisablePhysicsInfluence() { _rigidbody->SetKinematic(true); }
    // After a blast: he steers no more, and goes head over heels with the speed that it gave him.
    void Tumble();

    float MoveSpeed() const { return _moveSpeed; }

    static void Describe(Engine::Fields<Passenger>& fields);

private:
    void OnFixedUpdate() override;
    void FollowPath();
    void Animate(bool isWalking);

    float _moveSpeed = 1;

    Engine::Ref<Engine::Body> _rigidbody;
    Engine::Ref<Engine::Animator> _animator;
    Engine::Vector3 _startPos{0};
    std::vector<PathSegment> _pathSequence;
    PathSegment _currentPathSegment;
    // How many points were taken from the queue.
    int _currentSegment = 0;
    // His direction: of length 1, or 0 while he stands.
    Engine::Vector3 _velocityVector{0};
    bool _canMove = false;
    bool _isTumbling = false;
};

} // namespace Tarmora::FillBus
