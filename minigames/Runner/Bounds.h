#pragma once

#include "engine/objects/Component.h"

namespace Tarmora::Runner
{

// The steering: how far the finger has moved sideways since it began to steer, wherever on the screen that was.
class Bounds final : public Engine::Component
{
public:
    // The finger's way counts from where it is now.
    void Begin();
    // 0 after half of what every screen shows to the right, 1 after as much to the left.
    float GetInverseLerp() const;

private:
    float _clickPosition = 0;
};

} // namespace Tarmora::Runner
