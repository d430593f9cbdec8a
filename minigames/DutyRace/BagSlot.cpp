/*
 * Lists only the hand reference as a field; IsEmpty stays out and starts true.
 */
#include "minigames/DutyRace/BagSlot.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void BagSlot::Describe(Fields<BagSlot>& fields) { fields.Add<&BagSlot::Constraint>(); }

} // namespace Tarmora::DutyRace
