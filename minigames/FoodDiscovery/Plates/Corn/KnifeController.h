#pragma once

#include "core/kit/HapticLimit.h"
#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "minigames/FoodDiscovery/DragRay.h"

#include <vector>

namespace Tarmora::FoodDiscovery
{

class Maize;

// The corn's knife. It follows the finger up and down a slanted line beside the cob. The collider on this component's
// own object is the surface on which the finger drags.
class KnifeController final : public Engine::Component
{
public:
    // In every frame of a drag, for each kernel at the blade.
    Engine::Event<Maize&> DetachedMaize;

    // The knife goes to wait out of view.
    void Init();
    // It comes to the top of its line.
    Engine::Tween ShowKnife(int layer);
    // From now on it takes input.
    void Ready();
    // It takes no more.
    void ResetData();
    Engine::Tween HideKnife();

    static void Describe(Engine::Fields<KnifeController>& fields);

private:
    static constexpr int MoveLayer = 1;

    void OnPointerPressed() override;
    void OnPointerReleased() override;
    void OnUpdate() override;

    void Move();
    void Cut();
    void SetStateCollider(bool isEnabled);

    Engine::Ref<Engine::Collider> _knifeCollider; // the box around it cuts
    Engine::Ref<Engine::SceneObject> _knifeContainer;
    Engine::Vector3 _knifeRotation{-0.773f, 91.039f, 114.727f};
    Engine::Vector3 _startPosition{0, 0, 0};
    // The line leads from this box's lowest and nearest edge to its highest and farthest.
    Engine::Bounds _screenBounds;

    DragRay _finger{MoveLayer};
    HapticLimit _haptic{0.1};
    std::vector<Engine::Ref<Engine::Collider>> _atBlade; // kept for its memory
    bool _isDragging = false;
    bool _isReady = false;
};

} // namespace Tarmora::FoodDiscovery
