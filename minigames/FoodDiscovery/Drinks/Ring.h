#pragma once

#include "minigames/FoodDiscovery/Handle.h"

namespace Tarmora::FoodDiscovery
{

// The ring of a can, which tilts about its own x. Let go half-way, it stays as it is.
class Ring final : public Handle
{
public:
    Ring() : Handle({5.4f, 0}) {}

    // Sways until it is first touched.
    void IdleAnimation();

    static void Describe(Engine::Fields<Ring>& fields);

private:
    Engine::Vector2 StartOfPull(Engine::Vector2 finger) const override;
    void OnPulled(float share) override;

    Engine::Ref<Engine::SceneObject> _coverTransform; // what shuts the opening
};

} // namespace Tarmora::FoodDiscovery
