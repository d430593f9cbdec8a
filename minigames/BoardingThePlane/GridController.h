#pragma once

#include "engine/objects/SceneObject.h"
#include "minigames/BoardingThePlane/Grid.h"

namespace Tarmora::BoardingThePlane
{

// Divides the floor of a bus into places for its passengers.
class GridController final : public Engine::Component
{
public:
    void InstantiateGrid(float cellSize);
    // How many whole cells fit: rows, and cells in a row.
    glm::ivec2 CalculateHeightAndWidth() const;

    int X() const { return _grid.X(); }
    int Y() const { return _grid.Y(); }
    Engine::Vector3 GetPosition(int x, int y) const { return _grid.At(x, y).Position; }

    static void Describe(Engine::Fields<GridController>& fields);

private:
    // Opposite corners; the end has the greater x and z.
    Engine::Ref<Engine::SceneObject> _startPoint;
    Engine::Ref<Engine::SceneObject> _endPoint;

    float _cellSize = 0;
    Grid _grid;
};

} // namespace Tarmora::BoardingThePlane
