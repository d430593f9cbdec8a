#pragma once

#include "core/kit/Rumble.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/tweens/Tween.h"
#include "minigames/BaggageSorting/ConveyorElement.h"

#include <vector>

namespace Tarmora::BaggageSorting
{

// The belt's endless tread, which hums in the hand while it runs, and the curtain over it. It carries nothing: the
// items travel by themselves.
class ConveyorBelt final : public Engine::Component
{
public:
    // Lays the tiles. It stands until Resume.
    void Init(float speed);
    // What pushes the curtain's strips aside.
    void SetCollidersForCloths(const std::vector<Engine::Ref<Engine::CapsuleCollider>>& colliders);
    // It stops at once, and takes a moment to get going.
    void Pause();
    void Resume();

    static void Describe(Engine::Fields<ConveyorBelt>& fields);

private:
    static constexpr float TimeSlowDown = 0.2f;

    void OnUpdate() override;
    void OnDestroyed() override;

    void MoveTiles(float way);

    // The tiles lie along its x, and move towards the negative end.
    Engine::Ref<Engine::SceneObject> _parentElements;
    // The gap between two tiles.
    float _distance = 0;
    int _countElements = 1;
    // The strips hang below it.
    Engine::Ref<Engine::SceneObject> _blackRibbonsTransform;

    // Front first.
    std::vector<Engine::Ref<ConveyorElement>> _elements;
    // Where the front tile leaves the tread, to join it again at the back.
    Engine::Vector3 _minPoint{0};
    bool _isMove = false;
    float _speed = 0, _speedChanger = 1;
    Engine::Tween _speedTween;
    Rumble _rumble;
};

} // namespace Tarmora::BaggageSorting
