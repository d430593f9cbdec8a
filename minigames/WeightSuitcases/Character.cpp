/*
 * Brings a passenger to the scales and away again: tweens move the body and the suitcase, while
 * the animator's triggers and floats set the poses. Init comes first, since handing over and
 * taking back work on the suitcase it stores. TakeSuitcase then parts the suitcase from the
 * passenger, and RotateAndMove returns it before the walk off.
 */
#include "minigames/WeightSuitcases/Character.h"

#include "engine/objects/Values.h"
#include "engine/tasks/After.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;
using namespace std::chrono_literals;

void Character::Describe(Fields<Character>& fields)
{
    fields.Add<&Character::_returnContainer, &Character::_suitcaseContainer>();
}

void Character::Init(SceneObject& parent, const Vector3& position, WeightSuitcases::Suitcase& suitcase)
{
    // The position is the world's, so it is set after the change of parent.
    Object().PutUnder(parent).SetPosition(position);
    ThrownThing = false;
    _suitcase = suitcase;
    suitcase.Init(*_suitcaseContainer);
}

void Character::SetInPosition(const Vector3& position)
{
    Object().SetPosition(position);
    Animator().SetTrigger("Give");
}

Tween Character::Walk(const Vector3& endPosition) { return MoveTo(Object(), endPosition, MoveTime).Ease(Ease::Linear); }

Tween Character::Move(const Vector3& endPosition)
{
    // On the last steps the suitcase is heaved, so that it clears the desk's edge.
    constexpr float Seconds = 0.4f, Height = 0.7f, Angle = 55;
    // The heave waits 0.85 - 0.4 = 0.45 seconds and so ends together with the walk, which is the
    // tween the caller gets.
    Sequence()
        .Append(
            MoveLocalY(_suitcaseContainer, _suitcaseContainer->LocalPosition().y + Height, Seconds).Ease(Ease::InQuad))
        .Join(RotateLocal(_suitcaseContainer, {0, 0, Angle}, Seconds).Ease(Ease::InOutSine))
        .Delay(MoveTime - Seconds);
    return Walk(endPosition);
}

Task<> Character::TakeSuitcase(Ref<SceneObject> endPoint, bool isAnimated)
{
    // Freed first, so that the passenger's own motion no longer carries the suitcase along.
    _suitcase->Object().RemoveParent();
    if (isAnimated)
        Animator().SetTrigger("Give");
    co_await _suitcase->TakeSuitcase(*endPoint, isAnimated);
    _suitcase->OpenCover(isAnimated);
}

Task<> Character::RotateAndMove(std::function<void(float)> resetScales)
{
    Animator().SetTrigger("Take");
    co_await Delay(350ms);
    co_await Sequence()
        .Append(_suitcase->ReturnSuitcase(*_returnContainer, Ease::Linear))
        .Append(RotateLocal(Object(), {0, 90, 0}, 0.25f).Ease(Ease::InOutCubic));

    Animator().SetTrigger("Move");
    Animator().SetFloat("Speed", 1);
    resetScales(0);
    // This tween isn't awaited, so the caller can go on while the passenger is still walking.
    MoveLocalBy(Object(), {3.5f, 0, 0}, GoAwayTime).Ease(Ease::Linear).OnCompleted(*this, [this] {
        Object().SetActive(false);
    });
}

void Character::ChangeStateToHappy()
{
    SetFall(false);
    SetVictory(true);
    // If StopVictoryRoutine calls this off, the passenger cheers on until another call clears it.
    _victoryRoutine = After(4s, *this, [this] { SetVictory(false); });
}

void Character::ChangeStateToIdle()
{
    SetFall(false);
    SetVictory(false);
}

} // namespace Tarmora::WeightSuitcases
