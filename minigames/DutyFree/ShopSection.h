#pragma once

#include "engine/graphics/Renderer.h"
#include "minigames/DutyFree/Thing.h"

namespace Tarmora::DutyFree
{

// What a shelf segment and the runway have in common: boards in the level's colour, rails for the mine cart, and
// articles. Those are all below it, in the order of the tree.
class ShopSection : public Engine::Component
{
public:
    static void Describe(Engine::Fields<ShopSection>& fields);

protected:
    // Without rails.
    void PutUp(const Engine::Ref<Engine::SceneObject>& parent, const Engine::Vector3& position,
               const Engine::Color& shelfColor);
    void ShowRailsFor(const Basket& basket);
    // From now on the articles can be knocked into that trolley.
    void InitThings(Basket& basket);
    // Once for each article.
    virtual void OnThingDropped(Thing&) {}

    // Those that haven't been knocked.
    std::vector<Engine::Ref<Thing>> _things;

private:
    void ThingFall(Thing& thing);

    std::vector<Engine::Ref<Engine::Renderer>> _shelfs;
    std::vector<Engine::Ref<Engine::Renderer>> _rails;
};

} // namespace Tarmora::DutyFree
