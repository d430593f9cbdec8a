#pragma once

#include "minigames/DutyRace/Bag.h"

#include <vector>

namespace Tarmora::DutyRace
{

// The runner's bags, filled one after the other.
class BagsController final : public Engine::Component
{
public:
    // An entry whose side has no empty slot gets no bag.
    void Init(const std::vector<BagData>& bagData, const Engine::SceneObject& bagTemplate);
    // Into the first bag with room; when all are full, into any.
    void AddThing(Thing& thing);

    const std::vector<Engine::Ref<Bag>>& CurrentBags() const { return _currentBags; }
    int CountBags() const { return static_cast<int>(_currentBags.size()); }

    static void Describe(Engine::Fields<BagsController>& fields);

private:
    Engine::Ref<Engine::SceneObject> _leftBagSlotsTransform;
    Engine::Ref<Engine::SceneObject> _rightBagSlotTransform;

    std::vector<Engine::Ref<Bag>> _currentBags;
};

} // namespace Tarmora::DutyRace
