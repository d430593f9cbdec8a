/*
 * Makes the concrete UI classes known to the engine: components, which sit on scene objects, go to
 * ComponentTypes, and assets to AssetTypes. Has to run before data that names one of them is read.
 * A new class needs its header above and a place in the matching call.
 */
#include "ui/Register.h"

#include "engine/objects/Asset.h"
#include "engine/objects/ComponentType.h"
#include "ui/elements/BoxCollider2DScaler.h"
#include "ui/elements/Mask.h"
#include "ui/elements/SpriteRendererResizer.h"
#include "ui/images/Image.h"
#include "ui/input/CameraAnchor.h"
#include "ui/input/UICamera.h"
#include "ui/lists/HorizontalListView.h"
#include "ui/lists/VerticalListView.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/Config.h"
#include "ui/views/LayerManager.h"
#include "ui/widgets/BaseButton.h"
#include "ui/widgets/CheckBox.h"
#include "ui/widgets/InputField.h"
#include "ui/widgets/PressMotion.h"
#include "ui/widgets/ProgressBar.h"
#include "ui/widgets/ScrollBar.h"
#include "ui/widgets/Slider.h"
#include "ui/widgets/TabView.h"
#include "ui/widgets/Toggle.h"

namespace Ambrell::UI
{

void RegisterUi()
{
    Engine::ComponentTypes::Add<BoxCollider2DScaler, Mask, SpriteRendererResizer, Image, UICamera, CameraAnchor>();
    Engine::ComponentTypes::Add<VerticalListView, HorizontalListView, ListElement>();
    Engine::ComponentTypes::Add<BaseButton, CheckBox, Toggle, ToggleIndicator, PressMotion>();
    Engine::ComponentTypes::Add<Handle, InputField, ProgressBar, ScrollBar, Slider, Tab, TabContent, TabView>();
    // These aren't components of an object but assets, so they go into a list of their own.
    Engine::AssetTypes::Add<Config, LayerManager, Recycler>();
}

} // namespace Ambrell::UI
