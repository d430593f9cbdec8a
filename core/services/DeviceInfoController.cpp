/*
 * Asks the engine about each listed format of two kinds, once, in Init, and keeps the supported
 * ones in the order listed. Before Init both lists are empty.
 */
#include "core/services/DeviceInfoController.h"

#include "engine/objects/EnumNames.h"

namespace Tarmora
{

namespace
{

template<class Format>
std::vector<Format> SupportedOnes()
{
    std::vector<Format> supported;
    for (const auto& [name, format] : Engine::EntriesOf<Format>())
        if (Engine::IsSupported(format))
            supported.push_back(format);
    return supported;
}

} // namespace

void DeviceInfoController::Init()
{
    _textureFormats = SupportedOnes<Engine::TextureFormat>();
    _renderTextureFormats = SupportedOnes<Engine::RenderTextureFormat>();
}

} // namespace Tarmora
