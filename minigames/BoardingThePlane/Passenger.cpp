/*
 * Moves one passenger along his line, frame by frame, until he boards or meets somebody of another
 * crowd. SetMoving switches animation, body and collider together, so that they agree with
 * _isMoving. Both endings stop him through it and then raise an event, Completed or Faced, which
 * tells the listeners the result.
 */
#include "minigames/BoardingThePlane/Passenger.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"

#include <algorithm>
#include <glm/geometric.hpp>
#include <utility>

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

void Passenger::Describe(Fields<Passenger>& fields) { fields.Add<&Passenger::TopPoint>(); }

// Has to run before any move, since SetMoving uses the components that are fetched here.
void Passenger::Init(CharacterType type, int busNumber)
{
    _look = type;
    _busNumber = busNumber;
    _animator = Object().Get<Animator>();
    // So that a crowd doesn't move in step.
    _animator->SetSpeed(Random::Real(0.75f, 1.25f));
    _rigidbody = Object().Get<Body>();
    _collider = Object().Get<Collider>();
    SetMoving(false);
}

void Passenger::SetMoving(bool isMoving)
{
    _isMoving = isMoving;
    _animator->SetFloat("Speed", isMoving ? MoveSpeedAnimation : 0);
    _rigidbody->SetKinematic(!isMoving);
    _collider->SetEnabled(isMoving);
}

void Passenger::StartMove(const std::vector<Vector3>& points, double late)
{
    _late = late;
    _movePoints = points;
    for (Vector3& point : _movePoints)
        point.y = Object().Position().y;
    SetMoving(true);
}

void Passenger::OnUpdate()
{
    if (!_isMoving || BaseGameMode::Pause || BaseGameMode::SkippedLevel)
        return;
    // With three points he boards once the index is 2. A line of one point or none ends here too,
    // so NextPosition never indexes an empty list.
    if (_currentPointIndex + 1 >= _movePoints.size()) {
        MoveComplete();
        return;
    }
    const Vector3 next = NextPosition();
    // Only the level part of the way counts, so he stays upright. Without any there is no
    // direction to face.
    if (const Vector3 way = (next - Object().Position()) * Vector3(1, 0, 1); way != Vector3(0))
        Object().SetRotation(Facing(way));
    Object().SetPosition(next);
}

Vector3 Passenger::NextPosition()
{
    Vector3 position = Object().Position();
    // A long frame has several steps, so that bends are cut no shorter than usual.
    for (double left = Clock::FrameTime() + std::exchange(_late, 0); left > 0; left -= Clock::Step) {
        // A frame of 0.04 seconds makes two steps of a sixtieth, 0.5 units each, and a rest of 0.2
        // units: 1.2 in all, as 30 a second demands.
        const float step = static_cast<float>(std::min(left, Clock::Step)) * MoveSpeed;
        while (_currentPointIndex + 1 < _movePoints.size() &&
               glm::distance(position, _movePoints[_currentPointIndex]) < step)
            ++_currentPointIndex;
        position = MoveTowards(position, _movePoints[_currentPointIndex], step);
    }
    return position;
}

void Passenger::MoveComplete()
{
    // Makes sure that Completed is raised once at most, however often this is called.
    if (std::exchange(_isTargetFound, true))
        return;
    SetMoving(false);
    Hide();
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    Completed(_look);
}

void Passenger::OnContactEnter(Collider&, Collider& other)
{
    const Ref<Passenger> passenger = other.Object().Get<Passenger>();
    if (!passenger || passenger->_busNumber == _busNumber)
        return;
    // This also switches the collider off.
    StopMove();
    ShowFacedAnimation();
    Faced(*this);
}

void Passenger::ShowFacedAnimation()
{
    if (std::exchange(_showFacedAnimation, true))
        return;
    const Vector3 angles = Object().LocalEulerAngles();
    RotateLocal(Object(), {-90, angles.y, angles.z}, 0.35f).Ease(Ease::InQuad);
}

} // namespace Tarmora::BoardingThePlane
