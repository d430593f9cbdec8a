#include "minigames/BaggageSorting/Character.h"

#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::BaggageSorting
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr float MoveTime = 0.35f, StepTime = 0.25f, RotationTime = 0.25f, LeaveTime = 1;

// The way out of the right queue; that of the left one is its opposite.
const Vector3 LeavePosition(2.3f, 0, -0.7f);
const Vector3 LeaveLeftRotation(0, 225, 0), LeaveRightRotation(0, 135, 0);

// A throw runs through its clip up to the wind-up, back to the start, and then quickly on to the end. These are places
// in the clip, and shares of it a second.
constexpr float WindUpValue = 0.23f, ThrowTurnValue = 0.15f, ThrowCompleteValue = 0.05f;
constexpr float ThrowSpeed = 1.2f, ThrowExitSpeed = 3;
const Vector3 ThrowRotate(0, 20, 0);

float FrameTime() { return static_cast<float>(Clock::FrameTime()); }

} // namespace

void Character::Describe(Fields<Character>& fields)
{
    fields.Add<&Character::characterType, &Character::_handTransform>();
}

// The pool has already ended its tweens and its throw.
void Character::OnReleased()
{
    BecomeIdle();
    _currentDirection = Direction::None;
    Object().PutInto({});
}

void Character::BecomeIdle()
{
    _currentState = State::Idle;
    _canGive = false;
}

// --- On foot ---

Task<> Character::Move(Vector3 endPosition, float time)
{
    Animator().SetFloat("Speed", 1);
    co_await MoveLocal(Object(), endPosition, time).Ease(Ease::Linear);
    Animator().SetFloat("Speed", 0);
}

Tween Character::Rotate(const Vector3& rotation)
{
    return RotateLocal(Object(), rotation, RotationTime).Ease(Ease::InOutCubic);
}

Task<> Character::MoveAndRotate(Vector3 endPosition, Vector3 endRotation, std::function<void()> completed)
{
    co_await Move(endPosition, MoveTime);
    co_await Rotate(endRotation);
    if (completed)
        completed();
}

void Character::Step(const Vector3& endPosition) { Move(endPosition, StepTime).Forget(); }

Task<> Character::RotateAndLeave(Direction direction)
{
    const bool isLeft = direction == Direction::Left;
    co_await Rotate(isLeft ? LeaveLeftRotation : LeaveRightRotation);
    Animator().SetTrigger("GoAway");
    MoveLocalBy(Object(), isLeft ? -LeavePosition : LeavePosition, LeaveTime)
        .Ease(Ease::Linear)
        .OnCompleted(*this, [this] { Animator().SetTrigger("ResetTriger"); });
}

// --- With the hand ---

// No coroutine itself, since every frame of a drag calls it.
Task<> Character::Give()
{
    if (_currentState == State::Give)
        return {};
    _currentState = State::Give;
    Animator().SetTrigger("Give");
    return GetReady();
}

Task<> Character::GetReady()
{
    co_await Delay(100ms);
    _canGive = true;
}

void Character::ResetGive()
{
    if (_currentState == State::Idle)
        return;
    BecomeIdle();
    Animator().SetTrigger("ResetGive");
}

void Character::SetThrowState(std::function<void()> completed) { StartRoutine(*this, Throw(std::move(completed))); }

Task<> Character::Throw(std::function<void()> completed)
{
    const Vector3 startRotation = Rotation();
    float pose = 0;
    while (pose < WindUpValue) {
        Animator().SetFloat("ThrowSpeed", pose);
        pose += FrameTime() * ThrowSpeed;
        co_await NextFrame();
    }

    Tween turn;
    for (bool hasTurned = false; pose >= 0;) {
        pose -= FrameTime() * ThrowSpeed;
        co_await NextFrame();
        Animator().SetFloat("ThrowSpeed", pose);
        if (pose <= ThrowTurnValue && !std::exchange(hasTurned, true))
            turn = Rotate(startRotation + (_currentDirection == Direction::Right ? ThrowRotate : -ThrowRotate));
        if (pose <= ThrowCompleteValue && completed)
            completed();
    }

    while (pose <= 1) {
        pose += FrameTime() * ThrowExitSpeed;
        co_await NextFrame();
        Animator().SetFloat("ThrowSpeed", pose);
    }
    if (turn.IsPlaying())
        co_await NextFrame();
    Rotate(startRotation);
    co_await NextFrame();
    BecomeIdle();
}

} // namespace Tarmora::BaggageSorting
