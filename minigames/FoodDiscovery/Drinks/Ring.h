#pragma once

#include "minigames/FoodDiscovery/Handle.h"

namespace Tarmora::FoodDiscovery
{

// The ring of a can, which tilts about its own x, as far as the finger is from one place to another. An arrow on it
// shows how far that is. Let go half-way, it stays as it is.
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
    // Where the finger is while the whole pull is left, and while nothing of it is: its x in the views' units, from the
    // middle of the picture.
    float _maxX = 0;
    float _minX = 0;
};

} // namespace Tarmora::FoodDiscovery
