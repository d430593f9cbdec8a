#pragma once

#include "engine/tasks/Lifetime.h"
#include "minigames/FoodDiscovery/AnimationState.h"

namespace Tarmora::FoodDiscovery
{

class Meat;

// The steak's frying, which no level offers: oil pours until it is brown, and then it is carved.
class MeatFrier final : public AnimationState<Meat>
{
public:
    explicit MeatFrier(Meat& meat);

    void Start() override;
    void Update() override {}
    void SelectNextState() override;

    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::FoodDiscovery
