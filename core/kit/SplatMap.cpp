/*
 * Creates render textures in a format the device supports and stamps a brush onto them, reading
 * from a temporary copy.
 */
#include "core/kit/SplatMap.h"

#include "core/services/DeviceInfoController.h"

#include <algorithm>

namespace Tarmora::SplatMap
{

using namespace Engine;

namespace
{

RenderTextureFormat Supported(RenderTextureFormat format)
{
    const auto& supported = DeviceInfoController::SupportsRenderTextureFormat();
    // An empty list rules nothing out: the format is then taken as asked.
    return supported.empty() || std::ranges::count(supported, format) > 0 ? format : supported.front();
}

} // namespace

std::shared_ptr<RenderTexture> Create(int width, int height, RenderTextureFormat format)
{
    return std::make_shared<RenderTexture>(width, height, Supported(format));
}

void Stamp(const std::shared_ptr<RenderTexture>& map, const Material& brush, RenderTextureFormat format,
           const Rectangle& area)
{
    const auto before = RenderTexture::Temporary(map->Width(), map->Height(), Supported(format));
    // Only the area is copied, so the draw below must keep to the same one.
    before->Copy(map, area);
    map->Draw(before, brush, area);
}

} // namespace Tarmora::SplatMap
