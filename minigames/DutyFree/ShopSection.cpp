/*
 * Does the work that shelf segments and the runway share: colouring the boards, showing the rails
 * and following the articles until they are knocked. PutUp comes first, as it fills the list that
 * InitThings hands to the trolley. When an article falls, it leaves the list and the derived class
 * hears of it through OnThingDropped.
 */
#include "minigames/DutyFree/ShopSection.h"

#include "engine/objects/Values.h"
#include "minigames/DutyFree/Basket.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void ShopSection::Describe(Fields<ShopSection>& fields) { fields.Add<&ShopSection::_shelfs, &ShopSection::_rails>(); }

void ShopSection::PutUp(const Ref<SceneObject>& parent, const Vector3& position, const Color& shelfColor)
{
    for (const Ref<Renderer>& boards : _shelfs)
        boards->SetColor(Property::Color, shelfColor);
    for (const Ref<Renderer>& rails : _rails)
        rails->SetEnabled(false);
    Object().PutUnder(parent).SetPosition(position);
    _things = Object().FindAll<Thing>();
}

void ShopSection::ShowRailsFor(const Basket& basket)
{
    for (const Ref<Renderer>& rails : _rails)
        rails->SetEnabled(basket.BasketType() == BasketType::Railcar);
}

void ShopSection::InitThings(Basket& basket)
{
    for (const Ref<Thing>& thing : _things) {
        thing->SwitchTarget(basket);
        thing->ThingFell.Add<&ShopSection::ThingFall>(*this);
    }
}

void ShopSection::ThingFall(Thing& thing)
{
    // The article is reported only if it was still in the list, so a repeated event for it has no
    // effect.
    if (std::erase(_things, Ref<Thing>(thing)) > 0)
        OnThingDropped(thing);
}

} // namespace Tarmora::DutyFree
