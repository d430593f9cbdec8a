/*
 * Tells the engine which members of the level data are described fields, from single pictures up
 * to the whole config.
 */
#include "minigames/StencilDrawing/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::StencilDrawing
{

using Engine::Fields;

void PictureStencilData::Describe(Fields<PictureStencilData>& fields)
{
    fields.Add<&PictureStencilData::Type, &PictureStencilData::IsPremium>();
}

void Option::Describe(Fields<Option>& fields)
{
    // Takes in the base's fields before its own. A member added to Option needs an entry here as
    // well, or the description doesn't know it.
    fields.Base<BaseGameModeOption>()
        .Add<&Option::SuitcaseTemplate, &Option::SuitcaseTexture, &Option::TableColor, &Option::DistanceBetweenButtons,
             &Option::StencilsPosition, &Option::Stencils>();
}

void GameModeConfig::PictureStencilInfo::Describe(Fields<PictureStencilInfo>& fields)
{
    using Self = PictureStencilInfo;
    fields.Add<&Self::Type, &Self::Template, &Self::Button, &Self::BrushSize>();
}

void GameModeConfig::Describe(Fields<GameModeConfig>& fields)
{
    fields.Base<BaseGameModeConfigOptions<Option>>().Add<&GameModeConfig::StencilsInfo>();
}

} // namespace Tarmora::StencilDrawing
