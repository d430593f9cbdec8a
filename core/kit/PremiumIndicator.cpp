/*
 * Runs the badge at the end of a bar, which turns once into a face drawn by chance. Init dresses
 * both, Show sets the glow turning, and CompleteAnimation swaps badge for face. The one glow is
 * moved under whichever of them is to be seen. Once _isComplete is set, neither Show nor
 * CompleteAnimation does anything more, until OnReleased clears it for the next use.
 */
#include "core/kit/PremiumIndicator.h"

#include "core/VibrationManager.h"
#include "core/kit/AnyOf.h"
#include "core/kit/SpriteExtensions.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <utility>

namespace Tarmora
{

using Engine::Ease;

void PremiumIndicator::Init(const std::shared_ptr<Engine::Sprite>& indicator,
                            const std::shared_ptr<Engine::Sprite>& fade, float percent, bool showLine)
{
    BaseProgressIndicator::Init(indicator, fade, percent, showLine);
    PutGlowUnder(*Icon);
    _smileIcon->Object().SetLocalScale(0);
    // Both pictures come from one entry, so the face and its cover belong together.
    const SmilesProgressBar::IndicatorData& look = AnyOf(_smiles);
    _smileIcon->SetSprite(look.Indicator);
    _smileFade->SetSprite(look.Fade);
    SpriteExtensions::SetAlpha(*_smileFade, 1);
}

void PremiumIndicator::PutGlowUnder(Engine::SpriteRenderer& icon)
{
    Engine::SceneObject& glow = _glow->Object();
    glow.PutInto(icon.Object(), glow.LocalPosition(), glow.LocalRotation());
}

void PremiumIndicator::Show(bool isAnimated, float delay)
{
    if (_isComplete)
        return;
    BaseProgressIndicator::Show(isAnimated, delay);
    // Without this, a second Show would leave two endless turns on the glow.
    _glowTween.Kill();
    _glowTween = TurnBy(_glow->Object(), {0, 0, -360}, 5).Ease(Ease::Linear).Loops(Engine::Endless);
}

void PremiumIndicator::CompleteAnimation()
{
    if (std::exchange(_isComplete, true))
        return;
    VibrationManager::Vibrate(Ambrell::HapticType::Success);
    Rest();
    PutGlowUnder(*_smileIcon);
    // The glow has to be out of the badge by now: as its child it would shrink to nothing with it.
    Icon->Object().SetLocalScale(0);
    _smileIcon->Object().SetLocalScale(1);
    Sequence = Engine::Sequence()
                   .Append(PunchScale(_smileIcon->Object(), {0.3f, 0.3f, 0.3f}, 0.85f, {.Vibrato = 7}))
                   .Join(Engine::Fade(_smileFade, 0, 0.2f).Ease(Ease::Linear));
    Fx->Play();
}

void PremiumIndicator::OnReleased()
{
    BaseProgressIndicator::OnReleased();
    _isComplete = false;
    PutGlowUnder(*Icon);
}

void PremiumIndicator::Describe(Engine::Fields<PremiumIndicator>& fields)
{
    fields.Base<BaseProgressIndicator>();
    fields.Add<&PremiumIndicator::_glow, &PremiumIndicator::_smileIcon, &PremiumIndicator::_smileFade,
               &PremiumIndicator::_smiles>();
}

} // namespace Tarmora
