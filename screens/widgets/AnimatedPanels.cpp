/*
 * Holds the labels and sprites of a container and gives them one alpha, at once or by a tween. The
 * lists are a snapshot: TweenFade and SetAlpha reach only what the last CollectComponents found,
 * and with empty lists they change nothing.
 */
#include "screens/widgets/AnimatedPanels.h"

#include "core/kit/SpriteExtensions.h"
#include "core/kit/TextExtensions.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora
{

AnimatedPanels::AnimatedPanels(Engine::SceneObject& container) : Container(container) { CollectComponents(); }

void AnimatedPanels::CollectComponents()
{
    // Both lists are replaced, not added to. A default-made object needs its Container set before
    // this.
    Texts = Container->FindAll<Ambrell::UI::Text>();
    SpriteRenderers = Container->FindAll<Engine::SpriteRenderer>();
}

Engine::Tween AnimatedPanels::TweenFade(float value, float duration, float delay, Engine::Ease ease) const
{
    const Engine::TweenSequence sequence = Engine::Sequence();
    // All parts start together, so a delay of 0.5 and a duration of 0.3 end at 0.8, however many
    // there are.
    for (const auto& sprite : SpriteRenderers)
        sequence.Insert(delay, Engine::Fade(sprite, value, duration).Ease(ease));
    for (const auto& text : Texts)
        sequence.Insert(delay, Engine::Fade(text, value, duration).Ease(ease));
    return sequence;
}

void AnimatedPanels::SetAlpha(float value) const
{
    for (const auto& sprite : SpriteRenderers)
        SpriteExtensions::SetAlpha(*sprite, value);
    for (const auto& text : Texts)
        Ambrell::UI::TextExtensions::SetAlpha(*text, value);
}

Engine::Tween AnimatedPanels::SetShown(bool isShown, bool isAnimated, float duration, Engine::Ease ease) const
{
    const float alpha = isShown ? 1 : 0;
    if (isAnimated)
        return TweenFade(alpha, duration, 0, ease);
    SetAlpha(alpha);
    return {};
}

} // namespace Tarmora
