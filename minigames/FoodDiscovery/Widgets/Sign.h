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
    // Not earlier in the frame, or it would be seen once under the finger when a tween has switched it on.
    void OnLateUpdate() override;

    // After so many seconds it comes back.
    static constexpr double LongRest = 1.5;

    double _secondsAtRest = LongRest; // since a finger was down
};

} // namespace Tarmora::FoodDiscovery
