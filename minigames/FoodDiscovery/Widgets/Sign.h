#pragma once

#include "engine/objects/Component.h"

namespace Tarmora::FoodDiscovery
{

// An arrow that points the way for the finger. Switched on, it shows while no finger is down, and comes back some time
// after a touch.
class Sign final : public Engine::Component
{
public:
    // It points down at that thing.
    void PointAt(const Engine::SceneObject& thing);

private:
    void OnEnabled() override;
    void OnUpdate() override;
    void Show();

    double _secondsAtRest = 0; // since a finger was down
};

} // namespace Tarmora::FoodDiscovery
