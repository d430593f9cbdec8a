#include "base/Register.h"

#include "base/Text/Text.h"
#include "base/Text/TextData.h"
#include "engine/objects/Asset.h"
#include "engine/objects/ComponentType.h"

namespace Ambrell
{

void RegisterBase()
{
    Engine::ComponentTypes::Add<UI::Text>();
    Engine::AssetTypes::Add<UI::TextData>();
}

} // namespace Ambrell
