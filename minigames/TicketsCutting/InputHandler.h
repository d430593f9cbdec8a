/*
 * Turns the calls of the UI's click and press interfaces into events, so that game code can
 * subscribe without being a UI element itself. It also remembers whether a press is going on.
 */
#pragma once

#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"
#include "ui/input/InputPoint.h"

namespace Tarmora::TicketsCutting
{

// The surface in front of the camera that takes the player's taps.
class InputHandler final : public Ambrell::UI::Element, public Ambrell::UI::IClickable, public Ambrell::UI::IPressable
{
public:
    Engine::Event<> Click;
    Engine::Event<const Ambrell::UI::InputPoint&> Down, Up;

    bool IsPressing() const { return _isPressing; }

    void OnClick() override { Click(); }
    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnUp(const Ambrell::UI::InputPoint& point) override;

    static void Describe(Engine::Fields<InputHandler>& fields);

private:
    // The collider is switched along with the element, so a disabled surface doesn't stay in the
    // way of physics queries.
    void OnEnabled() override { _collider3d->SetEnabled(true); }
    void OnDisabled() override { _collider3d->SetEnabled(false); }

    Engine::Ref<Engine::Collider> _collider3d;
    bool _isPressing = false;
};

} // namespace Tarmora::TicketsCutting
