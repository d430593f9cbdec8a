/*
 * Builds the cell corners row by row: with cells of size 2, row 1 and column 3 starts at (6, 0, 2)
 * from the start point.
 */
#include "minigames/FillBus/Grid.h"

namespace Tarmora::FillBus
{

Grid::Grid(int height, int width, const Engine::Vector3& startPoint, float cellSize)
{
    for (int i = 0; i < height; ++i) {
        std::vector<Cell>& row = _gridArray.emplace_back();
        for (int j = 0; j < width; ++j)
            row.push_back({startPoint + Engine::Vector3(j, 0, i) * cellSize});
    }
}

} // namespace Tarmora::FillBus
