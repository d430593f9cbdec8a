#pragma once

#include "engine/objects/Vectors.h"

#include <vector>

namespace Tarmora::MovingAroundSalon
{

struct Cell
{
    // Of its middle, in the world.
    Engine::Vector3 Position;
};

// Square cells, laid out flat from a corner.
struct Grid
{
    Grid() = default;
    Grid(int x, int y, const Engine::Vector3& startPoint, float cellSize);

    // How many rows along z, and how many columns along x.
    int X = 0;
    int Y = 0;
    // By row, then by column.
    std::vector<std::vector<Cell>> Array;
};

} // namespace Tarmora::MovingAroundSalon
