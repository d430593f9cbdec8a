/*
 * Works out each cell's middle once, row after row, and finds it again from row and column.
 */
#include "core/kit/Grid.h"

#include <algorithm>

namespace Tarmora
{

using namespace Engine;

Grid::Grid(int x, int y, const Vector3& startPoint, float cellSize) : _x(std::max(x, 0)), _y(std::max(y, 0))
{
    for (int row = 0; row < _x; ++row)
        for (int column = 0; column < _y; ++column)
            _cells.push_back({startPoint + (Vector3(column, 0, row) + Vector3(0.5f, 0, 0.5f)) * cellSize});
}

const Cell& Grid::At(int row, int column) const
{
    // With 4 cells in a row, row 2 and column 1 give 9. at throws past the end.
    const int index = row * _y + column;
    return _cells.at(static_cast<std::size_t>(index));
}

} // namespace Tarmora
