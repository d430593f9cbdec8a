#pragma once

#include "engine/graphics/RenderTexture.h"

// A texture that collects the stamps of a brush, and so tells a look where paint or film lies. Where the device lacks
// the format that is asked for, the first that it supports is taken.
namespace Tarmora::SplatMap
{

// An empty one.
std::shared_ptr<Engine::RenderTexture> Create(int width, int height, Engine::RenderTextureFormat format);

// Draws the map onto itself through a brush, by way of a temporary copy in that format. Whoever names the area that
// the stamp covers, in shares of the map, spares the work on the rest.
void Stamp(const std::shared_ptr<Engine::RenderTexture>& map, const Engine::Material& brush,
           Engine::RenderTextureFormat format, const Engine::Rectangle& area = Engine::RenderTexture::Whole);

} // namespace Tarmora::SplatMap
