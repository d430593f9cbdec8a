/*
 * Lays out the middles of square cells, row after row, from a corner.
 */
#include "minigames/MovingAroundSalon/Grid.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

Grid::Grid(int x, int y, const Vector3& startPoint, float cellSize) : X(x), Y(y)
{
    for (int row = 0; row < x; ++row) {
        std::vector<Cell>& cells = Array.emplace_back();
        // With the corner at 0 and cells of 2, row 1, column 0 gives (1, 0, 3).
        for (int column = 0; column < y; ++column)
            cells.push_back({startPoint + (Vector3(column, 0, row) + Vector3(0.5f, 0, 0.5f)) * cellSize});
    }
}

} // namespace Tarmora::MovingAroundSalon
