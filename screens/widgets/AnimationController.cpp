/*
 * Makes an object swell and settle over and over until the tween is ended from outside, then gives
 * it back its scale.
 */
#include "screens/widgets/AnimationController.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <algorithm>

namespace Tarmora::AnimationController
{

Engine::Tween PlayButtonBounce(Engine::SceneObject& transform, float time, float delay)
{
    const Engine::Vector3 scale = transform.LocalScale();
    // The delay is part of the loop: with a time of 0.2 and a delay of 0.5, a round takes 0.5 +
    // 0.2 + 0.2 + 2 = 2.9 seconds.
    return Engine::Sequence()
        .AppendInterval(std::max(delay, 0.f))
        .Append(ScaleTo(transform, scale * 1.1f, time).Ease(Engine::Ease::OutQuart))
        .Append(ScaleTo(transform, scale, time).Ease(Engine::Ease::OutQuart))
        .AppendInterval(2)
        .Loops(Engine::Endless)
        .OnEnded(transform, [&transform, scale] { transform.SetLocalScale(scale); });
}

} // namespace Tarmora::AnimationController
