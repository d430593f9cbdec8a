/*
 * A state whose methods are all empty, so a steak that holds it gets no answer to finger or
 * marker.
 */
#pragma once

#include "minigames/FoodDiscovery/AnimationState.h"

namespace Tarmora::FoodDiscovery
{

class Meat;

// The steak does nothing.
class MeatIdle final : public AnimationState<Meat>
{
public:
    using AnimationState::AnimationState;

    void Start() override {}
    void Update() override {}
    void SelectNextState() override {}
};

} // namespace Tarmora::FoodDiscovery
