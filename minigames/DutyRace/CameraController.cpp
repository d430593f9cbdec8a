/*
 * Remembers the camera's framing at Init and switches between that and a fixed one for recordings.
 * Init has to run before the rest, since Apply needs the main camera and ResetSettings the saved
 * values.
 */
#include "minigames/DutyRace/CameraController.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void CameraController::Describe(Fields<CameraController>& fields) { fields.Add<&CameraController::_followCamera>(); }

void CameraController::Init()
{
    _mainCamera = Camera::Main();
    SetInitCameraValues();
}

void CameraController::SetInitCameraValues()
{
    _initFraming = {_followCamera->TargetOffset, _followCamera->ScreenY, _followCamera->Distance,
                    MainCamera().LocalRotation()};
}

void CameraController::RemoveTarget()
{
    _followCamera->SetTarget({});
    // Switched off as well, because the main camera is moved by tweens from here on.
    _followCamera->SetEnabled(false);
}

void CameraController::SetValuesForCreative()
{
    // Rotation isn't given, so it falls back to the identity, which levels the camera.
    Apply({.TargetOffset = {0, 0.64f, 0}, .ScreenY = 0.497f, .Distance = 1.98f});
}

void CameraController::ResetSettings() { Apply(_initFraming); }

void CameraController::Apply(const Framing& framing)
{
    _followCamera->TargetOffset = framing.TargetOffset;
    _followCamera->ScreenY = framing.ScreenY;
    _followCamera->Distance = framing.Distance;
    MainCamera().SetLocalRotation(framing.Rotation);
}

} // namespace Tarmora::DutyRace
