/*
 * Slides the paint bucket in and out along its local z axis, and keeps the paint's colour for the
 * material and the spray. Init has to run first, since Show returns to the place it stores.
 */
#include "minigames/StencilDrawing/PaintBucket.h"

#include "core/kit/TintTo.h"
#include "engine/objects/Values.h"
#include "engine/tasks/After.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::StencilDrawing
{

using namespace Engine;
using namespace std::chrono_literals;

void PaintBucket::Describe(Fields<PaintBucket>& fields)
{
    fields.Add<&PaintBucket::_paint, &PaintBucket::_waveFx, &PaintBucket::_spayFx, &PaintBucket::Point>();
}

void PaintBucket::Init()
{
    // Read before Hide moves the bucket; afterwards the hidden z would be taken for the shown one.
    _initPosition = Object().LocalPosition();
    Hide(false);
}

Tween PaintBucket::Show()
{
    // Show and Hide share this tween, so a slide still running can't pull against the new one.
    _sequence.Kill();
    return _sequence = MoveLocalZ(Object(), _initPosition.z, 0.35f).Ease(Ease::OutQuad);
}

Tween PaintBucket::Hide(bool isAnimated)
{
    _sequence.Kill();
    if (isAnimated)
        return _sequence = MoveLocalZ(Object(), HidePositionZ, 0.35f).Ease(Ease::InQuad);
    Object().SetLocalPositionZ(HidePositionZ);
    return {};
}

void PaintBucket::SetColor(const Engine::Color& color)
{
    _color = color;
    _paint->SetColor(Property::Color, color);
}

Tween PaintBucket::DoColor(const Engine::Color& color, float time)
{
    _color = color;
    return TintTo(*_paint, color, time);
}

Tween PaintBucket::ChangePaint(const Engine::Color& color)
{
    // The tint runs from 0.15 to 0.45 seconds, around the peak of the swelling at 0.3. Until it
    // starts, Color still returns the old colour.
    After(150ms, *this, [this, color] { DoColor(color, 0.3f); });
    return Sequence()
        .Append(ScaleTo(Object(), 1.3f, 0.3f).Ease(Ease::OutCubic))
        .Append(ScaleTo(Object(), 1, 0.2f).Ease(Ease::InOutCubic));
}

void PaintBucket::PlayWaveAndSprayFx()
{
    _waveFx->Play();
    _spayFx->StartColors = {_color};
    _spayFx->Play();
}

} // namespace Tarmora::StencilDrawing
