/*
 * Collects the sprites and labels below a root and drives their alpha to 1 or 0 as one, either at
 * once or by a sequence that the caller gets back.
 */
#include "minigames/PassportControl/FadeGroup.h"

#include "core/kit/SpriteExtensions.h"
#include "core/kit/TextExtensions.h"
#include "core/kit/TweenHelpers.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::PassportControl
{

using namespace Engine;
using Ambrell::UI::Text;

FadeGroup FadeGroup::Under(const SceneObject& root) { return {root.FindAll<SpriteRenderer>(), root.FindAll<Text>()}; }

Tween FadeGroup::SetShown(bool isShown, bool isAnimated, float seconds, Ease ease) const
{
    const float alpha = isShown ? 1 : 0;
    if (!isAnimated) {
        for (const Ref<SpriteRenderer>& sprite : Sprites)
            SpriteExtensions::SetAlpha(*sprite, alpha);
        for (const Ref<Text>& text : Texts)
            Ambrell::UI::TextExtensions::SetAlpha(*text, alpha);
        return {};
    }
    // Joined fades start together, so the group takes the given seconds with one member or with
    // twenty.
    const TweenSequence fades = Sequence();
    for (const Ref<SpriteRenderer>& sprite : Sprites)
        fades.Join(Fade(sprite, alpha, seconds).Ease(ease));
    for (const Ref<Text>& text : Texts)
        fades.Join(TweenHelpers::TweenFade(*text, alpha, seconds).Ease(ease));
    return fades;
}

} // namespace Tarmora::PassportControl
