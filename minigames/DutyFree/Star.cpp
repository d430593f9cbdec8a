/*
 * Spins a star and, when something with a Hand enters its trigger, reports it and destroys it.
 */
#include "minigames/DutyFree/Star.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "minigames/DutyFree/Hand.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

// One full turn at even speed, so the end of a loop meets the start of the next without a jolt.
void Star::Init() { _rotationSequence = TurnInWorldBy(Object(), {0, 360, 0}, 0.55f).Ease(Ease::Linear).Loops(Endless); }

void Star::OnTriggerEnter(Collider&, Collider& other)
{
    if (!other.Object().Get<Hand>())
        return;
    // Handlers run before the star is destroyed, as StarController still reads its position.
    StarDeleted(*this);
    Destroy(Object());
}

} // namespace Tarmora::DutyFree
