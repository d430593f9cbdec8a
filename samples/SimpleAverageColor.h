#pragma once

#include "engine/graphics/Color32.h"

#include <span>

// Means over the first pixel of a picture and every step-th after it. Without any samples they are 0.
namespace Tarmora::SimpleAverageColor
{

// 0 to 1.
float GetAvgOpacity(std::span<const Engine::Color32> pixels, std::size_t step);
float GetAvgRedColor(std::span<const Engine::Color32> pixels, std::size_t step);

// Each colour counts as much as it is opaque; the alpha is the plain mean.
Engine::Color SimpleAlgorithm(std::span<const Engine::Color> colors, std::size_t step);

} // namespace Tarmora::SimpleAverageColor
