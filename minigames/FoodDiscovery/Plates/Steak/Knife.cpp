/*
 * Moves, turns and scales the steak's knife when other objects ask for it. It starts at scale
 * zero, and MeatSlicerTimeline grows it to OriginScale; Hide shrinks it again and then raises
 * ReturnedMeat, on which Meat takes the steak back.
 */
#include "minigames/FoodDiscovery/Plates/Steak/Knife.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Knife::Describe(Fields<Knife>& fields)
{
    fields.Add<&Knife::RotationTime, &Knife::_endPosition, &Knife::_endRotation, &Knife::_speed>();
    fields.AddOperations<&Knife::Init, &Knife::SetRotation, &Knife::AddPosition, &Knife::Put, &Knife::ResetRotation,
                         &Knife::SetLayer>();
}

void Knife::OnCreated()
{
    // Must be read before the scale goes to zero, or the knife would have no size to grow back to.
    _originScale = Object().LocalScale();
    Object().SetLocalScale(0);
}

void Knife::Init(Ref<SceneObject> parent)
{
    // Both are taken before the knife changes its parent, since the last line overwrites them.
    _initRotation = Object().LocalEulerAngles();
    _initPosition = Object().LocalPosition();
    Object().PutUnder(parent).SetLocalPosition(0, 0, 0).SetLocalRotation(Vector3(0));
}

void Knife::SetRotation(float offset) { Object().SetRotation(Object().EulerAngles() + Vector3(0, 0, offset)); }

void Knife::AddPosition(const Vector3& offset)
{
    // Only an earlier step is ended here; SetRotation works at once and uses no tween.
    _turnerTweener.Kill();
    _turnerTweener = MoveLocalBy(Object(), offset, RotationTime * _speed);
}

void Knife::Put()
{
    Sequence()
        .Append(MoveTo(Object(), _endPosition, 0.35f))
        .Join(RotateTo(Object(), _endRotation, 0.35f))
        .Ease(Ease::InQuart);
}

void Knife::ResetRotation() { Object().SetLocalRotation(_initRotation).SetLocalPosition(_initPosition); }

Tween Knife::Hide()
{
    return ScaleTo(Object(), 0, 0.3f).Ease(Ease::InBack).OnCompleted(*this, [this] { ReturnedMeat(); });
}

void Knife::SetLayer(int layer) { Object().SetLayer(layer); }

} // namespace Tarmora::FoodDiscovery
