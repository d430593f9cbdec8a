#pragma once

#include "engine/graphics/ParticleSystem.h"
#include "minigames/DutyRace/BaseStorageItems.h"

namespace Tarmora::DutyRace
{

// Glows on the road until it is picked up. Goods drop into it and heap up between its invisible walls.
class Basket final : public BaseStorageItems
{
public:
    // Where goods appear.
    Engine::Ref<Engine::SceneObject> ItemsTransform;

    // It stops glowing, and can't be picked up again.
    void Init();
    void GiveAway(Engine::SceneObject& parent, bool isAnimated);
    void AddThing(Thing& thing);

    TypeStorageLocation StorageType() const override { return TypeStorageLocation::Basket; }

    static void Describe(Engine::Fields<Basket>& fields);

private:
    Engine::Ref<Engine::ParticleSystem> _glowFx;
};

} // namespace Tarmora::DutyRace
