/*
 * Lists the ticket's two references as fields; both accessors dereference them without a check.
 */
#include "minigames/WeightSuitcases/Ticket.h"

#include "engine/objects/Values.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

void Ticket::Describe(Fields<Ticket>& fields) { fields.Add<&Ticket::_labelTargetTransform, &Ticket::_maxWeightText>(); }

} // namespace Tarmora::WeightSuitcases
