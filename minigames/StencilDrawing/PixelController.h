#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>
#include <span>
#include <utility>
#include <vector>

namespace Tarmora::StencilDrawing
{

// Counts how much of a layer is painted, without asking the graphics device: a grid with one cell for each texel in
// the box round the layer's texture coordinates.
class PixelController
{
public:
    void Create(std::span<const Engine::Vector2> uvList, int textureWidth, int textureHeight);
    // The stamp's rectangle, in texels.
    void SetBrushData(const Engine::Vector2& brushSize);
    // Marks the cells under a stamp with its middle there, and returns the share of all cells that are marked.
    float GetPercentageFilling(const Engine::Vector2& textureCoord);
    // Column and row, rounded up. They may lie outside the grid.
    std::pair<int, int> CalculateArrayIndex(const Engine::Vector2& coord) const;

private:
    Engine::Vector2 _min{0, 0}, _max{0, 0};
    Engine::Vector2 _textureSize{1, 1};
    Engine::Vector2 _halfBrushSize{0, 0};
    int _arraySizeX = 0, _arraySizeY = 0;
    // Row after row; 1 where there is paint.
    std::vector<std::uint8_t> _array;
    std::ptrdiff_t _countPainted = 0;
};

} // namespace Tarmora::StencilDrawing
