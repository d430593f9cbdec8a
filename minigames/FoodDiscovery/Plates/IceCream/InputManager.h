#pragma once

#include "engine/tasks/Event.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"

namespace Tarmora::FoodDiscovery
{

// The surface on which the finger is held while the ice cream is scooped. It takes touches while it is switched on.
class InputManager final : public Ambrell::UI::Element, public Ambrell::UI::IHoldable
{
public:
    // In every frame of a touch: where it was before, less where it is.
    Engine::Event<const Engine::Vector3&> Drag;
    Engine::Event<> Up;

    void SetStateCollider(bool isEnabled) { Collider()->SetEnabled(isEnabled); }

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnHold(const Ambrell::UI::InputPoint& point) override;
    void OnRelease(const Ambrell::UI::InputPoint& point) override;

private:
    void OnEnabled() override { SetStateCollider(true); }
    void OnDisabled() override { SetStateCollider(false); }

    Engine::Vector3 _lastMousePoint{0, 0, 0};
};

} // namespace Tarmora::FoodDiscovery
