#pragma once

#include "engine/objects/SceneObject.h"
#include "minigames/MovingAroundSalon/Grid.h"

#include <utility>

namespace Tarmora::MovingAroundSalon
{

// Divides the trolley's tray into cells, one for each product.
class GridController final : public Engine::Component
{
public:
    void InstantiateGrid();
    // How many whole rows and columns fit between the corners.
    std::pair<int, int> CalculateHeightAndWidth() const;

    int X() const { return _grid.X; }
    int Y() const { return _grid.Y; }
    // The middle of the cell in row x and column y.
    Engine::Vector3 GetPosition(int x, int y) const;

    static void Describe(Engine::Fields<GridController>& fields);

private:
    // Opposite corners; the start has the smaller x and z.
    Engine::Ref<Engine::SceneObject> _startPoint;
    Engine::Ref<Engine::SceneObject> _endPoint;
    float _cellSize = 1;

    Grid _grid;
};

} // namespace Tarmora::MovingAroundSalon
