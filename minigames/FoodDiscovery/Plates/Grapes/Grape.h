#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

namespace Tarmora::FoodDiscovery
{

// One grape, with a collider and a body. While it hangs it is in no other grape's way.
class Grape final : public Engine::Component
{
public:
    void SetColliderState(bool isEnabled);
    // It hops off the bunch, and falls as a child of that parent.
    void ThrowDown(Engine::SceneObject& grapeParent);
    // It stays where it is.
    void Freeze();

    static void Describe(Engine::Fields<Grape>& fields);

private:
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;

    Engine::Vector3 _moveOffset{0, 0.02f, 0}; // of its hop, in its parent

    bool _inPlate = false;
};

} // namespace Tarmora::FoodDiscovery
