/*
 * Walks the guard between his start and the points he is given, at an even pace, and keeps his
 * animator in step: Speed is 1 on the way and 0 on arrival. Init must come first, since the walks
 * return him to the position it stores.
 */
#include "minigames/HumanXRay/Security.h"

#include "engine/objects/SceneObject.h"
#include "engine/tasks/After.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::HumanXRay
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr float MoveDuration = 0.5f, GoAwayDuration = 2;

} // namespace

void Security::Init() { _startPosition = Object().Position(); }

Engine::Animator& Security::Animator() const { return *Object().Get<Engine::Animator>(); }

Tween Security::MoveToPoint(const Vector3& movePosition)
{
    Object().SetPosition(_startPosition);
    return WalkTo(movePosition, MoveDuration);
}

void Security::PlayAttack()
{
    Animator().SetTrigger("Attack");
    After(500ms, *this, [this] { Animator().SetTrigger("Idle"); });
}

void Security::GoBehindScenes(const Vector3& movePosition)
{
    // He is put back at his start only when the walk has ended.
    WalkTo(movePosition, GoAwayDuration).OnCompleted(*this, [this] { Object().SetPosition(_startPosition); });
}

Tween Security::WalkTo(const Vector3& position, float seconds)
{
    Animator().SetFloat("Speed", 1);
    // An unfinished walk is ended first, or two tweens would move him at once.
    _moveSequence.Kill();
    _moveSequence = MoveTo(Object(), position, seconds).Ease(Ease::Linear);
    return _moveSequence.OnCompleted(*this, [this] { Animator().SetFloat("Speed", 0); });
}

void Security::PauseGamePlay()
{
    _moveSequence.Pause();
    // Read before it is set to 0, because ResumeGamePlay restores this value.
    _animatorSpeed = Animator().Speed();
    Animator().SetSpeed(0);
}

void Security::ResumeGamePlay()
{
    _moveSequence.Play();
    Animator().SetSpeed(_animatorSpeed);
}

} // namespace Tarmora::HumanXRay
