/*
 * Tweens one slice. Moves and turns are kept in separate tweens, so a new move ends only the last
 * move, and a slice can slide and lean at once.
 */
#include "minigames/FoodDiscovery/Plates/Steak/SlicingCut.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

Tween SlicingCut::Move(const Vector3& position, float time)
{
    _moveTweener.Kill();
    return _moveTweener = MoveLocal(Object(), position, time).Ease(Ease::OutQuart);
}

void SlicingCut::Turn(const Vector3& rotation, float time)
{
    _turnerTween.Kill();
    _turnerTween = RotateTo(Object(), rotation, time).Ease(Ease::OutQuart);
}

void SlicingCut::JumpUp()
{
    // Up by 0.02 and back, 0.1 seconds each way, and then 15 degrees on from the angle it has at
    // this call.
    Sequence()
        .Append(MoveLocalY(Object(), Object().LocalPosition().y + 0.02f, 0.1f)
                    .Ease(Ease::OutCirc)
                    .Loops(2, Loop::BackAndForth))
        .Append(RotateLocal(Object(), Object().LocalEulerAngles() + Vector3(0, 0, 15), 0.2f).Ease(Ease::OutBack));
}

} // namespace Tarmora::FoodDiscovery
