#pragma once

#include "minigames/FoodDiscovery/Handle.h"

namespace Tarmora::FoodDiscovery
{

// The ring of a can, which tilts about its own x. An arrow on it shows how far it has to be pulled. Let go half-way, it
// stays as it is.
class Ring final : public Handle
{
public:
    // Sways until it is first touched.
    void IdleAnimation();

    static void Describe(Engine::Fields<Ring>& fields);

private:
    void BeginPull(DragMeasure& drag, Engine::Vector2 finger) const override;
    void OnPulled(float share) override;

    Engine::Ref<Engine::SceneObject> _coverTransform; // what shuts the opening
    float _share = 0;                                 // of the pull, as it stands now
};

} // namespace Tarmora::FoodDiscovery
