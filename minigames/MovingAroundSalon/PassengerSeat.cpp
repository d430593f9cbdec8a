/*
 * Runs one seat: whom it holds, the bubble with his order, and how a throw at it ends. Init hides
 * the bubble and SetActivePassengerSeat fills it with a model; both must come before ShowBubble,
 * since the pulse that follows works on that model. GetJumpPointData picks the throw's end point
 * and times the passenger's reaction with the same duration. Offsets are measured for a seat on
 * the right, and the side's sign mirrors them.
 */
#include "minigames/MovingAroundSalon/PassengerSeat.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

void PassengerSeat::Describe(Fields<PassengerSeat>& fields)
{
    fields.Base<BaseRayCastTarget>();
    fields.Add<&PassengerSeat::_seatNumber, &PassengerSeat::_side, &PassengerSeat::_passengerParent,
               &PassengerSeat::_bubble, &PassengerSeat::_thrownBounds, &PassengerSeat::_productOffset,
               &PassengerSeat::_startModelBubbleLocalPosition>();
}

void PassengerSeat::Init()
{
    // Read before the bubble shrinks to 0, because ShowBubble grows it back to this; a second call
    // would remember 0.
    _bubbleScale = _bubble->LocalScale();
    _bubble->SetLocalScale(0);
}

void PassengerSeat::SetActivePassengerSeat(const SceneObject& bubble)
{
    // On the left the sign turns the default offset of 0.3 in x into -0.3.
    _modelBubbleTransform = Copy(bubble, _bubble).PutInto(_bubble, _startModelBubbleLocalPosition * SideSign());
}

void PassengerSeat::SetCharacter(Passenger& passenger, const CharacterData& passengerData)
{
    _passenger = passenger;
    _characterType = passengerData.CharacterType;
    passenger.Init(*_passengerParent, passengerData.CharacterAnimatorController);
}

void PassengerSeat::ShowBubble()
{
    _bubbleTween = ScaleTo(_bubble, _bubbleScale, BubbleDuration)
                       .Ease(Ease::OutBack)
                       .OnCompleted(*this, &PassengerSeat::PlayLoopBounceAnimation);
}

void PassengerSeat::PlayLoopBounceAnimation()
{
    const Vector3 scale = _modelBubbleTransform->LocalScale() * TargetScaleCoefficient;
    _bounceSequence = ScaleTo(_modelBubbleTransform, scale, BounceLoopDuration)
                          .Ease(Ease::InOutSine)
                          .Loops(Endless, Loop::BackAndForth);
}

void PassengerSeat::HideBubble()
{
    _bounceSequence.Kill();
    _bubbleTween = ScaleTo(_bubble, 0, BubbleDuration).Ease(Ease::OutBack);
}

Vector3 PassengerSeat::GetDropPositionInTable() const
{
    // With the default offset, a right seat at x 2, y 1 gives x 1.9, y 1.23; a left one gives x
    // 2.1.
    return Position() - Vector3(_productOffset.x * SideSign(), _productOffset.y, Size3D().z + ThrowPointOffsetZ);
}

// Call it once for a throw: it draws the outcome anew and schedules the passenger's reaction.
JumpPointData PassengerSeat::GetJumpPointData(bool isMoveTable)
{
    if (Random::Whole(0, 2) == 1 || isMoveTable) {
        ReactAfter(RightThrownDuration, &Passenger::PlayRightThrownAnimation);
        return {true, RightThrownJumpPower, RightThrownDuration, GetDropPositionInTable()};
    }
    const auto& [min, max] = _thrownBounds;
    const Vector3 point{Random::Real(min.x, max.x), Random::Real(min.y, max.y), min.z};
    ReactAfter(DefeatDuration, &Passenger::PlayDefeatAnimation);
    // A lower point gets a higher arc: with the top at 1.5, a point at 1.1 gives 0.6.
    return {false, max.y - point.y + MinJumpPower, DefeatDuration, point};
}

void PassengerSeat::ReactAfter(float seconds, void (Passenger::*reaction)()) const
{
    if (Passenger* passenger = _passenger.Get())
        Ambrell::DelayedCall::Run(Seconds(seconds), *passenger, [passenger, reaction] { (passenger->*reaction)(); });
}

// The passenger needs pause and resume in turns, so don't send the same value twice running.
void PassengerSeat::SetPaused(bool isPaused) const
{
    if (_passenger)
        _passenger->SetPaused(isPaused);
    _bounceSequence.SetPaused(isPaused);
    _bubbleTween.SetPaused(isPaused);
}

} // namespace Tarmora::MovingAroundSalon
