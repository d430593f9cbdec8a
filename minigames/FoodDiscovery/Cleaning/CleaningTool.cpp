/*
 * Carries out the drag that both tools share. Prepare notes the place of rest and lifts the tool,
 * DropIn lowers it again, and SetReady opens it to drags. BeginDrag and EndDrag mark the span in
 * which OnUpdate calls the tool's own Work. Picking up and going back share _rotationSequence,
 * which is killed before a new one starts, so the two don't pull at the tool together.
 */
#include "minigames/FoodDiscovery/Cleaning/CleaningTool.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/graphics/Camera.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "minigames/FoodDiscovery/Squash.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float OffsetY = 2;
constexpr float MaxDistance = 50;

} // namespace

void CleaningTool::Describe(Fields<CleaningTool>& fields)
{
    fields.Add<&CleaningTool::_firstTargetRotation, &CleaningTool::_secondTargetRotation, &CleaningTool::_sign>();
}

void CleaningTool::Prepare(LayerMask moveLayers, const Vector3& restRotation)
{
    _moveLayers = moveLayers;
    _startPosition = Position();
    _startLocalRotation = restRotation;
    // The resting height was noted first, so DropIn can return to it from 2 units above.
    Object().SetPositionY(_startPosition.y + OffsetY);
}

Tween CleaningTool::DropIn()
{
    return Sequence().Append(MoveY(Object(), _startPosition.y, 0.5f)).Append(Squash(Object()));
}

void CleaningTool::SetReady()
{
    _isReady = true;
    _sign->SetActive(true);
}

Tween CleaningTool::Leave(float distance, float duration)
{
    // With both flags down, Work is no longer called, and a later EndDrag returns at once instead
    // of pulling the tool back to its place.
    _isReady = _isDragging = false;
    _sign->SetActive(false);
    _rotationSequence.Kill();
    return JumpTo(Object(), Position() + Vector3(distance, 0, 0), 0.15f, 1, duration);
}

void CleaningTool::BeginDrag()
{
    if (!_isReady || _isDragging)
        return;
    const std::optional<RayHit> hit = Aim();
    if (hit)
        _startDragPosition = hit->Point;
    // A press that hits nothing starts a drag all the same; PickUp is then given no layer.
    _isDragging = true;
    VibrationManager::Vibrate(Ambrell::HapticType::Selection);
    _rotationSequence.Kill();
    _rotationSequence = PickUp(hit ? std::optional(hit->Collider->Object().Layer()) : std::nullopt);
}

void CleaningTool::EndDrag()
{
    if (!_isDragging)
        return;
    _isDragging = false;
    _rotationSequence.Kill();
    // Turns and moves home at the same time, then sets the pose outright, so the tool rests
    // exactly where it began.
    _rotationSequence =
        Sequence()
            .Append(RotateLocal(Object(), _startLocalRotation, RotationDuration))
            .Join(MoveTo(Object(), _startPosition, RotationDuration))
            .OnEnded(*this, [this] { Object().SetLocalRotation(_startLocalRotation).SetPosition(_startPosition); });
}

void CleaningTool::OnUpdate()
{
    if (!BaseGameMode::Pause && _isReady && _isDragging)
        Work();
}

std::optional<RayHit> CleaningTool::Aim() const
{
    return Physics::Raycast(Camera()->RayThrough(Pointer::Position()), MaxDistance, _moveLayers);
}

void CleaningTool::Follow(const Vector3& point)
{
    // Moving by the difference keeps the tool's distance from the finger's point: if that goes
    // from x = 1 to 1.5, a tool at 3 goes to 3.5, or stops at its bound.
    SetPosition(glm::clamp(Position() + point - _startDragPosition, _moveBounds.Min, _moveBounds.Max));
    // The point moves on even when a bound has held the tool back, so the tool follows at once
    // when the finger turns round.
    _startDragPosition = point;
}

} // namespace Tarmora::FoodDiscovery
