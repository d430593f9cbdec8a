/*
 * Moves a passport between its owner's hand and the desk, and hides the photo while it is in the
 * hand. After Init, either InitFirstPassport lays it down at once or GivePassport animates it
 * there; CreateLabel then adds the print, and TakePassport folds it and brings it back. Both
 * animations are kept in _moveSequence, which is what a pause halts.
 */
#include "minigames/PassportStamp/Passport.h"

#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::PassportStamp
{

using namespace Engine;

namespace
{

constexpr float TimeScale = 1.5f;
constexpr Vector3 Zero{0, 0, 0};

} // namespace

void Passport::Describe(Fields<Passport>& fields)
{
    fields.Add<&Passport::_firstPage, &Passport::_secondPage, &Passport::_targetStamp, &Passport::_stamps>();
}

void Passport::Init(SceneObject& parent, const std::string& characterSprite, int indexHiddenStamp, bool isCorrectPhoto)
{
    SpriteRenderer& photo = *Object().Find<SpriteRenderer>();
    photo.SetSprite(characterSprite);
    _photo = photo.Object();
    _photo->SetActive(false);
    _isCorrectPhoto = isCorrectPhoto;
    Object().PutInto(parent);

    // The target slot takes the place of the old stamp that is switched off. An index out of range
    // throws only here, when the passport is already in the hand.
    SceneObject& hidden = *_stamps.at(static_cast<std::size_t>(indexHiddenStamp));
    _targetStamp->SetPosition(hidden.Position());
    hidden.SetActive(false);
}

void Passport::InitFirstPassport(const Vector3& position)
{
    // Without a parent, local rotation equals world rotation, so it must leave the hand before it
    // is laid flat.
    LeaveHand();
    Object().SetLocalRotation(Zero).SetPosition(position);
    _firstPage->SetLocalRotation(Zero);
    _secondPage->SetLocalRotation(Zero);
}

void Passport::GivePassport(const Vector3& targetTakePosition, const Vector3& targetMovePosition)
{
    SceneObject& self = Object();
    // The steps add up to 1.9 seconds, which the time scale of 1.5 shortens to about 1.27.
    _moveSequence =
        Sequence()
            .AppendInterval(0.4f)
            .Append(JumpTo(self, targetTakePosition, 0.1f, 1, 0.3f).Ease(Ease::InSine))
            .Join(RotateTo(self, {90, 0, 90}, 0.3f).Ease(Ease::InSine))
            .AppendCallback(*this, &Passport::LeaveHand)
            .Append(MoveTo(self, targetMovePosition + Vector3(0.15f, 0, 0), 0.4f).Ease(Ease::InOutSine))
            .Append(JumpTo(self, targetMovePosition + Vector3(0, 0.1f, 0), 0.4f, 1, 0.4f).Ease(Ease::OutSine))
            .Join(RotateTo(self, Zero, 0.4f).Ease(Ease::OutSine))
            .Join(Fold(0, Ease::OutSine))
            .Append(MoveY(self, targetMovePosition.y, 0.1f).Ease(Ease::InOutSine))
            .Append(Wobble())
            .TimeScale(TimeScale);
}

Tween Passport::TakePassport(Ref<SceneObject> parent, const Vector3& movePosition)
{
    SceneObject& self = Object();
    // The photo stays until the pages have closed. Local zero means the hand only once the
    // passport is under it, so the change of parent must precede the last two tweens.
    _moveSequence = Sequence()
                        .Append(JumpTo(self, self.Position() + Vector3(0.15f, 0.1f, 0), 0.05f, 1, 0.4f))
                        .Join(Fold(90, Ease::OutQuad))
                        .Join(RotateLocal(self, {90, -90, 0}, 0.4f))
                        .AppendCallback(*this, [this] { _photo->SetActive(false); })
                        .Append(MoveTo(self, movePosition, 0.47f).Ease(Ease::InOutQuad))
                        .AppendCallback(*this, [this, parent] { Object().PutUnder(parent); })
                        .Append(MoveLocal(self, Zero, 0.1f).Ease(Ease::InQuad))
                        .Join(RotateLocal(self, Zero, 0.1f).Ease(Ease::InQuad))
                        .TimeScale(TimeScale);
    return _moveSequence;
}

void Passport::CreateLabel(const SceneObject& printTemplate) { Copy(printTemplate).PutInto(_targetStamp); }

void Passport::LeaveHand()
{
    // GivePassport comes here while the pages are still closed, so the photo is there when they
    // open.
    _photo->SetActive(true);
    Object().RemoveParent();
}

Tween Passport::Fold(float angle, Ease ease)
{
    return Sequence()
        .Append(RotateLocal(_firstPage, {angle, 0, 0}, 0.4f).Ease(ease))
        .Join(RotateLocal(_secondPage, {-angle, 0, 0}, 0.4f).Ease(ease));
}

Tween Passport::Wobble()
{
    // Read when the sequence is built, not when the wobble starts; the last step returns to this
    // scale.
    const Vector3 scale = Object().LocalScale();
    return Sequence()
        .Append(ScaleTo(Object(), scale * Vector3(1.05f, 0.95f, 1.05f), 0.1f).Ease(Ease::InSine))
        .Append(ScaleTo(Object(), scale * Vector3(0.975f, 1.025f, 0.975f), 0.1f).Ease(Ease::InOutSine))
        .Append(ScaleTo(Object(), scale, 0.1f).Ease(Ease::OutSine));
}

} // namespace Tarmora::PassportStamp
