/*
 * Keeps the basket that was picked up, and passes things and bags on to it. Add has to come first,
 * since AddBags and AddThing use the stored basket unchecked.
 */
#include "minigames/DutyRace/BasketController.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void BasketController::Describe(Fields<BasketController>& fields) { fields.Add<&BasketController::_basketTransform>(); }

void BasketController::Add(Basket& basket, bool isAnimated)
{
    _basket = basket;
    basket.Init();
    basket.GiveAway(*_basketTransform, isAnimated);
}

void BasketController::AddBags(const std::vector<Ref<Bag>>& bags)
{
    const Ref<SceneObject> items = _basket->ItemsTransform;
    for (const Ref<Bag>& bag : bags) {
        // Half a unit to either side of where goods appear, which keeps left and right bags apart.
        const Vector3 aside(bag->Data().Side == Side::Right ? 0.5f : -0.5f, 0, 0);
        bag->Move(items, items->LocalPosition() + aside).Forget();
    }
}

std::vector<Ref<Thing>> BasketController::GetCollectedThings() const
{
    return _basket ? _basket->Things() : std::vector<Ref<Thing>>();
}

} // namespace Tarmora::DutyRace
