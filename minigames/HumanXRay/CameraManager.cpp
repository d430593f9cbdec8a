/*
 * Flies the camera between its starting pose and the close one, moving and turning it in the same
 * time. Init must come before ResetPosition, or the camera would fly to the origin.
 */
#include "minigames/HumanXRay/CameraManager.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::HumanXRay
{

using namespace Engine;

void CameraManager::Describe(Fields<CameraManager>& fields)
{
    fields.Add<&CameraManager::_endPosition, &CameraManager::_endRotation>();
}

void CameraManager::Init()
{
    _initPosition = Object().Position();
    _initRotation = Object().EulerAngles();
}

Tween CameraManager::FlyTo(const Vector3& position, const Vector3& angles, float seconds)
{
    // Ends a flight still under way, so that two don't pull at the camera at once.
    _moveSequence.Kill();
    _moveSequence = Sequence()
                        .Append(MoveTo(Object(), position, seconds).Ease(Ease::InQuad))
                        .Join(RotateTo(Object(), angles, seconds).Ease(Ease::InQuad));
    return _moveSequence;
}

} // namespace Tarmora::HumanXRay
