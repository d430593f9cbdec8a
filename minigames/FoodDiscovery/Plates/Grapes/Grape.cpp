/*
 * Drops a grape from the bunch in two stages: a tween makes it hop, then its body falls under the
 * new parent. Touching the plate marks it as landed, after which ThrowDown ignores it.
 */
#include "minigames/FoodDiscovery/Plates/Grapes/Grape.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Grape::Describe(Fields<Grape>& fields) { fields.Add<&Grape::_moveOffset>(); }

void Grape::SetColliderState(bool isEnabled) { Object().Get<Collider>()->SetEnabled(isEnabled); }

void Grape::ThrowDown(SceneObject& grapeParent)
{
    if (_inPlate)
        return;
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    MoveLocalBy(Object(), _moveOffset, 0.15f)
        .Ease(Ease::InQuart)
        .OnCompleted(*this, [this, plate = Ref<SceneObject>(grapeParent)] {
            Object().PutUnder(plate);
            // It turns solid just before the body is released; still touch-only, it would fall
            // through whatever should hold it.
            Object().Get<Collider>()->SetTouchOnly(false);
            Object().Get<Body>()->SetKinematic(false);
        });
}

void Grape::Freeze() { Object().Get<Body>()->SetKinematic(true); }

void Grape::OnTriggerEnter(Collider&, Collider& other)
{
    if (other.Object().Tag() == "Plate")
        _inPlate = true;
}

} // namespace Tarmora::FoodDiscovery
