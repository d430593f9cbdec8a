#pragma once

#include "engine/objects/Component.h"
#include "minigames/FillBus/Grid.h"

namespace Tarmora::FillBus
{

// The places between two markers: where the crowd waits, or the seats of a vehicle.
class GridController final : public Engine::Component
{
public:
    // As many whole cells as fit between the markers, where these stand now.
    void InstantiateGrid();
    // The middle of each cell, scattered by at most so much along x and z. The farthest row comes first.
    std::vector<Engine::Vector3> GetPositionsInGrid(float randomFactor) const;
    // The corner of the cell in row i and column j.
    Engine::Vector3 GetWorldPosition(int i, int j) const;

    static void Describe(Engine::Fields<GridController>& fields);

private:
    // The end has the larger x and z.
    Engine::Ref<Engine::SceneObject> _startPoint, _endPoint;
    float _cellSize = 1;

    Grid _grid;
};

} // namespace Tarmora::FillBus
