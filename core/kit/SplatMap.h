#pragma once

#include "engine/graphics/RenderTexture.h"

// A texture that collects the stamps of a brush, and so tells a look where paint or film lies. Where the device lacks
// the format that is asked for, the first that it supports is taken.
namespace Tarmora::SplatMap
{

// An empty one.
std::shared_ptr<Engine::RenderTexture> Create(int width, int height, Engine::RenderTextureFormat format);

// Draws the map onto itself through a brush, by way of a temporary copy in that format.
void Stamp(const std::shared_ptr<Engine::RenderTexture>& map, const Engine::Material& brush,
           Engine::RenderTextureFormat format);

} // namespace Tarmora::SplatMap
