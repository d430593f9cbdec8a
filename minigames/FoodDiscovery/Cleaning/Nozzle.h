#pragma once

#include "engine/objects/Component.h"

#include <vector>

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

class Purifier;

// The mouth of the spray bottle, pointing along its own y. While the bottle sprays, mist leaves it, and the foam comes
// up where it points.
class Nozzle final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<Nozzle>& fields);

private:
    void OnUpdate() override;

    Engine::Ref<Purifier> _purifier;
    Engine::Ref<Engine::ParticleSystem> _mist;
    // Each is moved to the point that is sprayed, with its z along the surface's normal.
    std::vector<Engine::Ref<Engine::ParticleSystem>> _foams;
    // What foam sticks to.
    std::vector<Engine::Ref<Engine::Collider>> _surfaces;
    float _foamHeight = 0; // of the bubbles' middles over the surface
};

} // namespace Tarmora::FoodDiscovery
