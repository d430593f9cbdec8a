#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

// A landing: a tenth flatter and wider than it is now, and back again.
inline Engine::Tween Squash(Engine::SceneObject& object)
{
    const Engine::Vector3 scale = object.LocalScale();
    return Engine::Sequence()
        .Append(ScaleTo(object, scale * Engine::Vector3(1.1f, 0.9f, 1.1f), 0.12f).Ease(Engine::Ease::OutSine))
        .Append(ScaleTo(object, scale, 0.12f).Ease(Engine::Ease::InOutSine));
}

} // namespace Tarmora::FoodDiscovery
