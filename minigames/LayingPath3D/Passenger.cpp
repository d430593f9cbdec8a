/*
 * Moves a figure along a list of points, a step each frame, then hides him and raises Completed.
 * StartMove or Board sets him off; OnUpdate then chooses between one more step and the end of the
 * walk. Board differs only in that the figure also shrinks on the last stretch. PopUp is for
 * afterwards and works on the animated figure alone, not on the object that walked.
 */
#include "minigames/LayingPath3D/Passenger.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

namespace
{

constexpr float AnimationSpeed = 3;
// Units a second.
constexpr float MoveSpeed = 30;
constexpr float ShrinkingWay = 3, DoorHeight = 1.5f;
// Of the feet: with the hat just under water, and with the ring on it.
constexpr float DivingHeight = -5.5f, SwimmingHeight = -2.2f;

} // namespace

void Passenger::Describe(Fields<Passenger>& fields) { fields.Add<&Passenger::_animator, &Passenger::_swimRing>(); }

void Passenger::Board(const std::vector<Vector3>& points)
{
    _isBoarding = true;
    // Kept before the walk, because Shrink scales from this size in each frame and not from the
    // last result.
    _size = _animator->Object().LocalScale();
    StartMove(points);
}

void Passenger::StartMove(const std::vector<Vector3>& points)
{
    _movePoints = points;
    // A gap of 4 to the first point gives -4, so the sum of the steps comes to about 0 there. The
    // list must not be empty.
    _walkedWay = -glm::distance(Object().Position(), points.front());
    _animator->SetFloat("Speed", AnimationSpeed);
    _isMoving = true;
}

void Passenger::PauseGamePlay()
{
    // OnUpdate halts the walk by itself in a pause; only the animation has to be stopped here.
    if (_isMoving)
        _animator->SetFloat("Speed", 0);
}

void Passenger::ResumeGamePlay()
{
    if (_isMoving)
        _animator->SetFloat("Speed", AnimationSpeed);
}

void Passenger::OnUpdate()
{
    if (!_isMoving || BaseGameMode::Pause)
        return;
    if (IsLastPointNext())
        EndWalk();
    else
        Walk(static_cast<float>(Clock::FrameTime()) * MoveSpeed);
}

void Passenger::Walk(float step)
{
    const Vector3 position = Object().Position();
    // Skips each point that is nearer than one step, so a long frame can't make him turn back. At
    // 0.02 s a step is 0.6, and points closer than that are passed over. The last point is never
    // skipped.
    while (!IsLastPointNext() && glm::distance(position, _movePoints[_currentPointIndex]) < step)
        ++_currentPointIndex;

    const Vector3 next = MoveTowards(position, _movePoints[_currentPointIndex], step);
    // Only the flat part of the way turns him, so he stays upright; a zero heading has no
    // direction and leaves his rotation alone.
    if (const Vector3 heading(next.x - position.x, 0, next.z - position.z); heading != Vector3(0))
        Object().SetRotation(Facing(heading));
    Object().SetPosition(next);
    _walkedWay += glm::distance(position, next);
    if (_isBoarding && _currentPointIndex + 2 >= _movePoints.size())
        Shrink(glm::distance(next, _movePoints[_movePoints.size() - 2]));
}

void Passenger::Shrink(float wayLeft)
{
    // With 1.5 of the 3 units left the share is 0.5: half the size, and 0.75 up. Farther away it
    // stays at 1.
    const float share = std::min(wayLeft / ShrinkingWay, 1.0f);
    _animator->Object().SetLocalScale(_size * share).SetLocalPositionY((1 - share) * DoorHeight);
}

void Passenger::EndWalk()
{
    _isMoving = false;
    _animator->SetFloat("Speed", 0);
    Object().SetActive(false);
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact, false);
    // Raised last, so that listeners find him already stopped and hidden.
    Completed();
}

void Passenger::PopUp(const Vector3& way)
{
    SceneObject& figure = _animator->Object();
    // His own object was switched off at the end of the walk, so the figure moves up to the parent
    // to be seen.
    figure.PutUnder(Object().Parent()).SetRotation(Facing(way)).SetPositionY(DivingHeight);
    _swimRing->SetActive(true);
    _animator->SetTrigger("Swim");
    MoveY(figure, SwimmingHeight, 0.35f).Ease(Ease::OutBack);
    // The way is an offset, not a target: (2, 0, -1) drifts 2 along x and -1 along z while he
    // rises.
    MoveX(figure, figure.Position().x + way.x, 1.2f).Ease(Ease::OutCubic);
    MoveZ(figure, figure.Position().z + way.z, 1.2f).Ease(Ease::OutCubic);
}

} // namespace Tarmora::LayingPath3D
