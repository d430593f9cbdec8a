#pragma once

#include "engine/objects/Vectors.h"

#include <optional>

namespace Tarmora::FoodDiscovery
{

// Follows the finger over the colliders of one layer.
class DragRay
{
public:
    explicit DragRay(int layer) : _layer(layer) {}

    // At the press.
    void Begin() { Advance(); }
    // How far the point under the finger has come since it was last found. Nothing if the finger is over no collider.
    std::optional<Engine::Vector3> Advance();
    const Engine::Vector3& Point() const { return _point; }

private:
    int _layer;
    Engine::Vector3 _point{0, 0, 0};
};

} // namespace Tarmora::FoodDiscovery
