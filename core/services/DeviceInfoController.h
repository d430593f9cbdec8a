#pragma once

#include "engine/graphics/RenderTexture.h"

#include <vector>

namespace Tarmora
{

// What the device can draw with. Whoever can't have the format that it wants takes the first of a list.
class DeviceInfoController
{
public:
    // After the first scene has loaded.
    static void Init();

    static const std::vector<Engine::TextureFormat>& SupportsTextureFormat() { return _textureFormats; }
    static const std::vector<Engine::RenderTextureFormat>& SupportsRenderTextureFormat()
    {
        return _renderTextureFormats;
    }

    static bool IsSupportsTextureFormat(Engine::TextureFormat textureFormat)
    {
        return Engine::IsSupported(textureFormat);
    }
    static bool IsSupportsRenderTextureFormat(Engine::RenderTextureFormat textureFormat)
    {
        return Engine::IsSupported(textureFormat);
    }

private:
    static inline std::vector<Engine::TextureFormat> _textureFormats;
    static inline std::vector<Engine::RenderTextureFormat> _renderTextureFormats;
};

} // namespace Tarmora
