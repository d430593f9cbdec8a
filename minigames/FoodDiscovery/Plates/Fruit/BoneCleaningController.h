#pragma once

#include "minigames/FoodDiscovery/Food.h"
#include "minigames/FoodDiscovery/Plates/Fruit/Fruit.h"

namespace Tarmora::FoodDiscovery
{

// A fruit with seeds. Every seed that the finger touches jumps onto the tray; without any the fruit goes back there.
class BoneCleaningController final : public Food
{
public:
    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;

    bool IsOpen() const { return _isReady; }

    static void Describe(Engine::Fields<BoneCleaningController>& fields);

private:
    Engine::Task<> MoveAnimation() override;
    void OnUpdate() override;

    void RemoveBone(Engine::Collider& bone);
    void ReturnFruit();

    // In its parent, while it is open.
    Engine::Vector3 _positionInCenterScreen{0, 0, 0};
    Engine::Vector3 _rotateInCenterScreen{0, 0, 0};
    // The seeds land around this point of the world.
    Engine::Vector3 _targetBonePosition{-0.0254f, 0.201f, 0.244f};
    float _randomTargetRadius = 0.5f;
    float _jumpPower = 2;
    Engine::Ref<Fruit> _fruit;

    // As it lay on the tray.
    Engine::Vector3 _startLocalPosition{0, 0, 0};
    Engine::Vector3 _startLocalRotation{0, 0, 0};
    Engine::Vector3 _startLocalScale{1, 1, 1};
    int _defaultLayer = 0;
    int _bonesLeftCount = 0;
    bool _isReady = false;
};

} // namespace Tarmora::FoodDiscovery
