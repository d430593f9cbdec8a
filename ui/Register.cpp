#include "ui/Register.h"

#include "engine/objects/Asset.h"
#include "engine/objects/ComponentType.h"
#include "ui/elements/BoxCollider2DScaler.h"
#include "ui/elements/Mask.h"
#include "ui/elements/SpriteRendererResizer.h"
#include "ui/input/CameraAnchor.h"
#include "ui/input/CameraManager.h"
#include "ui/input/UICamera.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/Config.h"
#include "ui/views/LayerManager.h"

namespace Ambrell::UI
{

void RegisterUi()
{
    Engine::ComponentTypes::Add<BoxCollider2DScaler, Mask, SpriteRendererResizer, UICamera, CameraAnchor>();
    Engine::AssetTypes::Add<Config, LayerManager, Recycler>();
}

void ResetUi() { CameraManager::Reset(); }

} // namespace Ambrell::UI
