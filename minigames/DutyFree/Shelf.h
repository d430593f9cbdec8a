#pragma once

#include "minigames/DutyFree/ShopSection.h"

namespace Tarmora::DutyFree
{

// One segment of the endless shop wall, with three rows of goods.
class Shelf final : public ShopSection
{
public:
    Engine::Event<Thing&> ThingDropped;

    // With a template of garbage, a few neighbours of one kind are replaced by it. Nothing can be knocked before
    // SetBasket.
    void Init(const Engine::Ref<Engine::SceneObject>& parent, const Engine::Vector3& position,
              const Engine::Color& shelfColor, const Engine::Ref<Thing>& garbage);
    // The same for a trolley that rolls already.
    void Init(const Engine::Ref<Engine::SceneObject>& parent, const Engine::Vector3& position, DutyFree::Basket& basket,
              const Engine::Color& shelfColor, const Engine::Ref<Thing>& garbage);
    // Brings the chosen trolley to its place in the run.
    Engine::Tween SetBasket(DutyFree::Basket& basket, const Engine::Ref<Engine::SceneObject>& parent,
                            const Engine::Vector3& position);
    // Nobody asks for that kind any more.
    void TurnPale(ThingType kind);
    void PauseGamePlay();
    void ResumeGamePLay();

    // When the trolley is there, another segment is due.
    const Engine::SceneObject& EndBasketPoint() const { return *_endBasketPoint; }
    const Engine::Ref<DutyFree::Basket>& Basket() const { return _basket; }

    static void Describe(Engine::Fields<Shelf>& fields);

private:
    void InitGarbage(const Thing& garbage);
    void ReplaceByGarbage(Thing& thing, const Thing& garbage);
    void OnThingDropped(Thing& thing) override { ThingDropped(thing); }

    Engine::Ref<Engine::SceneObject> _endBasketPoint;

    Engine::Ref<DutyFree::Basket> _basket;
};

} // namespace Tarmora::DutyFree
