#pragma once

#include "core/kit/SplatMap.h"

// What says where film lies on a thing. The spool and the sample FilmSpool paint into one.
namespace Tarmora::Wrapping::PaintMask
{

// An empty one that goes round its seam.
inline std::shared_ptr<Engine::RenderTexture> Create(Engine::RenderTextureFormat format)
{
    constexpr int Size = 256;
    auto mask = SplatMap::Create(Size, Size, format);
    mask->SetWrap(Engine::WrapMode::Repeat);
    return mask;
}

} // namespace Tarmora::Wrapping::PaintMask
