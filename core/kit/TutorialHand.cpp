/*
 * Plays looping hand gestures built as tween sequences. The Play methods go through Begin, which
 * stops the last gesture and scales the hand to zero, then give a sequence to Repeat; each round
 * jumps to the start, appears, moves and vanishes. GoOnWithMove skips Begin to keep size and tilt.
 * _handAnimation holds the current tween, so a new gesture, a pause or HideHand acts on whatever
 * plays.
 */
#include "core/kit/TutorialHand.h"

#include "core/kit/TweenHelpers.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Values.h"
#include "engine/tweens/TweenSequence.h"

#include <utility>

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

void TutorialHand::OnCreated()
{
    // The scene's scale must be saved before it is set to zero, as Appear grows the hand back to
    // it.
    _handScale = Object().LocalScale();
    _initAngle = Object().LocalEulerAngles();
    Object().SetLocalScale(0);
}

void TutorialHand::OnUpdate()
{
    if (BaseGameMode::SkippedLevel)
        HideHand();
}

void TutorialHand::Begin()
{
    _handAnimation.Kill();
    _isPlaying = true;
    // Set only by a tap, which may have been stopped halfway through its tilt; the saved rotation
    // undoes that.
    if (const std::optional<Quaternion> rotation = std::exchange(_untilted, {}))
        Object().SetLocalRotation(*rotation);
    Object().SetLocalScale(0).SetActive(true);
}

void TutorialHand::Repeat(const TweenSequence& gesture)
{
    _handAnimation = gesture.AppendInterval(0.6f).Loops(Endless);
}

// A tween of no length, so that each round of the loop starts from the position again.
Tween TutorialHand::JumpTo(const Vector3& position) { return MoveTo(Object(), position, 0); }
Tween TutorialHand::Appear() { return ScaleTo(Object(), _handScale, 0.3f).Ease(Ease::OutBack); }
Tween TutorialHand::Vanish() { return ScaleTo(Object(), 0, 0.3f).Ease(Ease::InBack); }

Vector3 TutorialHand::Beside(const Vector3& point) const { return point - Object().Right() * 0.05f; }

float TutorialHand::TimeFor(const Vector3& from, const Vector3& to, float speedFactor) const
{
    // A distance of 2 at speed 1 and factor 0.5 takes 2 / 1 * 0.5 = 1 s, so a larger factor is
    // slower.
    return glm::distance(from, to) / _moveSpeed * speedFactor;
}

void TutorialHand::PlayHandTapAnimation(const Vector3& from, std::optional<Vector3> rotation)
{
    Begin();
    if (rotation)
        Object().SetLocalRotation(*rotation);
    // Taken after the wanted angle is set, so that Begin restores this angle without the tilt.
    _untilted = Object().LocalRotation();
    const Vector3 tilt{10, 0, 0}, down{0, -0.2f, 0};
    Repeat(Sequence()
               .Append(JumpTo(from))
               .Append(Appear())
               .Append(TurnBy(Object(), tilt, 0.3f).Ease(Ease::OutCubic))
               .Join(MoveTo(Object(), from + down, 0.3f).Ease(Ease::OutCubic))
               .Append(TurnBy(Object(), -tilt, 0.3f).Ease(Ease::InCubic))
               .Join(MoveTo(Object(), from, 0.3f).Ease(Ease::InCubic))
               .Append(Vanish()));
}

void TutorialHand::PlayHandMoveAnimation(const Vector3& from, const Vector3& to, float speedFactor)
{
    Begin();
    GoOnWithMove(from, to, speedFactor);
}

void TutorialHand::GoOnWithMove(const Vector3& from, const Vector3& to, float speedFactor)
{
    _handAnimation.Kill();
    _isPlaying = true;
    Object().SetActive(true);
    Repeat(Sequence()
               .Append(JumpTo(Beside(from)))
               .Append(Appear())
               .Append(MoveTo(Object(), to, TimeFor(from, to, speedFactor)).Ease(Ease::InSine))
               .Append(Vanish()));
}

void TutorialHand::PlayHandSwipeAnimation(const Vector3& from, const Vector3& to, float speedFactor, float delay)
{
    Begin();
    const float time = TimeFor(from, to, speedFactor);
    // The hand starts to vanish after 0.9 of the move: with a move of 1 s it is gone 1.2 s after
    // the move began.
    Repeat(Sequence()
               .AppendInterval(delay)
               .Append(JumpTo(Beside(from)))
               .Append(Appear())
               .Append(MoveTo(Object(), to, time).Ease(Ease::OutCubic))
               .Join(Vanish().Delay(time * 0.9f)));
}

void TutorialHand::PlayHandMoveAnimation(const VertexPath& path, float duration, const Vector3& offset)
{
    Begin();
    Repeat(Sequence()
               .Append(JumpTo(path.PointAtShare(0) + offset))
               .Append(Appear())
               .Append(TweenHelpers::TweenMove(Object(), path, duration, offset).Ease(Ease::Linear))
               .AppendInterval(0.3f)
               .Append(Vanish()));
}

void TutorialHand::HideHand()
{
    // OnUpdate calls this each frame while the level is skipped; the flag lets only the first call
    // start the vanishing.
    if (!std::exchange(_isPlaying, false))
        return;
    _handAnimation.Kill();
    // The saved rotation is dropped, or the next Begin would bring the tap's angle back over
    // _initAngle.
    _handAnimation = Vanish().OnCompleted(*this, [this] {
        _untilted.reset();
        Object().SetLocalRotation(_initAngle).SetActive(false);
    });
}

void TutorialHand::Describe(Fields<TutorialHand>& fields) { fields.Add<&TutorialHand::_moveSpeed>(); }

} // namespace Tarmora::WeightSuitcases
