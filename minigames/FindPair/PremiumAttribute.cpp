/*
 * Shows and hides a premium button with its background, info field, video icon and text. Init
 * connects the click and makes all but the button transparent. Show brings the parts in by steps,
 * IdleAnimation keeps button and icon moving, and ClickComplete stops that and hides everything.
 */
#include "minigames/FindPair/PremiumAttribute.h"

#include "core/kit/SpriteExtensions.h"
#include "core/kit/TextExtensions.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FindPair
{

using namespace Engine;
namespace TextExtensions = Ambrell::UI::TextExtensions;

void PremiumAttribute::Describe(Fields<PremiumAttribute>& fields)
{
    fields.Add<&PremiumAttribute::_premiumButton, &PremiumAttribute::_cardBackground, &PremiumAttribute::_infoField,
               &PremiumAttribute::_videoIcon, &PremiumAttribute::_infoText>();
}

void PremiumAttribute::Init()
{
    _premiumButton->Init();
    _premiumButton->Click.Add(*this, [this] { ClickedPremiumButton(); });
    // Read before the alphas are zeroed: Show fades the background back to this value, which would
    // otherwise be 0.
    _alphaCardBackground = _cardBackground->Color().A;
    for (const Ref<SpriteRenderer>& sprite : {_videoIcon, _infoField, _cardBackground})
        SpriteExtensions::SetAlpha(*sprite, 0);
    TextExtensions::SetAlpha(*_infoText, 0);
}

// Works at once, without a tween. The sprites keep their alpha, so after Init they stay invisible
// until Show even if enabled, while the text appears directly.
void PremiumAttribute::SetPremiumAttributeState(bool isActive)
{
    _premiumButton->SetButtonState(isActive);
    for (const Ref<SpriteRenderer>& sprite : {_videoIcon, _infoField, _cardBackground})
        sprite->SetEnabled(isActive);
    TextExtensions::SetAlpha(*_infoText, isActive ? 1 : 0);
}

Tween PremiumAttribute::Show()
{
    return Sequence()
        .Append(_premiumButton->ShowButton(Duration, Ease::OutBack))
        .Join(Fade(_cardBackground, _alphaCardBackground, Duration))
        .Append(Fade(_infoField, 1, Duration))
        .Join(Fade(_videoIcon, 1, Duration))
        .Append(Fade(_infoText, 1, Duration));
}

// Show in reverse: the text goes first, the button and its background last.
Tween PremiumAttribute::Hide()
{
    return Sequence()
        .Append(Fade(_infoText, 0, HideDuration))
        .Append(Fade(_infoField, 0, HideDuration))
        .Join(Fade(_videoIcon, 0, HideDuration))
        .Append(_premiumButton->HideButton(HideDuration, Ease::OutBack))
        .Join(Fade(_cardBackground, 0, HideDuration));
}

void PremiumAttribute::IdleAnimation()
{
    _premiumButton->IdleAnimation();
    SceneObject& icon = _videoIcon->Object();
    // The target is taken from the icon's scale at the call; the tween swings there and back until
    // KillAnimation.
    _idleSequence = ScaleTo(icon, icon.LocalScale() * BounceScaleCoefficient, BounceDuration)
                        .Ease(Ease::InOutSine)
                        .Loops(Endless, Loop::BackAndForth);
}

void PremiumAttribute::KillAnimation()
{
    _premiumButton->ClickComplete();
    _idleSequence.Kill();
}

void PremiumAttribute::ClickComplete()
{
    // The endless bounce would otherwise go on while the parts fade.
    KillAnimation();
    Hide();
}

} // namespace Tarmora::FindPair
