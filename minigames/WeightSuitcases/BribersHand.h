#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::WeightSuitcases
{

// The official's hand that fetches a bribe. It waits where the scene has put it, far to the side.
class BribersHand final : public Engine::Component
{
public:
    // Reaches to that point of the world, open.
    Engine::Tween Show(const Engine::Vector3& position);
    // Closes at once, and draws back out of sight after the delay.
    Engine::Tween PickUp(float delay);
    void Hide();

    static void Describe(Engine::Fields<BribersHand>& fields);

private:
    static constexpr float HidePositionZ = -2;

    void OnCreated() override { _hidePositionX = Object().Position().x; }
    void SetGrabbing(bool isGrabbing);

    // The open one and the grabbing one.
    Engine::Ref<Engine::SceneObject> _hand1, _hand2;
    Engine::Vector3 _initScale{3.2f};
    float _hidePositionX = 0;
};

} // namespace Tarmora::WeightSuitcases
