/*
 * Makes the config known to the engine as an asset type, and the classes of this minigame that sit
 * on scene objects as component types.
 */
#include "minigames/StencilDrawing/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/StencilDrawing/GameMode.h"

namespace Tarmora::StencilDrawing
{

void Register()
{
    Engine::AssetTypes::Add<GameModeConfig>();
    Engine::ComponentTypes::Add<GameMode, GameController, StencilController, StencilPanel, StencilButton,
                                PictureStencil, Stencil, BrushBucketController, Brush, PaintBucket, Suitcase>();
}

} // namespace Tarmora::StencilDrawing
