#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class Camera;

} // namespace Engine

namespace Tarmora::Wrapping
{

class SelectionController;
class SpoolController;
class SpoolCutsceneController;
class WrappingController;

// The handle on the free end of the film. In the game the cut scene pulls it onto the item; once it is activated, a
// finger can do that.
class DirectDrag final : public Engine::Component
{
public:
    // A finger has taken the handle, and has let go of it.
    Engine::Event<> Down, Up;

    // The film is on the item. It stays so until the next Activate.
    bool IsCaught = false;

    // Lets a finger pull it. Let go near the target it is caught; elsewhere it glides back.
    void Activate(const Engine::Vector3& targetPosition);
    // It is caught where it is.
    void SimulateActivation();
    void Stop();

    // Where the camera sees the target on the surface that the handle is dragged on.
    Engine::Vector3 TargetProjectionPosition() const { return _targetProjectionPosition; }

    static void Describe(Engine::Fields<DirectDrag>& fields);

private:
    void OnPointerPressed() override;
    void OnPointerHeld() override;
    void OnPointerReleased() override;

    Engine::Tween GlideTo(const Engine::Vector3& position, float speed);

    Engine::Ref<WrappingController> _wrappingController;
    Engine::Ref<Engine::Collider> _collider;
    Engine::Ref<Engine::Camera> _camera;
    Engine::Ref<SpoolCutsceneController> _spool;
    // The share of its way to the finger that it makes in a second.
    float _moveSpeed = 1;
    // It is caught wherever it is let go.
    bool _easyCompletion = false;
    Engine::Ref<SelectionController> _selectionController;
    Engine::Ref<SpoolController> _spoolController;

    Engine::Vector3 _startPosition{0}, _movingPosition{0};
    Engine::Vector3 _targetPosition{0}, _targetProjectionPosition{0};
    Engine::Tween _animation;
    bool _canDrag = false;
};

} // namespace Tarmora::Wrapping
