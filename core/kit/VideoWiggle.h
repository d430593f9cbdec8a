#pragma once

#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora
{

// How a thing asks for its video: it nods quickly to both sides of its rest, pauses, and begins again until that is
// killed. Both are local angles.
inline Engine::Tween VideoWiggle(Engine::SceneObject& thing, const Engine::Vector3& rest, const Engine::Vector3& nod)
{
    using Engine::Ease;
    const Engine::Tween nods = Engine::Sequence()
                                   .Append(RotateLocal(thing, rest + nod, 0.04f).Ease(Ease::OutSine))
                                   .Append(RotateLocal(thing, rest - nod, 0.04f).Ease(Ease::InOutSine))
                                   .Append(RotateLocal(thing, rest, 0.04f).Ease(Ease::InSine))
                                   .Loops(3);
    return Engine::Sequence().Append(nods).AppendInterval(1.35f).Loops(Engine::Endless);
}

} // namespace Tarmora
