/*
 * Slides the button between StartPosY and local y 0, and makes its cards pulse while it waits for
 * a press. Init puts it below with its collider off. IdleAnimation turns the collider on and
 * starts the endless pulse, which ClickComplete kills.
 */
#include "minigames/FindPair/PremiumButton.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FindPair
{

using namespace Engine;

void PremiumButton::Describe(Fields<PremiumButton>& fields)
{
    fields.Add<&PremiumButton::_meshRenderers, &PremiumButton::_cardTransforms>();
}

void PremiumButton::Init()
{
    Collider()->SetEnabled(false);
    Object().SetLocalPositionY(StartPosY);
}

void PremiumButton::SetButtonState(bool isActive)
{
    for (const Ref<MeshRenderer>& renderer : _meshRenderers)
        renderer->SetEnabled(isActive);
    Collider()->SetEnabled(isActive);
}

Tween PremiumButton::ShowButton(float duration, Ease ease) { return MoveLocalY(Object(), 0, duration).Ease(ease); }

Tween PremiumButton::HideButton(float duration, Ease ease)
{
    return MoveLocalY(Object(), StartPosY, duration).Ease(ease);
}

void PremiumButton::IdleAnimation()
{
    Collider()->SetEnabled(true);
    const TweenSequence pulse = Sequence();
    for (const Ref<SceneObject>& card : _cardTransforms)
        pulse.Join(IdleCardAnimation(*card, 0.25f));
    // The cards pulse together for half a second and rest for one, so a round takes 1.5 s.
    _idleSequence = pulse.AppendInterval(1).Delay(0.1f).Loops(Endless);
}

Tween PremiumButton::IdleCardAnimation(SceneObject& card, float duration)
{
    // The two loops are one way out and one back: a card at scale 1 grows to 1.25 in 0.25 s and is
    // at 1 again after 0.5 s.
    return ScaleTo(card, card.LocalScale() * 1.25f, duration).Ease(Ease::InOutQuad).Loops(2, Loop::BackAndForth);
}

void PremiumButton::ClickComplete()
{
    _idleSequence.Kill();
    Collider()->SetEnabled(false);
}

} // namespace Tarmora::FindPair
