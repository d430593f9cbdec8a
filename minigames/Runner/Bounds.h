#pragma once

#include "engine/physics/Collider2D.h"
#include "ui/input/Controls.h"

namespace Tarmora::Runner
{

// The steering area: it covers the screen, and measures how far the finger has moved sideways since it came down.
class Bounds final : public Engine::Component, public Ambrell::UI::IHoldable
{
public:
    // It takes no touches until it is opened: it lies over the suitcases of the choice.
    void Init();
    void Open() { _collider->SetEnabled(true); }
    // 0 after half the screen to the right, 1 after as much to the left.
    float GetInverseLerp() const;

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnHold(const Ambrell::UI::InputPoint& point) override;
    void OnRelease(const Ambrell::UI::InputPoint&) override {}

private:
    Engine::Ref<Engine::Collider2D> _collider;
    float _halfWidth = 0;
    float _clickPosition = 0;
    // Positive to the left.
    float _touchPositionX = 0;
};

} // namespace Tarmora::Runner
