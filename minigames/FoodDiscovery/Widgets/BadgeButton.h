#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"

namespace Tarmora::FoodDiscovery
{

// Takes the presses on a premium food's video badge, which hovers outside the food's own collider.
class BadgeButton final : public Engine::Component
{
public:
    Engine::Event<> Pressed;

    void SetTouchable(bool isTouchable) { Object().Get<Engine::Collider>()->SetEnabled(isTouchable); }

private:
    void OnPointerPressed() override { Pressed(); }
};

} // namespace Tarmora::FoodDiscovery
