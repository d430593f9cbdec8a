/*
 * Enters the text components in the engine's table of component types, and the effect manager,
 * localization asset and text data in its table of assets.
 */
#include "base/Register.h"

#include "base/FxManager/FxManager.h"
#include "base/Text/Text.h"
#include "base/Text/TextData.h"
#include "base/TextLocalizationCore/Asset.h"
#include "base/TextLocalizationCore/LocalizableText.h"
#include "engine/objects/ComponentType.h"

namespace Ambrell
{

void RegisterBase()
{
    Engine::ComponentTypes::Add<UI::LocalizableText, UI::Text>();
    Engine::AssetTypes::Add<FxManager, Localization::Asset, UI::TextData>();
}

} // namespace Ambrell
