/*
 * Lists the fields of a level and of its items for the engine, along with those that the option
 * has from its base.
 */
#include "minigames/BaggageSorting/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::BaggageSorting
{

using namespace Engine;

void Option::ProductData::Describe(Fields<ProductData>& fields)
{
    fields.Add<&ProductData::ProductType, &ProductData::IsWrapper>();
}

void Option::Describe(Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>()
        .Add<&Option::LeftCharactersType, &Option::RightCharactersType, &Option::ProductList>();
}

} // namespace Tarmora::BaggageSorting
