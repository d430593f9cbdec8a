/*
 * Fades a badge's icon in and out and lets it pulse while it is shown. ShowIcon and HideIcon first
 * end the tweens that still run, so that a fade in, a fade out and the pulse don't work against
 * each other. Pause and Resume hold and release both tweens together with the sparkles.
 */
#include "core/kit/VideoBadge.h"

#include "core/kit/SpriteExtensions.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

using Engine::Ease;
using Engine::Tween;

void VideoBadge::OnCreated() { _iconScale = _videoSprite->Object().LocalScale(); }

void VideoBadge::Init() { SpriteExtensions::SetAlpha(*_videoSprite, 0); }

Tween VideoBadge::ShowIcon(bool isAnimated)
{
    StopTweens();
    // A pulse that was ended halfway can leave the icon at, say, 0.95 of its size, so the full
    // scale is put back first.
    _videoSprite->Object().SetLocalScale(_iconScale);
    if (isAnimated)
        return _showOrHideTween =
                   Fade(_videoSprite, 1, Duration).Ease(Ease::OutCubic).OnCompleted(*this, &VideoBadge::Pulse);
    SpriteExtensions::SetAlpha(*_videoSprite, 1);
    Pulse();
    return {};
}

void VideoBadge::Pulse()
{
    // Half a second down to 0.9 of the full scale and half a second back, until StopTweens kills
    // it.
    _bounceTween = ScaleTo(_videoSprite->Object(), _iconScale * ScaleCoefficient, Duration)
                       .Ease(Ease::InOutSine)
                       .Loops(Engine::Endless, Engine::Loop::BackAndForth);
}

Tween VideoBadge::HideIcon(bool isAnimated)
{
    StopTweens();
    const auto switchOff = [this] { Object().SetActive(false); };
    if (isAnimated)
        return _showOrHideTween = Fade(_videoSprite, 0, Duration).Ease(Ease::OutCubic).OnCompleted(*this, switchOff);
    SpriteExtensions::SetAlpha(*_videoSprite, 0);
    switchOff();
    return {};
}

void VideoBadge::Pause()
{
    _sparkleFx->Pause();
    _bounceTween.Pause();
    _showOrHideTween.Pause();
}

void VideoBadge::Resume()
{
    _sparkleFx->Play();
    _bounceTween.Play();
    _showOrHideTween.Play();
}

void VideoBadge::StopTweens()
{
    _bounceTween.Kill();
    _showOrHideTween.Kill();
}

void VideoBadge::Describe(Engine::Fields<VideoBadge>& fields)
{
    fields.Add<&VideoBadge::_sparkleFx, &VideoBadge::_videoSprite>();
}

} // namespace Tarmora
