#include "minigames/FillBus/GridController.h"

#include "engine/objects/Values.h"
#include "engine/platform/Random.h"

namespace Tarmora::FillBus
{

using namespace Engine;

void GridController::Describe(Fields<GridController>& fields)
{
    fields.Add<&GridController::_startPoint, &GridController::_endPoint, &GridController::_cellSize>();
}

void GridController::InstantiateGrid()
{
    const Vector3 cells = (_endPoint->Position() - _startPoint->Position()) / _cellSize;
    _grid = Grid(static_cast<int>(cells.z), static_cast<int>(cells.x), _startPoint->Position(), _cellSize);
}

std::vector<Vector3> GridController::GetPositionsInGrid(float randomFactor) const
{
    std::vector<Vector3> positions;
    for (auto row = _grid.GridArray().rbegin(); row != _grid.GridArray().rend(); ++row) {
        for (const Cell& cell : *row) {
            const float x = _cellSize / 2 + Random::Real(-randomFactor, randomFactor);
            const float z = _cellSize / 2 + Random::Real(-randomFactor, randomFactor);
            positions.push_back(cell.Position + Vector3(x, 0, z));
        }
    }
    return positions;
}

Vector3 GridController::GetWorldPosition(int i, int j) const
{
    return _startPoint->Position() + Vector3(j, 0, i) * _cellSize;
}

} // namespace Tarmora::FillBus
