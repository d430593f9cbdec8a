#pragma once

#include "minigames/FoodDiscovery/Plates/Steak/MeatColorChanger.h"

namespace Tarmora::FoodDiscovery
{

// Stands beside the particle system of the oil, and tells of every drop that enters the steak's trigger.
class ParticleCallbackHandler final : public Engine::Component
{
public:
    Engine::Ref<FoodDiscovery::MeatColorChanger> MeatColorChanger;

    static void Describe(Engine::Fields<ParticleCallbackHandler>& fields);

private:
    void OnCreated() override;
    void OnParticleTrigger(int count);
};

} // namespace Tarmora::FoodDiscovery
