#pragma once

#include "core/kit/Grid.h"
#include "engine/objects/SceneObject.h"

namespace Tarmora
{

// Divides a floor between two corners into square places: the seats of a bus, the tray of a trolley.
class GridController : public Engine::Component
{
public:
    // Lays the grid out between the corners as they stand now.
    void InstantiateGrid() { InstantiateGrid(_cellSize); }
    void InstantiateGrid(float cellSize);
    // How many whole cells fit: rows, and cells in a row.
    glm::ivec2 CalculateHeightAndWidth() const;

    int X() const { return _grid.X(); }
    int Y() const { return _grid.Y(); }
    Engine::Vector3 GetPosition(int x, int y) const { return _grid.At(x, y).Position; }
    // The middles of all cells, from the end point back to the start.
    std::vector<Engine::Vector3> PositionsFromEnd() const;

    static void Describe(Engine::Fields<GridController>& fields);

protected:
    // Opposite corners; the end has the greater x and z.
    Engine::Ref<Engine::SceneObject> _startPoint;
    Engine::Ref<Engine::SceneObject> _endPoint;
    float _cellSize = 0;

private:
    Grid _grid;
};

} // namespace Tarmora
