/*
 * Directs collected things to the bags or to the basket, depending on the storage in use. It
 * starts with the bags, and ChangeStorage switches over when something of the other kind is found.
 * Bags stay in their controller's list even after they hop into the basket.
 */
#include "minigames/DutyRace/CollectorGoods.h"

#include "base/FxManager/FxManager.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "screens/Effects.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void CollectorGoods::Describe(Fields<CollectorGoods>& fields)
{
    fields.Add<&CollectorGoods::_bagsController, &CollectorGoods::_basketController>();
}

void CollectorGoods::Init(const std::vector<BagData>& bagData, const SceneObject& bagTemplate)
{
    _currentStorage = TypeStorageLocation::Bag;
    _bagsController->Init(bagData, bagTemplate);
}

void CollectorGoods::AddThing(Thing& thing)
{
    if (_currentStorage == TypeStorageLocation::Basket)
        _basketController->AddThing(thing);
    else
        _bagsController->AddThing(thing);
}

void CollectorGoods::ChangeStorage(BaseStorageItems& storage, bool isAnimated)
{
    if (storage.StorageType() == _currentStorage)
        return;
    _currentStorage = storage.StorageType();
    if (auto* basket = dynamic_cast<Basket*>(&storage)) {
        _basketController->Add(*basket, isAnimated);
        Ambrell::FxManager::GetAndPlay(Effects::FxList::FireworkWhite, {}, basket->Object().Position());
        // Has to follow Add, which stores the basket that the bags are sent to.
        _basketController->AddBags(_bagsController->CurrentBags());
    }
}

std::vector<Ref<Thing>> CollectorGoods::GetCollectedThings() const
{
    std::vector<Ref<Thing>> things;
    // The basket's own list doesn't hold what came in with the bags, so both are read and nothing
    // is taken twice.
    for (const Ref<Bag>& bag : _bagsController->CurrentBags())
        std::ranges::copy(bag->Things(), std::back_inserter(things));
    std::ranges::copy(_basketController->GetCollectedThings(), std::back_inserter(things));
    return things;
}

} // namespace Tarmora::DutyRace
