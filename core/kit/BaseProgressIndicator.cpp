/*
 * Puts a marker's icon on a progress bar and scales it in and out. Init gives it its sprites and
 * leaves it hidden, Show and Hide then scale the icon, and OnReleased readies it for the next use.
 * They share one tween, Sequence, which Rest ends before another begins.
 */
#include "core/kit/BaseProgressIndicator.h"

#include "core/kit/SpriteExtensions.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

using Engine::Ease;

void BaseProgressIndicator::Init(const std::shared_ptr<Engine::Sprite>& indicator,
                                 const std::shared_ptr<Engine::Sprite>& fade, float percent, bool showLine)
{
    Line->Object().SetActive(showLine);
    Icon->SetSprite(indicator);
    Fade->SetSprite(fade);
    // Must be read before Hide below, which turns the icon to this rotation by way of Rest.
    InitIconRotation = Icon->Object().LocalEulerAngles();
    SpriteExtensions::SetAlpha(*Fade, 1);
    _percent = percent;
    Hide(false);
}

void BaseProgressIndicator::Show(bool isAnimated, float delay)
{
    Rest();
    if (isAnimated)
        Sequence = ScaleTo(Icon->Object(), 1, 0.3f).Ease(Ease::OutQuint).Delay(delay);
    else
        Icon->Object().SetLocalScale(1);
}

void BaseProgressIndicator::Hide(bool isAnimated)
{
    Rest();
    if (isAnimated)
        Sequence = ScaleTo(Icon->Object(), 0, 0.3f).Ease(Ease::OutQuad);
    else
        Icon->Object().SetLocalScale(0);
}

void BaseProgressIndicator::Rest()
{
    // Without this, a Hide during a Show would leave two tweens at work on the same scale.
    Sequence.Kill();
    Icon->Object().SetLocalRotation(InitIconRotation);
}

void BaseProgressIndicator::OnReleased()
{
    Rest();
    Fx->Stop();
    SetScale({1, 1, 1});
}

void BaseProgressIndicator::Describe(Engine::Fields<BaseProgressIndicator>& fields)
{
    fields.Add<&BaseProgressIndicator::Line, &BaseProgressIndicator::Icon, &BaseProgressIndicator::Fade,
               &BaseProgressIndicator::Fx>();
}

} // namespace Tarmora
