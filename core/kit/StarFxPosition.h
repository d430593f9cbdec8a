#pragma once

#include "engine/objects/Vectors.h"

namespace Tarmora
{

// The point before the pages' camera that covers a point of the level on the screen: where flying stars start.
Engine::Vector3 GetStarFxPosition(const Engine::Vector3& positionInLevel);

} // namespace Tarmora
