#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

// An emptied can or packet is lifted for so many seconds, and spins out of the picture.
inline Engine::Tween Toss(Engine::SceneObject& empty, float lifting)
{
    using Engine::Ease;
    return Engine::Sequence()
        .Append(MoveBy(empty, {0, 0.1f, 0}, lifting).Ease(Ease::InCubic))
        .Append(JumpTo(empty, {0.5f, 0, 0}, 0.15f, 1, 1.0f).Ease(Ease::OutCubic))
        .Join(TurnInWorldBy(empty, {0, 0, 350}, 1.0f).Ease(Ease::OutCubic));
}

} // namespace Tarmora::FoodDiscovery
