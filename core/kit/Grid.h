#pragma once

#include "engine/objects/Vectors.h"

#include <vector>

namespace Tarmora
{

struct Cell
{
    // Of its middle, in the world.
    Engine::Vector3 Position;
};

// Square cells on a floor: X rows along the world's z, each of Y cells along its x.
class Grid
{
public:
    Grid() = default;
    // The start point is the outer corner of the first cell. A negative count gives no cells.
    Grid(int x, int y, const Engine::Vector3& startPoint, float cellSize);

    int X() const { return _x; }
    int Y() const { return _y; }
    const Cell& At(int row, int column) const;

private:
    int _x = 0, _y = 0;
    // Row after row.
    std::vector<Cell> _cells;
};

} // namespace Tarmora
