#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/SceneObject.h"

namespace Tarmora::LayingPath3D
{

// The seats of a bus: as many square cells as fit between two corners. X counts along the world's z, Y along its x.
class GridController final : public Engine::Component
{
public:
    // Lays the grid out between the corners as they stand now.
    void InstantiateGrid(float cellSize);

    int X() const { return _x; }
    int Y() const { return _y; }
    // The middle of a cell, in the world.
    Engine::Vector3 GetPosition(int x, int y) const;

    static void Describe(Engine::Fields<GridController>& fields);

private:
    Engine::Ref<Engine::SceneObject> _startPoint, _endPoint;

    Engine::Vector3 _start{0};
    float _cellSize = 0;
    int _x = 0, _y = 0;
};

} // namespace Tarmora::LayingPath3D
