/*
 * Takes a kernel from the cob to the plate: a short tween pops it off, physics lets it fall, and
 * the plate's trigger contact freezes it and tells the listeners.
 */
#include "minigames/FoodDiscovery/Plates/Corn/Maize.h"

#include "engine/objects/Values.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float ScaleCoefficient = 0.75f;
constexpr float Duration = 0.15f;
constexpr int LandedLayer = 13;

} // namespace

void Maize::Describe(Fields<Maize>& fields) { fields.Add<&Maize::_moveOffset>(); }

void Maize::SetStateCollider(bool isEnabled) { Object().Get<Collider>()->SetEnabled(isEnabled); }

void Maize::SetKinematic(bool isKinematic) { Object().Get<Body>()->SetKinematic(isKinematic); }

void Maize::ThrowDown(SceneObject& parent)
{
    // A second throw would start another pop and shrink the kernel again, from 0.75 to about 0.56
    // of its size.
    if (_isMoved || _inPlate)
        return;
    _isMoved = true;
    Sequence()
        .Append(JumpTo(Object(), Object().Position() + _moveOffset, 0.03f, 1, Duration).Ease(Ease::InQuart))
        .Join(ScaleTo(Object(), Object().LocalScale() * ScaleCoefficient, Duration).Ease(Ease::InQuart))
        .OnCompleted(*this, [this, plate = Ref<SceneObject>(parent)] {
            // The body is released after the tween, so that physics and tween do not both move the
            // kernel.
            Object().PutUnder(plate);
            SetKinematic(false);
        });
}

void Maize::OnTriggerEnter(Collider&, Collider& other)
{
    if (other.Object().Tag() != "Plate")
        return;
    SubstitutionMade();
    SetKinematic(true);
    Object().SetLayer(LandedLayer);
    _inPlate = true;
}

void Maize::ResetData()
{
    // _inPlate is kept, so a landed kernel still refuses to be thrown.
    SetStateCollider(false);
    _isMoved = false;
    SetKinematic(true);
}

} // namespace Tarmora::FoodDiscovery
