#pragma once

#include "minigames/FoodDiscovery/Handle.h"

namespace Tarmora::FoodDiscovery
{

// The ring of a can, which tilts about its own x, as far as the finger is from one place to another. An arrow on it
// shows how far that is. Let go half-way, it stays as it is.
class Ring final : public Handle
{
public:
    Ring() : Handle({1, 0}, MinX) {}

    // Sways until it is first touched.
    void IdleAnimation();

    static void Describe(Engine::Fields<Ring>& fields);

private:
    // The finger's places at which the most of the pull is left, and the least.
    static constexpr float MaxX = -2;
    static constexpr float MinX = 1.4f;

    float StartOfPull(float /*finger*/) const override { return MaxX; }
    void OnPulled(float share) override;

    Engine::Ref<Engine::SceneObject> _coverTransform; // what shuts the opening
};

} // namespace Tarmora::FoodDiscovery
