#include "base/Register.h"

#include "base/Ads/Advertisements.h"
#include "base/Effects/FxManager.h"
#include "base/Localization/Asset.h"
#include "base/Localization/LocalizableText.h"
#include "base/Localization/TextLocalization.h"
#include "base/MainThreadHelper.h"
#include "base/ScreenUtility.h"
#include "base/Text/Text.h"
#include "base/Text/TextData.h"
#include "engine/objects/ComponentType.h"

namespace Ambrell
{

void RegisterBase()
{
    Engine::ComponentTypes::Add<UI::LocalizableText, UI::Text>();
    Engine::AssetTypes::Add<FxManager, Localization::Asset, UI::TextData>();
}

void ResetBase()
{
    Localization::TextLocalization::Reset();
    MainThreadHelper::Reset();
    ScreenUtility::Reset();
    Services::Advertisements::Reset();
    UI::TextData::RuntimeQuads.clear();
}

} // namespace Ambrell
