#pragma once

#include "engine/graphics/RenderTexture.h"

// What says where film lies on a thing. The spool and its prototype paint into one.
namespace Tarmora::Wrapping::PaintMask
{

// An empty one that goes round its seam: in that format, or else in the first that the device supports.
std::shared_ptr<Engine::RenderTexture> Create(Engine::RenderTextureFormat format);

// Draws the mask onto itself through a brush, by way of a temporary copy in that format.
void Stamp(const std::shared_ptr<Engine::RenderTexture>& mask, const Engine::Material& brush,
           Engine::RenderTextureFormat format);

} // namespace Tarmora::Wrapping::PaintMask
