#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::FoodDiscovery
{

// A cup, plate or tray that waits out of view until a hand carries it in under a food.
class Dishes final : public Engine::Component
{
public:
    static constexpr float DishesMoveDuration = 0.75f;

    // Goes to wait, and will come back to where it stands now.
    void Init();
    // Goes to wait, and will come to the target that its data names.
    void InitStartPosition();
    Engine::Tween Show(float duration);

    // Where the hand holds it.
    Engine::SceneObject& GrabbingHandParent() const { return *_grabbingHandParent; }

    static void Describe(Engine::Fields<Dishes>& fields);

private:
    Engine::Ref<Engine::SceneObject> _grabbingHandParent;
    // Both in the world.
    Engine::Vector3 _startPosition{0, 0, 0};
    Engine::Vector3 _targetPosition{0, 0, 0};
};

} // namespace Tarmora::FoodDiscovery
