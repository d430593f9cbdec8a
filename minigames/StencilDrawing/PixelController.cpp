/*
 * Measures painted area on a grid of cells. Create fits the grid to the layer's texture
 * coordinates, SetBrushData sets the stamp's size, and each call of GetPercentageFilling adds a
 * stamp to the marks left by earlier ones.
 */
#include "minigames/StencilDrawing/PixelController.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>

namespace Tarmora::StencilDrawing
{

using Engine::Vector2;

void PixelController::Create(std::span<const Vector2> uvList, int textureWidth, int textureHeight)
{
    _textureSize = Vector2(textureWidth, textureHeight);
    // An empty list gives a box without size, and so a grid without cells.
    _min = _max = uvList.empty() ? Vector2(0) : uvList.front();
    for (const Vector2& uv : uvList) {
        _min = glm::min(_min, uv);
        _max = glm::max(_max, uv);
    }
    const Vector2 texels = (_max - _min) * _textureSize;
    _arraySizeX = static_cast<int>(texels.x);
    _arraySizeY = static_cast<int>(texels.y);
    _array.assign(static_cast<std::size_t>(_arraySizeX) * _arraySizeY, 0);
    _countPainted = 0;
}

void PixelController::SetBrushData(const Vector2& brushSize) { _halfBrushSize = brushSize / _textureSize * 0.5f; }

std::pair<int, int> PixelController::CalculateArrayIndex(const Vector2& coord) const
{
    // With a box from 0.25 to 0.75 on a texture 256 wide there are 128 columns. A stamp of 32
    // texels at 0.5 reaches from column 48 up to, but not including, 80.
    const Vector2 cell = glm::ceil((coord - _min) / (_max - _min) * Vector2(_arraySizeX, _arraySizeY));
    return {static_cast<int>(cell.x), static_cast<int>(cell.y)};
}

float PixelController::GetPercentageFilling(const Vector2& textureCoord)
{
    // Also avoids dividing by the size of an empty box or by a count of zero.
    if (_array.empty())
        return 0;
    const auto [left, bottom] = CalculateArrayIndex(textureCoord - _halfBrushSize);
    const auto [right, top] = CalculateArrayIndex(textureCoord + _halfBrushSize);
    // A stamp wholly beside the grid gives an empty range, since end is never below first.
    const int first = std::clamp(left, 0, _arraySizeX), end = std::clamp(right, first, _arraySizeX);
    for (int y = std::max(bottom, 0); y < std::min(top, _arraySizeY); ++y) {
        const auto row = _array.begin() + static_cast<std::ptrdiff_t>(y) * _arraySizeX;
        // Counted before the fill, so cells painted earlier don't count twice.
        _countPainted += std::count(row + first, row + end, 0);
        std::fill(row + first, row + end, 1);
    }
    return static_cast<float>(_countPainted) / static_cast<float>(_array.size());
}

} // namespace Tarmora::StencilDrawing
