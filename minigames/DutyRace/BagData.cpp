/*
 * Lists a bag's four values, among them its side and color, as engine fields.
 */
#include "minigames/DutyRace/BagData.h"

#include "engine/objects/Values.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void BagData::Describe(Fields<BagData>& fields)
{
    fields.Add<&BagData::Side, &BagData::MaxWeight, &BagData::Color, &BagData::ConstraintOffset>();
}

} // namespace Tarmora::DutyRace
