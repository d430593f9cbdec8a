/*
 * Measures the area between two corner markers, fills it with cells and hands out their middles.
 * Until InstantiateGrid has run, the grid has no cells.
 */
#include "minigames/MovingAroundSalon/GridController.h"

#include "engine/objects/Values.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

void GridController::Describe(Fields<GridController>& fields)
{
    fields.Add<&GridController::_startPoint, &GridController::_endPoint, &GridController::_cellSize>();
}

std::pair<int, int> GridController::CalculateHeightAndWidth() const
{
    const Vector3 cells = (_endPoint->Position() - _startPoint->Position()) / _cellSize;
    // The cast drops the fraction: 2.6 by 1.9 with cells of 0.5 gives 5 rows and 3 columns.
    return {static_cast<int>(cells.z), static_cast<int>(cells.x)};
}

void GridController::InstantiateGrid()
{
    const auto [rows, columns] = CalculateHeightAndWidth();
    _grid = Grid(rows, columns, _startPoint->Position(), _cellSize);
}

Vector3 GridController::GetPosition(int x, int y) const
{
    // A row or column outside the grid throws.
    return _grid.Array.at(static_cast<std::size_t>(x)).at(static_cast<std::size_t>(y)).Position;
}

} // namespace Tarmora::MovingAroundSalon
