#pragma once

#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora
{

// How a thing that costs a video asks to be tapped: three quick nods to both sides of its rest, a pause, and again,
// until the tween is killed. Rest and nod are local angles.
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
