#pragma once

#include "engine/tweens/Tween.h"

namespace Engine
{

class SceneObject;

} // namespace Engine

// The heartbeat by which a button asks to be pressed. Killed, it leaves the object as large as it found it.
namespace Tarmora::AnimationController
{

// Swells within `time` and shrinks as fast, then rests; each beat begins with the delay.
Engine::Tween PlayButtonBounce(Engine::SceneObject& transform, float time, float delay);

// The same without any delay, whatever is given.
inline Engine::Tween StartAnimationPlayButton(Engine::SceneObject& transform, float time, float /*delay*/)
{
    return PlayButtonBounce(transform, time, 0);
}

} // namespace Tarmora::AnimationController
