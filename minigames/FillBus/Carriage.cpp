/*
 * Adds trotting horses and turning wheels to a vehicle's drives. Each drive starts with
 * SetMoving(true), and the base's completion handlers, overridden here, end the motion before the
 * base goes on, so it is over when Arrived is raised.
 */
#include "minigames/FillBus/Carriage.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FillBus
{

using namespace Engine;

namespace
{

constexpr float RotateDuration = 4;

} // namespace

void Carriage::Describe(Fields<Carriage>& fields)
{
    fields.Base<Bus>()
        .Add<&Carriage::_startMoveInterval, &Carriage::_horseAnimators, &Carriage::_wheelsTransforms,
             &Carriage::_wheelTargetRotate>();
}

Tween Carriage::PlayArrivalAnimation()
{
    SetMoving(true);
    return Sequence().AppendInterval(_startMoveInterval).Append(Bus::PlayArrivalAnimation());
}

void Carriage::MoveComplete()
{
    SetMoving(false);
    Bus::MoveComplete();
}

void Carriage::PlayLeaveAnimation()
{
    SetMoving(true);
    Bus::PlayLeaveAnimation();
}

void Carriage::LeaveComplete()
{
    SetMoving(false);
    Bus::LeaveComplete();
}

void Carriage::SetMoving(bool isMoving)
{
    for (const Ref<Animator>& horse : _horseAnimators)
        horse->SetBool("IsMove", isMoving);
    // A turn that still runs is dropped first, so that two never act on the same wheels.
    _wheelsRotateSequence.Kill();
    if (!isMoving)
        return;

    const TweenSequence turn = Sequence();
    // The default of -1440 degrees in 4 seconds is one full turn a second at an even speed.
    for (const Ref<SceneObject>& wheel : _wheelsTransforms)
        turn.Join(TurnInWorldBy(wheel, _wheelTargetRotate, RotateDuration).Ease(Ease::Linear));
    _wheelsRotateSequence = turn.OnEnded(*this, &Carriage::StraightenWheels);
}

void Carriage::StraightenWheels()
{
    for (const Ref<SceneObject>& wheel : _wheelsTransforms)
        wheel->SetRotation(Vector3(0));
}

} // namespace Tarmora::FillBus
