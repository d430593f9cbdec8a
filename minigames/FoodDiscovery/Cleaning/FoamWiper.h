#pragma once

#include "engine/objects/Component.h"

#include <vector>

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// Takes away the foam around its object while that is switched on: the sponge carries it.
class FoamWiper final : public Engine::Component
{
public:
    // From now on it reaches ever farther, and has taken all the foam after so many seconds.
    void Spread(float seconds);

    static void Describe(Engine::Fields<FoamWiper>& fields);

private:
    void OnUpdate() override;

    std::vector<Engine::Ref<Engine::ParticleSystem>> _foams;
    float _radius = 0;
};

} // namespace Tarmora::FoodDiscovery
