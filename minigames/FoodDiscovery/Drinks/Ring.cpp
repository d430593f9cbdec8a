/*
 * Tilts the ring by the share of the pull, and ends the drag once the angle has wrapped past 360
 * degrees.
 */
#include "minigames/FoodDiscovery/Drinks/Ring.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Degrees. It lies flat at the first, and a whole pull takes it just beyond 360.
constexpr float StartRotationX = 282;
constexpr float OffsetRotationX = 25;
constexpr float InverseCoefficient = 80;
constexpr float TargetRotationX = 12;

} // namespace

void Ring::Describe(Fields<Ring>& fields) { fields.Base<Handle>().Add<&Ring::_coverTransform>(); }

void Ring::IdleAnimation()
{
    // An endless sway ends only by being killed, and the callback then puts the ring back at 282
    // so that the pull starts from flat.
    OwnMotion = RotateLocal(Object(), {StartRotationX + OffsetRotationX, 0, 0}, 0.5f)
                    .Loops(Endless, Loop::BackAndForth)
                    .OnEnded(*this, [this] { Object().SetLocalRotationX(StartRotationX); });
}

void Ring::OnPulled(float share)
{
    const float angleBefore = Object().LocalEulerAngles().x;
    Object().SetLocalRotationX(StartRotationX + InverseCoefficient * share);
    // A share of 0.97 gives 359.6 and the pull goes on; 1 gives 362, which reads as 2. The angle
    // was read before this call's turn, so the end comes one call later.
    if (angleBefore >= TargetRotationX)
        return;
    _coverTransform->SetActive(false);
    SetStateCollider(false);
    DragEnded();
}

} // namespace Tarmora::FoodDiscovery
