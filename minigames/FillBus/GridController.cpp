/*
 * Turns grid cells into world points, either scattered places for a whole crowd or the bare corner
 * of one cell.
 */
#include "minigames/FillBus/GridController.h"

#include "engine/objects/Values.h"
#include "engine/platform/Random.h"

namespace Tarmora::FillBus
{

using namespace Engine;

void GridController::Describe(Fields<GridController>& fields) { fields.Base<Tarmora::GridController>(); }

std::vector<Vector3> GridController::GetPositionsInGrid(float randomFactor) const
{
    std::vector<Vector3> positions;
    // With X() at 3 the rows come as 2, 1, 0; callers that take places in turn rely on this order.
    for (int i = X() - 1; i >= 0; --i) {
        for (int j = 0; j < Y(); ++j) {
            const float x = Random::Real(-randomFactor, randomFactor);
            const float z = Random::Real(-randomFactor, randomFactor);
            // Both axes are drawn separately, so a place can lie up to about 1.41 times
            // randomFactor from the middle.
            positions.push_back(GetPosition(i, j) + Vector3(x, 0, z));
        }
    }
    return positions;
}

Vector3 GridController::GetWorldPosition(int i, int j) const
{
    return _startPoint->Position() + Vector3(j, 0, i) * _cellSize;
}

} // namespace Tarmora::FillBus
