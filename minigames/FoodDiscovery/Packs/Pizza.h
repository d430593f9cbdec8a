#pragma once

#include "minigames/FoodDiscovery/Food.h"

namespace Tarmora::FoodDiscovery
{

class Cap;

// A pizza in its box. Its own z is up, and its y leads to the hinge.
class Pizza final : public Food
{
public:
    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;

    static void Describe(Engine::Fields<Pizza>& fields);

private:
    Engine::Task<> MoveAnimation() override;
    void KillSequences();
    void OnOpened();

    Engine::Ref<Cap> _cap;
};

} // namespace Tarmora::FoodDiscovery
