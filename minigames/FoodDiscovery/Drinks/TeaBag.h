#pragma once

#include "core/kit/HapticLimit.h"
#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "minigames/FoodDiscovery/DragRay.h"

namespace Engine
{

class BoxCollider;
class LineRenderer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

enum class TeaBagState : int
{
    Idle, // in the box
    Dip,  // over the mug
    None  // on its way there, or finished
};

// The tea bag that is used. It rises from the box, flies over the mug when it is tapped, and is dunked by the finger.
class TeaBag final : public Engine::Component
{
public:
    // It has been picked.
    Engine::Event<> TeaBoxThrown;
    // The finger has moved it to this height: 0 at the bottom of its range, 1 at the top.
    Engine::Event<float> ChangedColorInsideMug;

    void Init();
    // Rises from the open box, and waits for a tap.
    void ShowTeaBag();
    // Ends the dunking. Returns how it sinks into the mug, with its tag over the rim.
    Engine::Tween ChangeColorComplete(float duration, Engine::Ease ease);
    void PauseOrResumeGamePlay(bool isPause) { _sequence.SetPaused(isPause); }
    // The string stays as it is from now on.
    void DisableDrawLine();

    TeaBagState State() const { return _teaBagState; }

    static void Describe(Engine::Fields<TeaBag>& fields);

private:
    // Of its collider over the mug. The model stays where the mug can hide it.
    static constexpr int MoveLayer = 1;

    void OnPointerPressed() override;
    void OnPointerReleased() override { _isDragging = false; }
    void OnUpdate() override;
    void OnLateUpdate() override;

    void IdleAnimation();
    void SelectTeaBag();
    void OnOverMug();
    void DunkingTraining();
    void BeginDrag();
    // Where the finger takes it in this frame.
    Engine::Vector3 Move();
    void DrawString();
    Engine::BoxCollider& Collider() const;

    // Over the mug. Places are in the world.
    Engine::Ref<Engine::SceneObject> _selectParent;
    Engine::Vector3 _targetSelect{0, 0, 0};
    Engine::Vector3 _targetSelectRotation{0, 0, 0};
    Engine::Vector3 _colliderOffset{0, 0, 0};
    Engine::Vector3 _colliderSize{0, 0, 0};
    Engine::Bounds _screenBounds; // its range; z follows y

    // The paper tag, and its places while the bag is dunked and at the end.
    Engine::Ref<Engine::SceneObject> _shortcutTransform;
    Engine::Vector3 _targetSelectShortcut{0, 0, 0};
    Engine::Vector3 _shortcutPosition{0, 0, 0};

    // The string: a model while it is in the box, then a line between two knots.
    Engine::Ref<Engine::SceneObject> _ropeTransform;
    Engine::Ref<Engine::LineRenderer> _lineRenderer;
    Engine::Ref<Engine::SceneObject> _packetPointDrawLine;
    Engine::Ref<Engine::SceneObject> _shortcutPointDrawLine;
    Engine::Vector3 _targetPointDrawLine{0.01278f, 0.01254f, 0.0004f}; // the knot on the tag, at the end

    TeaBagState _teaBagState = TeaBagState::Idle;
    Engine::Tween _sequence;
    DragRay _ray{MoveLayer};
    HapticLimit _haptics;
    bool _isDragging = false;
    bool _isReadyDraw = false;
};

} // namespace Tarmora::FoodDiscovery
