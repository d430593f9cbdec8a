#pragma once

#include "minigames/DutyRace/BagsController.h"
#include "minigames/DutyRace/BasketController.h"

#include <vector>

namespace Tarmora::DutyRace
{

// Puts what the runner collects into his bags, or into the basket after he has found one.
class CollectorGoods final : public Engine::Component
{
public:
    void Init(const std::vector<BagData>& bagData, const Engine::SceneObject& bagTemplate);
    void AddThing(Thing& thing);
    // A basket is picked up and takes the bags in; a bag only leads goods to the bags again, wherever they are. One of
    // the kind that is in use changes nothing.
    void ChangeStorage(BaseStorageItems& storage, bool isAnimated);

    TypeStorageLocation CurrentStorage() const { return _currentStorage; }
    // Bag by bag, then the basket's.
    std::vector<Engine::Ref<Thing>> GetCollectedThings() const;

    static void Describe(Engine::Fields<CollectorGoods>& fields);

private:
    Engine::Ref<BagsController> _bagsController;
    Engine::Ref<BasketController> _basketController;

    TypeStorageLocation _currentStorage = TypeStorageLocation::Bag;
};

} // namespace Tarmora::DutyRace
