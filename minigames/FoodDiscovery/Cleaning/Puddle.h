#pragma once

#include "engine/graphics/ParticleTarget.h"
#include "engine/objects/Component.h"

namespace Tarmora::FoodDiscovery
{

// A wet spot that splashes when particles hit its collider.
class Puddle final : public Engine::Component, public Engine::IParticleTarget
{
public:
    static void Describe(Engine::Fields<Puddle>& fields);

private:
    void OnParticleCollision(Engine::ParticleSystem& system) override;

    Engine::Ref<Engine::ParticleSystem> _puddleFx;
};

} // namespace Tarmora::FoodDiscovery
