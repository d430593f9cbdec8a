/*
 * Describes a lunch's fields on top of those of the base option: the foods, the seat texture, the
 * insects and the garbage flag.
 */
#include "minigames/FoodDiscovery/Option.h"

#include "engine/graphics/Texture.h"
#include "engine/objects/Values.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Option::Describe(Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>();
    fields.Add<&Option::_containerOrPizza, &Option::_sodaOrTea, &Option::_packetOrGrapes, &Option::_premiumFood,
               &Option::_seatTexture, &Option::_insectTypes, &Option::IsGarbage>();
}

} // namespace Tarmora::FoodDiscovery
