/*
 * Drives the ring, bubbles and tick that show how far a glass has come. Init has to run before the
 * rest, because it stores the tick's designed scale and then hides the tick at zero. FinishPouring
 * grows the tick back to that stored scale and sets _isComplete, which freezes the ring's fill and
 * starts the turning towards the camera.
 */
#include "minigames/FoodDiscovery/Drinks/GlassAttribute.h"

#include "engine/graphics/Camera.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/images/Image.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void GlassAttribute::Describe(Fields<GlassAttribute>& fields)
{
    fields.Add<&GlassAttribute::_progressImage, &GlassAttribute::_bubbleFx, &GlassAttribute::_completeSprite>();
}

void GlassAttribute::Init()
{
    // Read before the next line sets the scale to 0; a second Init would store 0 and the tick
    // could no longer grow.
    _sizeCompleteSprite = _completeSprite->Object().LocalScale();
    _completeSprite->Object().SetLocalScale(0);
    _progressImage->SetFillAmount(0);
    _bubbleFx->Stop();
}

void GlassAttribute::UpdateValueProgressBar(float value)
{
    if (!_isComplete)
        _progressImage->SetFillAmount(value);
}

void GlassAttribute::EnableBubbleFx()
{
    if (!std::exchange(_isShowBubbleFx, true))
        _bubbleFx->Play();
}

Tween GlassAttribute::FinishPouring()
{
    _isComplete = true;
    // Overshoots to 1.1 times the stored size, then settles on it, 0.37 seconds in all.
    return Sequence()
        .Append(ScaleTo(_completeSprite->Object(), _sizeCompleteSprite * 1.1f, 0.25f))
        .Append(ScaleTo(_completeSprite->Object(), _sizeCompleteSprite, 0.12f).Ease(Ease::InQuad));
}

Tween GlassAttribute::HideIndicator(float duration, Ease ease)
{
    return Sequence()
        .Append(ScaleTo(_progressImage->Object(), 0, duration).Ease(ease))
        .Join(ScaleTo(_completeSprite->Object(), 0, duration).Ease(ease));
}

// The tick faces the player while the glasses go round.
void GlassAttribute::OnLateUpdate()
{
    if (_isComplete)
        _completeSprite->Object().SetRotation(Camera::Main()->Object().Rotation());
}

} // namespace Tarmora::FoodDiscovery
