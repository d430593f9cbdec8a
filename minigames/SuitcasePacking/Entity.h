#pragma once

#include "engine/objects/SceneObject.h"

#include <optional>

namespace Tarmora::SuitcasePacking
{

// What the pieces of the packing game derive from.
class Entity : public Engine::Component
{
protected:
    // Where a point of the screen lies on the level plane at that height; nothing if its ray misses the plane.
    std::optional<Engine::Vector3> PointAtHeight(Engine::Vector2 screenPoint, float height) const;
};

} // namespace Tarmora::SuitcasePacking
