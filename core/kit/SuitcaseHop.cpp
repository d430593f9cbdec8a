/*
 * Builds one sequence in which a jump, a turn and two punches overlap.
 */
#include "core/kit/SuitcaseHop.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora
{

using namespace Engine;

Tween SuitcaseHop(const Ref<SceneObject>& suitcase)
{
    constexpr Vector3 EndPosition{0.2814f, 1.8102f, 0.0256f};
    constexpr Vector3 EndAngles{-90, 90, 0};
    // The jump lasts to 0.6 s, the turn runs from 0.1 to 0.4 s, and the position punch from 0.5 to
    // 0.8 s, which sets the whole length.
    return Sequence()
        .Append(JumpTo(suitcase, EndPosition, 1.2f, 1, 0.6f))
        .Join(RotateLocal(suitcase, EndAngles, 0.3f).Delay(0.1f).Ease(Ease::OutBack))
        .Join(PunchPosition(suitcase, {0, 0.2f, 0}, 0.3f, {.Vibrato = 7, .Elasticity = 1}).Delay(0.5f))
        .Join(PunchScale(suitcase, {0.05f, -0.05f, 0.05f}, 0.3f, {.Vibrato = 4, .Elasticity = 0.5f}));
}

} // namespace Tarmora
