/*
 * Moves the tutorial glove through one of two endless loops, a pull or a tap. Init must run first,
 * as it stores the size to which the glove grows and the angles that it gets back when hidden.
 * Whatever runs is kept in _handAnimation, so that a new start, a hiding or a pause takes hold of
 * it.
 */
#include "minigames/FoodDiscovery/Widgets/TutorialHand.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr Vector3 Nod{20, 0, 0};

} // namespace

void TutorialHand::Init()
{
    // Read before the scale is set to 0, or the glove would grow to nothing.
    _handScale = Object().LocalScale();
    _initAngle = Object().LocalEulerAngles();
    Object().SetLocalScale(0).SetActive(false);
}

void TutorialHand::OnUpdate()
{
    if (!BaseGameMode::SkippedLevel)
        return;
    HideHand();
    // Without this, a skipped level would start the hiding anew in every frame.
    SetEnabled(false);
}

Tween TutorialHand::AppearAt(const Vector3& from, const std::optional<Vector3>& rotation)
{
    _handAnimation.Kill();
    Object().SetLocalScale(0).SetPosition(from).SetActive(true);
    if (rotation)
        Object().SetLocalRotation(*rotation);
    return ScaleTo(Object(), _handScale, 0.3f).Ease(Ease::OutBack);
}

void TutorialHand::PlayHandTapAndMoveAnimation(const Vector3& from, const std::optional<Vector3>& rotation)
{
    // The growing is part of the loop, since each round ends with the glove shrunk to 0. A round
    // takes 0.3 + 0.5 + 0.5 + 0.3 + 0.6 = 2.2 seconds.
    const Tween growing = AppearAt(from, rotation);
    _handAnimation = Sequence()
                         .Append(growing)
                         .Append(TurnBy(Object(), Nod, 0.5f).Ease(Ease::OutCubic))
                         .Join(MoveTo(Object(), from + Vector3(0, 0, 0.015f), 0.3f).Ease(Ease::OutCubic))
                         .Append(MoveY(Object(), from.y - 0.25f, 0.5f).Ease(Ease::InCubic))
                         .Append(ScaleTo(Object(), 0, 0.3f).Ease(Ease::InBack))
                         .AppendInterval(0.6f)
                         .Loops(Endless);
}

void TutorialHand::PlayHandTapAnimation(const Vector3& from, const std::optional<Vector3>& rotation)
{
    // Here the glove grows just once; when it has, PlayHandTap puts the loop in this tween's
    // place.
    _handAnimation = AppearAt(from, rotation).OnCompleted(*this, [this, from] { PlayHandTap(from); });
}

void TutorialHand::PlayHandTap(const Vector3& from)
{
    // Nod and -Nod cancel out and the glove returns to its point, so the rounds don't drift.
    _handAnimation = Sequence()
                         .Append(TurnBy(Object(), Nod, 0.5f).Ease(Ease::OutCubic))
                         .Join(MoveTo(Object(), from - Vector3(0, 0.05f, 0), 0.3f).Ease(Ease::OutCubic))
                         .Append(TurnBy(Object(), -Nod, 0.5f).Ease(Ease::InCubic))
                         .Join(MoveTo(Object(), from, 0.3f).Ease(Ease::InCubic))
                         .Loops(Endless);
}

void TutorialHand::HideHand()
{
    _handAnimation.Kill();
    _handAnimation = ScaleTo(Object(), 0, 0.3f).Ease(Ease::InBack).OnCompleted(*this, [this] {
        // The next showing may give no rotation of its own, and then relies on these angles.
        Object().SetLocalRotation(_initAngle).SetActive(false);
    });
}

} // namespace Tarmora::FoodDiscovery
