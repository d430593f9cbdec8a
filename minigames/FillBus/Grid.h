#pragma once

#include "engine/objects/Vectors.h"

#include <vector>

namespace Tarmora::FillBus
{

struct Cell
{
    // Its corner with the least x and z, in the world.
    Engine::Vector3 Position{0};
};

// Square cells on the ground: rows along z, columns along x.
class Grid
{
public:
    Grid() = default;
    // A negative count is taken as 0.
    Grid(int height, int width, const Engine::Vector3& startPoint, float cellSize);

    int Height() const { return static_cast<int>(_gridArray.size()); }
    int Width() const { return _gridArray.empty() ? 0 : static_cast<int>(_gridArray.front().size()); }
    // By row, then by column.
    const std::vector<std::vector<Cell>>& GridArray() const { return _gridArray; }

private:
    std::vector<std::vector<Cell>> _gridArray;
};

} // namespace Tarmora::FillBus
