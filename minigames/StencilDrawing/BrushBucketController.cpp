/*
 * Moves the roller between its paint bucket and the layers. Show brings both in for a stencil; for
 * another one, ChangeBucketColor changes the target and the paint, and DipBrushInBucket takes up
 * the colour and returns to the layer. Hide puts the roller back and sends both away.
 */
#include "minigames/StencilDrawing/BrushBucketController.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::StencilDrawing
{

using namespace Engine;

void BrushBucketController::Describe(Fields<BrushBucketController>& fields)
{
    fields.Add<&BrushBucketController::_brush, &BrushBucketController::_paintBucket>();
}

void BrushBucketController::Init()
{
    _brush->Init();
    _paintBucket->Init();
}

Tween BrushBucketController::Show(Stencil& stencil, const Bounds& brushBounds, const Vector3& brushPosition)
{
    _paintBucket->SetColor(stencil.Color());
    _brush->SetColor(stencil.Color());
    _brush->SetDrawData(stencil, brushBounds);
    // Under the bucket the roller comes in with it. Once it has reached the layer it goes under
    // this object, free of the bucket's movements.
    _brush->Object().PutUnder(_paintBucket->Object()).SetRotation(RotationInBasket).SetPosition(BucketPosition());
    return Sequence()
        .Append(_paintBucket->Show())
        .Append(_brush->MoveToStencil(brushPosition))
        .OnCompleted(*this, [this] { _brush->SetParent(Object()); });
}

Tween BrushBucketController::ChangeBucketColor(Stencil& stencil, const Bounds& brushBounds)
{
    // Only the target changes here; the sleeve keeps its old colour until DipBrushInBucket.
    _brush->SetDrawData(stencil, brushBounds);
    return _paintBucket->ChangePaint(stencil.Color());
}

Tween BrushBucketController::DipBrushInBucket(const Vector3& brushPosition)
{
    // The bucket's colour is read as the sequence is built, not when the roller lands. Colouring
    // takes 1.05 s and the dip 0.7 s, so the roller leaves after the longer one.
    return Sequence()
        .Append(JumpIntoBucket())
        .Append(_brush->DoColor(_paintBucket->Color()))
        .Join(BrushDoPutDown(BucketPosition()))
        .Append(_brush->MoveToStencil(brushPosition));
}

Task<> BrushBucketController::Hide()
{
    co_await JumpIntoBucket();
    // After the jump, so that the bucket carries the roller away.
    _brush->SetParent(_paintBucket->Object());
    _paintBucket->Hide(true);
}

Tween BrushBucketController::JumpIntoBucket() const
{
    return Sequence()
        .Append(JumpTo(_brush->Object(), BucketPosition(), 1, 1, 0.5f))
        .Join(RotateTo(_brush->Object(), RotationInBasket, 0.5f));
}

Tween BrushBucketController::BrushDoPutDown(const Vector3& point)
{
    // Half a unit up and back again, 0.35 s each way.
    return MoveTo(_brush->Object(), point + Vector3(0, 0.5f, 0), 0.35f)
        .Loops(2, Loop::BackAndForth)
        .OnStarted(*this, [this] { _paintBucket->PlayWaveAndSprayFx(); });
}

} // namespace Tarmora::StencilDrawing
