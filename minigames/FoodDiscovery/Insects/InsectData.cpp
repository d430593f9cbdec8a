/*
 * Describes the two fields that pair an insect's type with its template.
 */
#include "minigames/FoodDiscovery/Insects/InsectData.h"

#include "engine/objects/Values.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void InsectData::Describe(Fields<InsectData>& fields) { fields.Add<&InsectData::InsectType, &InsectData::Insect>(); }

} // namespace Tarmora::FoodDiscovery
