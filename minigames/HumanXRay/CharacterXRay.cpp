/*
 * Plays a passenger's turns, walks and scenes, and answers questions about the things he hides.
 * Enter keeps _currentState in step with the animator's triggers, while Begin keeps the running
 * motion in _moveTween, which pausing and switching off act upon. The scenes are coroutines that
 * time themselves by WaitFor, so a pause in a wait holds back the next step. Init numbers the
 * things before their IDs are used.
 */
#include "minigames/HumanXRay/CharacterXRay.h"

#include "base/FxManager/FxManager.h"
#include "core/VibrationManager.h"
#include "core/kit/WaitOutPause.h"
#include "engine/animation/Animator.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "screens/Effects.h"

#include <algorithm>

namespace Tarmora::HumanXRay
{

using namespace Engine;

namespace
{

// In the queue's parent, which faces the camera.
constexpr float EndLeftPositionX = 2.5f, EndRightPositionX = -2.5f, BlastPositionX = -0.65f;
constexpr float FallSpeed = 1.5f;

} // namespace

void CharacterXRay::Describe(Fields<CharacterXRay>& fields)
{
    using Self = CharacterXRay;
    fields.Base<Character>()
        .Add<&Self::_hiddenObjects, &Self::_centerPoint, &Self::_correctRotation, &Self::_inCorrectRotation>();
}

void CharacterXRay::Init()
{
    // The IDs are places in the list, from 0, so they can serve as indices into Hidden().
    for (int id = 0; const Ref<HiddenObject>& thing : _hiddenObjects)
        thing->Init(id++);
}

Ref<HiddenObject> CharacterXRay::CheckObjects() const
{
    const auto covered = std::ranges::find_if(_hiddenObjects, &HiddenObject::IsFoundScanner);
    return covered == _hiddenObjects.end() ? Ref<HiddenObject>() : *covered;
}

bool CharacterXRay::ThereIsBomb() const
{
    return std::ranges::count(_hiddenObjects, HiddenObject::HiddenName::Grenade, &HiddenObject::Name) > 0;
}

bool CharacterXRay::ThereAreProhibitedItems() const
{
    return std::ranges::any_of(_hiddenObjects, &HiddenObject::IsForbidden);
}

// Also true for a passenger who hides nothing.
bool CharacterXRay::AllItemsFound() const { return std::ranges::all_of(_hiddenObjects, &HiddenObject::IsFound); }

void CharacterXRay::Enter(AnimationState state, std::string_view trigger)
{
    _currentState = state;
    Animator().SetTrigger(trigger);
}

void CharacterXRay::PlayFearAnimation()
{
    // Triggers only on a change, so repeated calls don't start the fear over.
    if (_currentState != AnimationState::Fear)
        Enter(AnimationState::Fear, "Fear");
}

void CharacterXRay::ResetState()
{
    if (_currentState != AnimationState::Idle)
        Enter(AnimationState::Idle, "ResetTrigger");
}

Tween CharacterXRay::Begin(Tween motion)
{
    _moveTween.Kill();
    return _moveTween = motion;
}

Tween CharacterXRay::Rotate(Side side)
{
    // Doesn't go through Begin; a scene that wants the turn as its running motion passes it there.
    return Turn(side == Side::Right ? _correctRotation : _inCorrectRotation, 0.35f);
}

Tween CharacterXRay::WalkTo(float x, float seconds)
{
    // The walking animation stays on after the motion, so whoever calls this must set Speed back
    // to 0.
    Animator().SetFloat("Speed", 1);
    return Begin(MoveLocalX(Object(), x, seconds).Ease(Ease::Linear));
}

Tween CharacterXRay::Move(Side side)
{
    // The queue's parent faces the camera, so the screen's right is at negative x.
    const float x = side == Side::Right ? EndRightPositionX : EndLeftPositionX;
    return WalkTo(x, 1.4f).OnCompleted(*this, [this] { Animator().SetFloat("Speed", 0); });
}

Task<> CharacterXRay::WaitFor(float seconds)
{
    co_await Delay(Seconds(seconds));
    co_await WaitOutPause();
}

Task<> CharacterXRay::RotateAndMove(Side side)
{
    co_await Begin(Rotate(side));
    co_await WaitOutPause();
    // Not awaited: the task is over while he still walks.
    Move(side);
}

Task<> CharacterXRay::PlayVictoryAnimation()
{
    // Fear is left by way of Idle before the victory begins.
    if (_currentState == AnimationState::Fear)
        ResetState();
    Enter(AnimationState::Victory, "Victory");
    co_await WaitFor(1.5f);
    ResetState();
}

Task<> CharacterXRay::ShowAnimationFalling()
{
    Enter(AnimationState::Fell, "Falling");
    Animator().SetSpeed(FallSpeed);
    // At 1.5 times the speed, 1.25 seconds show 1.875 seconds of the animation.
    co_await WaitFor(1.25f);
    Animator().SetSpeed(1);
}

Task<> CharacterXRay::ShowAnimationGettingUp(float animationSpeed, float animationTime)
{
    Enter(AnimationState::GettingUp, "GettingUp");
    Animator().SetSpeed(animationSpeed);
    co_await WaitFor(animationTime);
    Animator().SetSpeed(1);
}

Task<> CharacterXRay::RunCutsceneWithExplosion(std::function<void()> complete)
{
    co_await Begin(Rotate(Side::Right));
    // Not awaited, so that the fall can start before the walk of 0.5 seconds is over. Without a
    // pause he falls at 0.35 and the blast comes at 0.45, while he still glides forward.
    WalkTo(BlastPositionX, 0.5f);
    co_await WaitFor(0.35f);

    Animator().SetFloat("Speed", 0);
    Animator().SetSpeed(FallSpeed);
    Enter(AnimationState::Fell, "Falling");
    co_await WaitFor(0.1f);

    Explode();
    Animator().SetSpeed(1);
    // Called without a check, so an empty function would throw here. The scene goes on after it.
    complete();
    co_await WaitFor(1.15f);

    Enter(AnimationState::GettingUp, "GettingUp");
    co_await WaitFor(1);
    Move(Side::Right);
}

void CharacterXRay::Explode()
{
    Ambrell::FxManager::GetAndPlay(Effects::FxList::BombFx, {}, _centerPoint->Position());
    VibrationManager::Vibrate(Ambrell::HapticType::Failure);
}

void CharacterXRay::PauseGamePlay()
{
    // Holds the motion and the animator; the scenes' waits see to the pause themselves.
    _moveTween.Pause();
    Animator().SetPaused(true);
}

void CharacterXRay::ResumeGamePlay()
{
    _moveTween.Play();
    Animator().SetPaused(false);
}

} // namespace Tarmora::HumanXRay
