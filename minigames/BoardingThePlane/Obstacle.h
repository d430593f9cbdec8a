#pragma once

#include "minigames/BoardingThePlane/BaseRayCastTarget.h"

namespace Tarmora::BoardingThePlane
{

// Cuts a line that enters the upright box around its collider.
class Obstacle final : public BaseRayCastTarget
{
public:
    bool IsContainsPoint(const Engine::Vector3& point) const { return Collider().WorldBounds().Contains(point); }
};

} // namespace Tarmora::BoardingThePlane
