/*
 * Moves the hand to a bribe and back, and swaps its open and grabbing shapes by scaling one of
 * them to zero.
 */
#include "minigames/WeightSuitcases/BribersHand.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

void BribersHand::Describe(Fields<BribersHand>& fields)
{
    fields.Add<&BribersHand::_hand1, &BribersHand::_hand2, &BribersHand::_initScale>();
}

Tween BribersHand::Show(const Vector3& position)
{
    SetGrabbing(false);
    return MoveTo(Object(), position, 0.5f).Ease(Ease::OutQuad);
}

// The delay holds back only the motion, not the change of shape. The hand leaves quickly in z and
// slowly in x, so its way back is a curve.
Tween BribersHand::PickUp(float delay)
{
    SetGrabbing(true);
    return Sequence()
        .Append(MoveZ(Object(), HidePositionZ, 0.5f).Ease(Ease::OutSine))
        .Join(MoveX(Object(), _hidePositionX, 0.5f).Ease(Ease::InSine))
        .Delay(delay);
}

void BribersHand::Hide()
{
    SetGrabbing(false);
    Object().SetPositionZ(HidePositionZ);
}

void BribersHand::SetGrabbing(bool isGrabbing)
{
    _hand1->SetLocalScale(isGrabbing ? Vector3(0) : _initScale);
    _hand2->SetLocalScale(isGrabbing ? _initScale : Vector3(0));
}

} // namespace Tarmora::WeightSuitcases
