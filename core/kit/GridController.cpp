/*
 * Measures the floor between two corners in whole cells and builds a Grid from it, which then
 * answers for positions. Until InstantiateGrid has run, the grid is empty.
 */
#include "core/kit/GridController.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

using namespace Engine;

void GridController::Describe(Fields<GridController>& fields)
{
    fields.Add<&GridController::_startPoint, &GridController::_endPoint, &GridController::_cellSize>();
}

void GridController::InstantiateGrid(float cellSize)
{
    // Stored first, because CalculateHeightAndWidth divides by the field.
    _cellSize = cellSize;
    const glm::ivec2 size = CalculateHeightAndWidth();
    _grid = Grid(size.x, size.y, _startPoint->Position(), cellSize);
}

glm::ivec2 GridController::CalculateHeightAndWidth() const
{
    if (_cellSize <= 0)
        return {0, 0};
    const Vector3 cells = (_endPoint->Position() - _startPoint->Position()) / _cellSize;
    // The cast drops a part cell: 2.7 along z with cells of 0.5 is 5.4, so 5 rows.
    return {static_cast<int>(cells.z), static_cast<int>(cells.x)};
}

std::vector<Vector3> GridController::PositionsFromEnd() const
{
    std::vector<Vector3> positions;
    for (int row = X() - 1; row >= 0; --row)
        for (int column = Y() - 1; column >= 0; --column)
            positions.push_back(GetPosition(row, column));
    return positions;
}

} // namespace Tarmora
