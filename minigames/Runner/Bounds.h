#pragma once

#include "engine/objects/Component.h"
#include "ui/input/Controls.h"

namespace Tarmora::Runner
{

// The steering area: it covers the screen, and measures how far a finger has moved sideways since it came down there.
class Bounds final : public Engine::Component, public Ambrell::UI::IHoldable
{
public:
    // 0 after half of what every screen shows to the right, 1 after as much to the left.
    float GetInverseLerp() const;

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnHold(const Ambrell::UI::InputPoint& point) override;
    void OnRelease(const Ambrell::UI::InputPoint&) override {}

private:
    float _clickPosition = 0;
    // Positive to the left. The last one stays after the release.
    float _touchPositionX = 0;
};

} // namespace Tarmora::Runner
