/*
 * Declares a food that keeps its cover's reference from Init on, and whose two tasks are the way
 * up and the way back.
 */
#pragma once

#include "minigames/FoodDiscovery/Food.h"

namespace Tarmora::FoodDiscovery
{

class CoverContainer;

// A hot meal under a foil.
class Container final : public Food
{
public:
    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;

private:
    Engine::Task<> MoveAnimation() override;
    Engine::Task<> ReturnContainer();

    // Set by Init, so MoveAnimation must not run before it.
    Engine::Ref<CoverContainer> _coverContainer;
};

} // namespace Tarmora::FoodDiscovery
