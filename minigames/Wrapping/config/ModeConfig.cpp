/*
 * Registers the film looks beside the base's options, and finds one by a linear search.
 */
#include "minigames/Wrapping/config/ModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::Wrapping
{

void ModeConfig::Describe(Engine::Fields<ModeConfig>& fields)
{
    fields.Base<BaseGameModeConfigOptions>().Add<&ModeConfig::_materialsData>();
}

const SpoolMaterialsData* ModeConfig::MaterialsData(FilmTypes film) const
{
    const auto entry = std::ranges::find(_materialsData, film, &SpoolMaterialsData::FilmType);
    // The pointer leads into the vector, and holds only while that isn't changed.
    return entry == _materialsData.end() ? nullptr : &*entry;
}

} // namespace Tarmora::Wrapping
