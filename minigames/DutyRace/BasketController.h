#pragma once

#include "minigames/DutyRace/Bag.h"
#include "minigames/DutyRace/Basket.h"

#include <vector>

namespace Tarmora::DutyRace
{

// The basket in the runner's hands, once he has one.
class BasketController final : public Engine::Component
{
public:
    void Add(Basket& basket, bool isAnimated);
    // They hop into the basket, each to its own side.
    void AddBags(const std::vector<Engine::Ref<Bag>>& bags);
    void AddThing(Thing& thing) { _basket->AddThing(thing); }
    // Without what is in the bags.
    std::vector<Engine::Ref<Thing>> GetCollectedThings() const;

    static void Describe(Engine::Fields<BasketController>& fields);

private:
    Engine::Ref<Engine::SceneObject> _basketTransform;

    Engine::Ref<Basket> _basket;
};

} // namespace Tarmora::DutyRace
