#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"

namespace Engine
{

class Collider;

} // namespace Engine

namespace Tarmora
{

// A surface to touch. All positions are pixels, and their z is the depth for Camera::ToWorld.
class SimpleInputManager final : public Engine::Component
{
public:
    Engine::Event<const Engine::Vector3&> Down, Up;
    Engine::Event<const Engine::Vector3&> Drag; // each frame between them
    // Lifted over the surface, also while that is blocked.
    Engine::Event<> Click;

    // The z of all positions.
    float MouseDepth = 5;
    // How far from the press a click may end, squared. 0: anywhere.
    float ClickSqrDeltaPos = 0;

    // What is blocked tells nothing, not even that the finger was lifted: whoever blocks ends what was going on.
    bool IsBlocked() const;
    void SetBlocked(bool isBlocked);
    bool Pressed() const { return _isPressed; }
    Engine::Vector3 MousePosition() const;

    static void Describe(Engine::Fields<SimpleInputManager>& fields);

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnPointerPressed() override;
    void OnPointerHeld() override;
    void OnPointerReleased() override;
    void OnPointerClicked() override;

    Engine::Ref<Engine::Collider> _collider;
    Engine::Ref<Engine::Collider> _blockerCollider; // switched on while it is blocked; perhaps none
    Engine::Vector3 _pressPosition{0, 0, 0};
    bool _isPressed = false;
};

} // namespace Tarmora
