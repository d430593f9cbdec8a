/*
 * Keeps thrown things as a stack: PushThing adds at the back, and a tap takes from the back and
 * hands the thing to whoever listens to ThingRestored.
 */
#include "minigames/WeightSuitcases/TrashCan.h"

#include "engine/objects/Values.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

void TrashCan::Describe(Fields<TrashCan>& fields) { fields.Add<&TrashCan::_collider>(); }

bool TrashCan::ContainsThing(const Ref<Thing>& thing) const
{
    return std::ranges::find(_throwedThings, thing) != _throwedThings.end();
}

Ref<Thing> TrashCan::RestoreThing()
{
    const Ref<Thing> last = _throwedThings.back();
    _throwedThings.pop_back();
    return last;
}

void TrashCan::OnPointerClicked()
{
    // RestoreThing calls back() on the vector, which must not be empty.
    if (Active() && !_throwedThings.empty())
        ThingRestored(RestoreThing());
}

} // namespace Tarmora::WeightSuitcases
