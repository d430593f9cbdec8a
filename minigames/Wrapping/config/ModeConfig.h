#pragma once

#include "minigames/Wrapping/config/MaterialsData.h"
#include "minigames/Wrapping/config/OptionConfig.h"

namespace Tarmora::Wrapping
{

// The game's levels, and how each film looks on its roll and on the spool.
class ModeConfig final : public BaseGameModeConfigOptions<OptionConfig>
{
public:
    // The first entry for that film, or null.
    const SpoolMaterialsData* MaterialsData(FilmTypes film) const;

    static void Describe(Engine::Fields<ModeConfig>& fields);

private:
    std::vector<SpoolMaterialsData> _materialsData;
};

} // namespace Tarmora::Wrapping
