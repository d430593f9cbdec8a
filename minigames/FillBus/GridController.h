#pragma once

#include "core/kit/GridController.h"

namespace Tarmora::FillBus
{

// The places of a crowd: where it waits, or the seats of a vehicle.
class GridController final : public Tarmora::GridController
{
public:
    // The middle of each cell, scattered by at most so much along x and z. The farthest row comes first.
    std::vector<Engine::Vector3> GetPositionsInGrid(float randomFactor) const;
    // The corner of the cell in row i and column j.
    Engine::Vector3 GetWorldPosition(int i, int j) const;

    static void Describe(Engine::Fields<GridController>& fields);
};

} // namespace Tarmora::FillBus
