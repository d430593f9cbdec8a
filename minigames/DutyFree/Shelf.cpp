/*
 * Sets up one segment of the wall, mixes garbage into its goods and ties them to a trolley. A
 * segment is either built for a trolley that rolls already, or built without one and given it
 * later by SetBasket. In both cases the order is the same: PutUp collects the articles, garbage
 * replaces some of them, and InitThings then makes whatever is in the list ready to be knocked.
 */
#include "minigames/DutyFree/Shelf.h"

#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/DutyFree/Basket.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void Shelf::Describe(Fields<Shelf>& fields) { fields.Base<ShopSection>().Add<&Shelf::_endBasketPoint>(); }

void Shelf::Init(const Ref<SceneObject>& parent, const Vector3& position, const Color& shelfColor,
                 const Ref<Thing>& garbage)
{
    PutUp(parent, position, shelfColor);
    if (garbage)
        InitGarbage(*garbage);
}

void Shelf::Init(const Ref<SceneObject>& parent, const Vector3& position, DutyFree::Basket& basket,
                 const Color& shelfColor, const Ref<Thing>& garbage)
{
    // Garbage has to be in the list before InitThings goes through it, or the piles would have no
    // trolley to fall into.
    Init(parent, position, shelfColor, garbage);
    _basket = basket;
    ShowRailsFor(basket);
    InitThings(basket);
}

Tween Shelf::SetBasket(DutyFree::Basket& basket, const Ref<SceneObject>& parent, const Vector3& position)
{
    // Basket() gives the trolley from here on, but the articles get it only when the move is over,
    // so the claw can't knock anything into a trolley that is still on its way.
    _basket = basket;
    basket.Object().PutUnder(parent);
    basket.StopPlayFx();
    ShowRailsFor(basket);
    return Sequence()
        .Append(MoveTo(basket.Object(), position, 0.35f))
        .Join(ScaleTo(basket.Object(), DutyFree::Basket::RunScale, 0.35f))
        .OnCompleted(*this, [this] {
            _basket->PlayFx();
            InitThings(*_basket);
        });
}

void Shelf::TurnPale(ThingType kind)
{
    for (const Ref<Thing>& thing : _things)
        if (thing->ThingType() == kind)
            thing->TurnPale();
}

void Shelf::PauseGamePlay()
{
    for (const Ref<Thing>& thing : _things)
        thing->SetStateAnimation(true);
}

void Shelf::ResumeGamePLay()
{
    for (const Ref<Thing>& thing : _things)
        thing->SetStateAnimation(false);
}

void Shelf::InitGarbage(const Thing& garbage)
{
    int left = Random::Whole(3, 6);
    // The start leaves room for the whole number where it can: with 20 articles and 4 to replace
    // it is at most 16. With fewer articles than that it is the first one.
    const auto first = static_cast<std::size_t>(Random::Whole(0, std::max(static_cast<int>(_things.size()) - left, 0)));
    // The list grows meanwhile.
    for (std::size_t i = first; left > 0 && i < _things.size(); ++i) {
        Thing& thing = *_things[i];
        // Garbage stays within neighbours of one kind, so fewer than the drawn number are replaced
        // when the row of that kind ends early.
        if (thing.ThingType() != _things[first]->ThingType())
            break;
        // A different kind has ended the loop above, so this is reached only if the starting
        // article is garbage itself. Nothing is replaced then.
        if (thing.ThingType() == ThingType::Poo || thing.ThingType() == ThingType::Cactus)
            continue;
        ReplaceByGarbage(thing, garbage);
        --left;
    }
}

void Shelf::ReplaceByGarbage(Thing& thing, const Thing& garbage)
{
    Thing& pile = Copy(garbage, thing.Object().Parent());
    const Bounds room = thing.ColliderBounds();
    const Vector3 size = pile.ColliderBounds().Size();
    // The height is set after the position because it differs: the pile stands where the article
    // stood. With the article's bottom at 0.8 and a pile 0.2 high, its middle comes to 0.9.
    pile.Object()
        .SetLocalScaleX(std::min(size.x / room.Size().x, 1.0f))
        .SetPosition(thing.Object().Position())
        .SetPositionY(room.Min.y + size.y / 2)
        .SetLocalRotation(Vector3(0));
    pile.Init();
    _things.emplace_back(pile);
    // The article is switched off but keeps its place in the list, so the index in InitGarbage
    // still points to the right neighbour.
    thing.Object().SetActive(false);
}

} // namespace Tarmora::DutyFree
