/*
 * Carries one product through its states: small and untouchable on the tray, full size on the
 * plate, in flight, landed on a table. MoveToThrownPosition and MoveTowards raise _isMoving, which
 * holds back Selected until the hop or the landing completes. A direct flight lands by itself,
 * while a miss keeps the flag up until MoveToTable brings the product to MoveComplete.
 */
#include "minigames/MovingAroundSalon/Product.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <glm/geometric.hpp>

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

using Ambrell::HapticType;

void Product::Describe(Fields<Product>& fields)
{
    fields.Add<&Product::_touchArea, &Product::_model, &Product::_targetRotation>();
}

void Product::Init(SceneObject& parent, const Vector3& position, const Vector3& rotation, const Vector3& scale)
{
    Object().PutUnder(parent).SetPosition(position).SetLocalScale(scale).SetLocalRotation(rotation);
    _touchArea->SetEnabled(false);
    // Kept before the model shrinks to 0.42 of it, as the hop to the plate grows the model back to
    // this size.
    _servedScale = _model->LocalScale();
    _model->SetLocalScale(_servedScale * WaitingSize);
}

void Product::OnPointerPressed()
{
    if (!_isMoving)
        Selected();
}

void Product::MoveToThrownPosition(SceneObject& throwPosition)
{
    _isMoving = true;
    _touchArea->SetEnabled(true);
    // The new parent comes first, because the jump ends at its local zero.
    SetParent(throwPosition);
    _moveSequence.Kill();
    _moveSequence = Sequence()
                        .Append(JumpLocal(Object(), Vector3(0), JumpPower, NumJumps, JumpToCenterCartDuration))
                        .Join(ScaleTo(_model, _servedScale, JumpToCenterCartDuration))
                        .OnCompleted(*this, [this] {
                            VibrationManager::Vibrate(HapticType::Selection);
                            _isMoving = false;
                        });
}

Tween Product::BounceAnimation(const Vector3& startScale, int countLoop, float duration, float scaleCoefficient)
{
    _bounceSequence.Kill();
    _bounceSequence = ScaleTo(Object(), startScale * scaleCoefficient, duration)
                          .Ease(Ease::InOutSine)
                          .Loops(countLoop, Loop::BackAndForth);
    return _bounceSequence;
}

void Product::PlayLoopBounceAnimation()
{
    const Vector3 startScale = Scale();
    // An endless loop never completes on its own, so the scale is put back when something stops it
    // in mid-swing.
    BounceAnimation(startScale, Endless, 0.43f, 0.95f).OnEnded(*this, [this, startScale] { SetScale(startScale); });
}

void Product::MoveTowards(const JumpPointData& pointData, Ease ease)
{
    _bounceSequence.Kill();
    _isMoving = true;
    _moveSequence = JumpTo(Object(), pointData.Point, pointData.JumpPower, NumJumps, pointData.Duration).Ease(ease);
    if (pointData.Direct)
        _moveSequence.OnCompleted(*this, &Product::MoveComplete);
}

void Product::MoveToTable(const Vector3& point)
{
    // At 2 units a second, a way of 3 units takes 1.5 seconds.
    const float duration = glm::distance(Position(), point) / MoveToTableSpeed;
    _moveSequence.Kill();
    // The default turns of 720 and 360 degrees end where they began, so the rotation must go the
    // full way to be seen.
    _moveSequence =
        Sequence()
            .Append(MoveTo(Object(), point, duration).Ease(Ease::InSine))
            .Join(RotateLocal(Object(), Rotation() + _targetRotation, duration, Way::Full).Ease(Ease::InSine))
            .OnCompleted(*this, &Product::MoveComplete);
}

// Two loops shrink it to 0.85 and back, 0.4 seconds in all. They start from the world scale, since
// the product leaves its parent here. The flag falls before Thrown, so that listeners find the
// product at rest.
void Product::MoveComplete()
{
    BounceAnimation(Object().WorldScale(), 2, 0.2f, 0.85f);
    VibrationManager::Vibrate(HapticType::Success);
    Object().RemoveParent();
    _isMoving = false;
    Thrown();
}

void Product::SetPaused(bool isPaused) const
{
    _bounceSequence.SetPaused(isPaused);
    _moveSequence.SetPaused(isPaused);
}

} // namespace Tarmora::MovingAroundSalon
