/*
 * Holds the shared entrance, exit and idle motions. The entrances set the scale to zero at once
 * and return a tween that grows it, so a caller can join several of them into one sequence. The
 * idle motions change only rotation and can run beneath an entrance.
 */
#include "screens/widgets/Reveal.h"

#include "core/kit/TextExtensions.h"
#include "core/kit/TweenHelpers.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/widgets/PressButton.h"

namespace Tarmora::Reveal
{

using Engine::Ease;
using Engine::Tween;

Tween Heading(Ambrell::UI::Text& text, float duration)
{
    text.Object().SetLocalScale(0);
    Ambrell::UI::TextExtensions::SetAlpha(text, 0);
    return Engine::Sequence()
        .Append(TweenHelpers::TweenFade(text, 1, duration).Ease(Ease::OutBack))
        .Join(ScaleTo(text.Object(), 1, duration * 1.1f).Ease(Ease::OutBack));
}

Tween MainButton(PressButton& button, const Engine::Ref<Engine::ParticleSystem>& sparkles, float duration)
{
    // A running bounce would go on writing the scale that is set to zero next.
    button.StopBounceAnimation();
    button.Object().SetLocalScale(0);
    return ScaleTo(button.Object(), 1, duration * 1.1f).Ease(Ease::InOutSine).OnCompleted(button, [&button, sparkles] {
        // Only now, as the bounce takes the scale it finds for its upper end, and that is 1 once
        // the growth is complete.
        button.PlayBounceAnimation();
        if (sparkles)
            sparkles->Play();
    });
}

Tween Item(Engine::SceneObject& item, const Engine::Vector3& scale, float duration)
{
    item.SetLocalScale(0);
    return ScaleTo(item, scale, duration + 0.1f).Ease(Ease::OutBack);
}

Tween Shine(Engine::SceneObject& rays, const Engine::Vector3& scale, float duration)
{
    rays.SetLocalScale(0);
    // Wait and growth add up to the given duration: 0.4 is split into 0.06 and 0.34.
    return ScaleTo(rays, scale, duration * 0.85f).Ease(Ease::OutBack).Delay(duration * 0.15f);
}

Tween Dismiss(Engine::SceneObject& button) { return ScaleTo(button, 0, 0.2f).Ease(Ease::InBack); }

Tween Turn(Engine::SceneObject& rays)
{
    // A full circle at an even pace, so each loop joins the last without a visible jump.
    return TurnBy(rays, {0, 0, -360}, 5).Ease(Ease::Linear).Loops(Engine::Endless);
}

Tween Rock(Engine::SceneObject& smiley)
{
    // Starts at one end of the swing, so that going back and forth covers 10 to -10 degrees about
    // the upright.
    smiley.SetLocalRotation(Engine::Vector3(0, 180, 10));
    return RotateLocal(smiley, {0, 180, -10}, 1)
        .Ease(Ease::InOutSine)
        .Loops(Engine::Endless, Engine::Loop::BackAndForth);
}

} // namespace Tarmora::Reveal
