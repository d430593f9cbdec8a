#pragma once

#include "engine/tasks/Lifetime.h"
#include "minigames/FoodDiscovery/AnimationState.h"

namespace Tarmora::FoodDiscovery
{

class Meat;

// The steak's carving: the knife appears, and from then on the finger plays the timeline.
class MeatSlicerTimeline final : public AnimationState<Meat>
{
public:
    using AnimationState::AnimationState;

    void Start() override;
    void Update() override;
    void SelectNextState() override;

private:
    bool _canAnimate = false;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::FoodDiscovery
