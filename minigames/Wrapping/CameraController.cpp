/*
 * Moves the rig between its remembered place and the target. Init has to come before Move(true),
 * which otherwise heads for zero.
 */
#include "minigames/Wrapping/CameraController.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::Wrapping
{

using namespace Engine;

void CameraController::Describe(Fields<CameraController>& fields) { fields.Add<&CameraController::_target>(); }

void CameraController::Init()
{
    _startPosition = Object().Position();
    _startRotation = Object().EulerAngles();
}

void CameraController::Move(bool isReturn)
{
    // Both motions share one duration, so position and rotation arrive together.
    MoveTo(Object(), isReturn ? _startPosition : _target->Position(), Duration);
    RotateTo(Object(), isReturn ? _startRotation : _target->EulerAngles(), Duration);
}

} // namespace Tarmora::Wrapping
