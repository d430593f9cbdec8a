/*
 * Turns a drag on the rolled cloth into its progress from rolled up to spread. Show makes the roll
 * visible and switches on its collider; OnDown notes where the finger took hold, OnHold moves the
 * roll and tracks the finger's speed, and OnRelease lets it run to one end or the other. The
 * collider is off while the roll runs by itself, so it can't be caught on the way.
 */
#include "minigames/SuitcasePacking/suitcase/Diaphragm.h"

#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenValue.h"
#include "ui/input/InputPoint.h"

#include <cmath>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;
using Ambrell::UI::InputPoint;

namespace
{

constexpr float StartedProgress = 0.02f;
constexpr float FlickVelocity = 2;

} // namespace

void Diaphragm::Describe(Fields<Diaphragm>& fields)
{
    fields.Add<&Diaphragm::_collider, &Diaphragm::_roll, &Diaphragm::_rollTransform, &Diaphragm::_width,
               &Diaphragm::_wrappingOneLock, &Diaphragm::_wrappingLeftLock, &Diaphragm::_wrappingRightLock>();
}

void Diaphragm::OnCreated()
{
    // The axis keeps its full length, so the roll later grows in thickness only.
    _rollTransform->SetLocalScale({0, 0, 1});
    _collider->SetEnabled(false);
}

void Diaphragm::Init(const Color& rollColor)
{
    _roll->SetColor(rollColor);
    // The straps take the place of the roll once it is spread, so they share its colour.
    for (const Ref<Wrapping>& strap : {_wrappingOneLock, _wrappingLeftLock, _wrappingRightLock})
        strap->SetColor(rollColor);
}

Task<> Diaphragm::Show()
{
    co_await ScaleTo(_rollTransform, 1, 0.3f).Ease(Ease::OutSine);
    _collider->SetEnabled(true);
}

std::optional<Vector3> Diaphragm::FingerAt(const InputPoint& point) const
{
    return PointAtHeight(point.Position, _collider->WorldBounds().Max.y);
}

void Diaphragm::OnDown(const InputPoint& point)
{
    const std::optional<Vector3> finger = FingerAt(point);
    if (!_isInteract || !finger)
        return;
    _velocity = 0;
    _startDragPosition = finger;
    _dragOffset = _collider->WorldBounds().Min - *finger;
    _dragStarted = false;
}

void Diaphragm::OnHold(const InputPoint& point)
{
    const std::optional<Vector3> finger = FingerAt(point);
    const auto deltaTime = static_cast<float>(Clock::UnscaledFrameTime());
    // A frame without duration is skipped, as the speed below is divided by it.
    if (!_isInteract || !_startDragPosition || !finger || deltaTime <= 0)
        return;

    SetRollProgress(finger->z + _dragOffset.z - _collider->WorldBounds().Min.z / _width);
    if (_rollProgress > StartedProgress && !std::exchange(_dragStarted, true))
        RollStarted();
    // The weight of the newest frame grows with its length, which evens out the frame rate, and is
    // full from 0.1 seconds. In a frame of 0.02 seconds a move of 0.05 is a speed of 2.5; with
    // weight 0.2 it lifts the velocity from 0 to 0.5.
    _velocity = std::lerp(_velocity, (finger->z - _startDragPosition->z) / deltaTime, std::min(deltaTime * 10, 1.0f));
    _startDragPosition = finger;
}

void Diaphragm::OnRelease(const InputPoint&)
{
    // The hold ends here even if interaction was switched off during the drag.
    if (!std::exchange(_startDragPosition, {}) || !_isInteract)
        return;
    _collider->SetEnabled(false);
    const bool isFlicked = _velocity >= FlickVelocity;
    // At progress 0.3 a velocity of 2 still spreads the cloth, while a velocity of 1 lets it roll
    // up again. After spreading, the collider stays off.
    if (isFlicked || _rollProgress > 0.5f)
        RollTo(1, isFlicked ? AtSpeed(_velocity) : Pace(0.5f)).OnCompleted(*this, [this] { UnrollComplete(); });
    else
        RollTo(0, 0.5f).OnCompleted(*this, [this] { _collider->SetEnabled(true); });
}

Tween Diaphragm::RollTo(float progress, Pace pace)
{
    return TweenFromTo(*this, _rollProgress, progress, pace, &Diaphragm::SetRollProgress);
}

void Diaphragm::SetRollProgress(float progress)
{
    // The value isn't clamped here, only in the roll: at 1.2 the cloth looks fully spread, and
    // RollTo starts from 1.2.
    _rollProgress = progress;
    _roll->SetProgress(progress);
}

} // namespace Tarmora::SuitcasePacking
