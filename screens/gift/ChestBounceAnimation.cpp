/*
 * Builds the motions of the gift as tweens and hands them out without keeping them. The resting
 * pose is recorded at creation, before anything moves, and Clear restores it. Play and PlayJump
 * measure from where the target is when they are called, so Clear has to come first if an earlier
 * motion was cut short.
 */
#include "screens/gift/ChestBounceAnimation.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora
{

using Engine::Sequence;
using Engine::Tween;
using Engine::Vector3;

namespace
{

constexpr Vector3 Squashed{1.2f, 0.8f, 1.2f};
constexpr Vector3 Stretched{0.9f, 1.2f, 0.9f};

} // namespace

void ChestBounceAnimation::OnCreated()
{
    _initPos = _chest->LocalPosition();
    _initScale = _target->LocalScale();
    _initRotation = _target->LocalRotation();
    _targetInitPosition = _target->LocalPosition();
}

// The shares 0.6, 0.2 and 0.2 add up to _duration. With a height of 1 and a start at 0, y goes to
// -0.1, then 0.23, then 0.57.
Tween ChestBounceAnimation::Play()
{
    const float height = _size.y;
    const float lowest = _target->LocalPosition().y - 0.1f * height;
    return Sequence()
        .Append(Squash(0.6f * _duration))
        .Join(MoveLocalY(_target, lowest, 0.6f * _duration).Ease(ShakeEase))
        .Append(Pose(Stretched, lowest + height / 3, 0.2f * _duration, JumpEase))
        .Append(Pose(Vector3(1.3f), lowest + 2 * height / 3, 0.2f * _duration, UpScaleEase));
}

// Within the 0.15 seconds of the rise the gift stretches and returns to scale 1; the squash
// follows until 0.4. Running back and forth brings it down again, so no fall is written out.
Tween ChestBounceAnimation::PlayJump()
{
    return Sequence()
        .Insert(0, MoveLocalY(_target, _target->LocalPosition().y + 0.125f * _size.y, 0.15f).Ease(JumpEase))
        .Insert(0, ScaleTo(_target, Stretched, 0.075f).Ease(JumpEase))
        .Insert(0.075f, ScaleTo(_target, 1, 0.075f).Ease(JumpEase))
        .Insert(0.15f, Squash(0.25f))
        .Delay(0.5f)
        .Loops(Engine::Endless, Engine::Loop::BackAndForth);
}

Tween ChestBounceAnimation::Hide() { return Pose(Vector3(0), _initPos.y, 0.2f, Engine::Ease::InCubic); }

void ChestBounceAnimation::Clear()
{
    _chest->SetLocalPosition(_initPos);
    _target->SetLocalScale(_initScale).SetLocalRotation(_initRotation).SetLocalPosition(_targetInitPosition);
}

// The shake keeps its strength to the end instead of dying down.
Tween ChestBounceAnimation::Squash(float duration)
{
    return Sequence()
        .Append(ScaleTo(_target, Squashed, duration).Ease(ShakeEase))
        .Join(ShakeRotation(_target, 10, duration, {.Fades = false}));
}

Tween ChestBounceAnimation::Pose(const Vector3& scale, float y, float duration, Engine::Ease ease)
{
    return Sequence()
        .Append(ScaleTo(_target, scale, duration).Ease(ease))
        .Join(MoveLocalY(_target, y, duration).Ease(ease));
}

void ChestBounceAnimation::Describe(Engine::Fields<ChestBounceAnimation>& fields)
{
    fields.Add<&ChestBounceAnimation::_duration, &ChestBounceAnimation::_chest, &ChestBounceAnimation::_target,
               &ChestBounceAnimation::_size>();
}

} // namespace Tarmora
