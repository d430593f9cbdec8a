/*
 * Turns the pull on a handle into one open value and passes it to the animator, which draws the
 * strip. Taking, pulling and letting go each replace or extend the single motion slot, OwnMotion,
 * so idling and opening do not run at once. Opening ends in OpenComplete, which subclasses extend
 * and which raises DragEnded for the owner.
 */
#include "minigames/FoodDiscovery/Packs/Peel.h"

#include "engine/animation/Animator.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/tweens/TweenValue.h"

#include <cmath>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Let go beyond this share of the pull, it opens by itself.
constexpr float MinCompleteDistance = 0.45f;
// Pulled this near to the end, it is open.
constexpr float NearlyOpen = 0.05f;

} // namespace

void Peel::Describe(Fields<Peel>& fields) { fields.Base<Handle>().Add<&Peel::_animator>(); }

void Peel::Init()
{
    Handle::Init();
    SetOpenTime(_poses.Shut);
    SetIdleTime(_poses.Shut);
}

void Peel::IdleAnimation()
{
    // Since Shut is 0 or 1, 1 - Shut is the other end: a strip with Shut 0 swings from 0 to 1 and
    // back.
    OwnMotion =
        TweenFromTo(*this, _poses.Shut, 1 - _poses.Shut, 0.65f, &Peel::SetIdleTime).Loops(Endless, Loop::BackAndForth);
}

void Peel::OnTaken() { _animator->SetTrigger("Move"); }

void Peel::OnPulled(float share)
{
    const float openTime = MoveTowards(_poses.Shut, _poses.Open, share);
    SetOpenTimeAnimation(openTime, 0.1f);
    if (std::abs(_poses.Open - openTime) < NearlyOpen)
        OpenComplete();
}

void Peel::OnLetGo(float share)
{
    const bool opens = share > MinCompleteDistance;
    // With Open 0.9 and Shut 0, letting go at share 0.5 opens to 0.9, while 0.4 falls back to 0.
    // The duration is the present distance from Shut.
    SetOpenTimeAnimation(opens ? _poses.Open : _poses.Shut, std::abs(_openTime - _poses.Shut));
    if (opens)
        OwnMotion.OnCompleted(*this, &Peel::OpenComplete);
}

void Peel::OpenComplete()
{
    SetStateCollider(false);
    DragEnded();
}

void Peel::SetOpenTimeAnimation(float endValue, float duration)
{
    // The old tween must go first, or it would keep writing the value; this also ends the idle
    // loop.
    OwnMotion.Kill();
    OwnMotion = TweenValue(*this, &Peel::_openTime, &Peel::SetOpenTime, endValue, duration);
}

void Peel::SetOpenTime(float openTime)
{
    _openTime = openTime;
    _animator->SetFloat(_poses.OpenParameter, openTime);
}

void Peel::SetIdleTime(float idleTime) { _animator->SetFloat(_poses.IdleParameter, idleTime); }

} // namespace Tarmora::FoodDiscovery
