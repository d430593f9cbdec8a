/*
 * Plays an endless tap gesture by scaling, turning and moving its object. Init must come before
 * the first play, because it stores the full scale that each round grows back to.
 */
#include "minigames/FillBus/TutorialHand.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FillBus
{

using namespace Engine;

void TutorialHand::Describe(Fields<TutorialHand>& fields) { fields.Add<&TutorialHand::_tapAngle>(); }

void TutorialHand::Init()
{
    // Read before the scale is set to 0, or the hand would later grow to nothing.
    _handScale = Object().LocalScale();
    Object().SetLocalScale(0);
}

void TutorialHand::PlayHandTapAnimation()
{
    constexpr float Duration = 0.3f;
    SceneObject& hand = Object();
    const Vector3 place = hand.Position();

    // Stops an earlier run, so that two endless sequences don't drive the same hand.
    _handAnimation.Kill();
    hand.SetLocalScale(0).SetActive(true);
    // A round lasts 2.3 s: four steps of 0.3, as the moves run along with the turns, and waits of
    // 0.5 and 0.6. The second turn undoes the first and the callback restores the place, so rounds
    // don't drift.
    _handAnimation = Sequence()
                         .AppendCallback(*this, [this, place] { Object().SetPosition(place); })
                         .Append(ScaleTo(hand, _handScale, Duration).Ease(Ease::OutBack))
                         .Append(TurnBy(hand, _tapAngle, Duration).Ease(Ease::OutCubic))
                         .Join(MoveTo(hand, place + Vector3(0, 0, -0.2f), Duration))
                         .AppendInterval(0.5f)
                         .Append(TurnBy(hand, -_tapAngle, Duration).Ease(Ease::InCubic))
                         .Join(MoveTo(hand, place, Duration).Ease(Ease::InCubic))
                         .Append(ScaleTo(hand, 0.0f, Duration).Ease(Ease::InBack))
                         .AppendInterval(0.6f)
                         .Loops(Endless);
}

} // namespace Tarmora::FillBus
