#pragma once

#include "engine/objects/Vectors.h"

namespace Tarmora::MovingAroundSalon
{

// The flight of a product from the trolley to a seat.
struct JumpPointData
{
    // It ends on the table, not in the passenger's face.
    bool Direct = true;
    float JumpPower = 0;
    float Duration = 0;
    Engine::Vector3 Point{0};
};

} // namespace Tarmora::MovingAroundSalon
