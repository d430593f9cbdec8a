/*
 * Lets a finger pull the free end of the film to a target. Activate notes the start and the target
 * and turns the collider on; a press then allows dragging, and each held frame moves the handle
 * and updates the cut scene. On release it either glides back to the start or is caught, and
 * glides on to the target. SimulateActivation is that same catch without a finger.
 */
#include "minigames/Wrapping/spool/DirectDrag.h"

#include "core/VibrationManager.h"
#include "core/kit/DragPlane.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"
#include "engine/platform/Text.h"
#include "engine/tweens/Motions.h"
#include "minigames/Wrapping/WrappingController.h"
#include "minigames/Wrapping/spool/SpoolController.h"
#include "minigames/Wrapping/spool/SpoolCutsceneController.h"
#include "minigames/Wrapping/table/SelectionController.h"

#include <glm/gtx/norm.hpp>

namespace Tarmora::Wrapping
{

using namespace Engine;

namespace
{

constexpr float Reach = 2; // of the finger

} // namespace

void DirectDrag::Describe(Fields<DirectDrag>& fields)
{
    fields.Add<&DirectDrag::_wrappingController, &DirectDrag::_collider, &DirectDrag::_camera, &DirectDrag::_spool,
               &DirectDrag::_moveSpeed, &DirectDrag::_easyCompletion, &DirectDrag::_selectionController,
               &DirectDrag::_spoolController>();
}

void DirectDrag::Activate(const Vector3& targetPosition)
{
    _startPosition = _movingPosition = Object().Position();
    _collider->SetEnabled(true);
    IsCaught = false;
    // The drag runs on a plane nearer to or farther from the camera than the target, so a release
    // is measured against the target as seen on that plane. If there is no such point, the target
    // itself serves.
    _targetProjectionPosition =
        PointOnDragPlane(*_camera, _camera->ToScreen(targetPosition), Reach).value_or(targetPosition);
    _targetPosition = targetPosition;
}

void DirectDrag::SimulateActivation()
{
    IsCaught = true;
    _collider->SetEnabled(false);
    _selectionController->LockSelection();
    _wrappingController->IsItemSelected = true;
    _spoolController->InitItem();
}

void DirectDrag::Stop()
{
    // Clearing this makes a finger that is still down count for nothing: its hold and release
    // return early.
    _canDrag = false;
    _collider->SetEnabled(false);
    _animation.Kill();
}

void DirectDrag::OnPointerPressed()
{
    _animation.Kill();
    _canDrag = true;
    Down();
}

void DirectDrag::OnPointerHeld()
{
    if (!_canDrag)
        return;
    _movingPosition = PointOnDragPlane(*_camera, Pointer::Position(), Reach).value_or(_movingPosition);
    // At a speed of 5 and a frame of 0.02 s the handle makes a tenth of the way; the limit of 1
    // keeps a long frame from overshooting.
    const float share = std::min(_moveSpeed * static_cast<float>(Clock::FrameTime()), 1.0f);
    Object().SetPosition(glm::mix(Object().Position(), _movingPosition, share));
    _spool->CutsceneUpdateFrame();
}

void DirectDrag::OnPointerReleased()
{
    if (!_canDrag)
        return;
    _canDrag = false;
    const float miss = glm::distance2(Object().Position(), _targetProjectionPosition);
    // The distance is squared, so 0.05 allows a miss of about 0.22 units.
    if (miss > 0.05f && !_easyCompletion) {
        GlideTo(_startPosition, 1);
        Log::Line(Format("[DirectDrag] Restart {0}", miss));
    } else {
        // This turns the collider off before the glide starts.
        SimulateActivation();
        GlideTo(_targetPosition, 0.9f).OnCompleted(*_spool, &SpoolCutsceneController::OnMovingComplete);
        VibrationManager::Vibrate(Ambrell::HapticType::Success);
        Log::Line(Format("[DirectDrag] Complete {0}", miss));
    }
    Up();
}

Tween DirectDrag::GlideTo(const Vector3& position, float speed)
{
    // Only one glide may move the handle at a time.
    _animation.Kill();
    return _animation = MoveTo(Object(), position, AtSpeed(speed))
                            .Ease(Ease::InOutQuart)
                            .OnUpdated(*_spool, &SpoolCutsceneController::CutsceneUpdateFrame);
}

} // namespace Tarmora::Wrapping
