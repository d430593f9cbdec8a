/*
 * Divides the space between two corner objects into square cells and gives the middle of each.
 */
#include "minigames/LayingPath3D/GridController.h"

#include "engine/objects/Values.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

void GridController::Describe(Fields<GridController>& fields)
{
    fields.Add<&GridController::_startPoint, &GridController::_endPoint>();
}

void GridController::InstantiateGrid(float cellSize)
{
    _cellSize = cellSize;
    _start = _startPoint->Position();
    // A cell size of zero or less gives a grid without cells.
    const Vector3 cells = cellSize > 0 ? (_endPoint->Position() - _start) / cellSize : Vector3(0);
    // The cast drops a part of a cell: 3.9 becomes 3.
    _x = static_cast<int>(cells.z);
    _y = static_cast<int>(cells.x);
}

Vector3 GridController::GetPosition(int x, int y) const
{
    // From a start at 0 with cells of 2, cell (1, 0) has its middle at x 1, z 3.
    return _start + (Vector3(y, 0, x) + Vector3(0.5f, 0, 0.5f)) * _cellSize;
}

} // namespace Tarmora::LayingPath3D
