/*
 * Creates square masks that repeat at their edges, and draws a brush over what a mask already
 * holds.
 */
#include "minigames/Wrapping/spool/PaintMask.h"

#include "core/services/DeviceInfoController.h"

namespace Tarmora::Wrapping::PaintMask
{

using namespace Engine;

namespace
{

constexpr int Size = 256;

RenderTextureFormat Supported(RenderTextureFormat format)
{
    const auto& supported = DeviceInfoController::SupportsRenderTextureFormat();
    // An empty list means that nothing is known, so the wanted format is taken as it is.
    return supported.empty() || std::ranges::count(supported, format) > 0 ? format : supported.front();
}

} // namespace

std::shared_ptr<RenderTexture> Create(RenderTextureFormat format)
{
    auto mask = std::make_shared<RenderTexture>(Size, Size, Supported(format));
    mask->SetWrap(WrapMode::Repeat);
    return mask;
}

void Stamp(const std::shared_ptr<RenderTexture>& mask, const Material& brush, RenderTextureFormat format)
{
    // The brush reads the old picture while the mask is written, and a texture can't reliably be
    // both at once, hence the copy.
    const std::shared_ptr<RenderTexture> before = RenderTexture::Temporary(Size, Size, Supported(format));
    before->Copy(mask);
    mask->Draw(before, brush);
}

} // namespace Tarmora::Wrapping::PaintMask
