/*
 * Projects the finger's way since the press onto the whole pull, and keeps the result unclamped so
 * that movement beyond either end is still noticed.
 */
#include "minigames/FoodDiscovery/DragMeasure.h"

#include "engine/objects/Numbers.h"
#include "engine/physics/Pointer.h"

#include <algorithm>
#include <glm/geometric.hpp>
#include <utility>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void DragMeasure::Begin(Vector2 start, Vector2 wholePull)
{
    _start = start;
    _wholePull = wholePull;
    // Replaces what the last pull left in _pulled.
    Follow();
}

bool DragMeasure::Follow()
{
    // Movement across the pull doesn't count: with a whole pull of (0, 4), a finger that went (3,
    // 1) gives 4 / 16 = 0.25. The whole pull must not be zero.
    const float pulled = glm::dot(Pointer::Place() - _start, _wholePull) / glm::dot(_wholePull, _wholePull);
    return !Approximately(pulled, std::exchange(_pulled, pulled));
}

float DragMeasure::Share() const { return std::clamp(_pulled, 0.0f, 1.0f); }

} // namespace Tarmora::FoodDiscovery
