#pragma once

#include "engine/tasks/Event.h"
#include "minigames/FoodDiscovery/Cleaning/CleaningTool.h"

namespace Tarmora::FoodDiscovery
{

// The spray bottle. It sprays for as long as the finger holds it over a surface, and hops away when it is empty.
class Purifier final : public CleaningTool
{
public:
    // In every frame of spraying: the seconds sprayed so far, and the layer under the finger.
    Engine::Event<float, int> Changed;
    Engine::Event<> Completed;

    Purifier() : CleaningTool({-30, 60, -90}, {-80, 90, -105}) {}

    void Init(const Engine::Bounds& moveBounds, float sprayingTime, Engine::LayerMask moveLayers);
    // Drops in, and can be dragged once it stands.
    void Ready();

private:
    Engine::Tween PickUp(std::optional<int> layer) override;
    void Work() override;
    void Spray(int layer);

    float _sprayingTime = 0;
    float _splashingTimeAtFx = 0; // sprayed so far
};

} // namespace Tarmora::FoodDiscovery
