#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"

namespace Tarmora::FoodDiscovery
{

// The fruit itself. Every collider below it is a seed.
class Fruit final : public Engine::Component
{
public:
    // Those that are still in it.
    std::vector<Engine::Ref<Engine::Collider>> Bones() const { return Object().FindAll<Engine::Collider>(); }
};

} // namespace Tarmora::FoodDiscovery
