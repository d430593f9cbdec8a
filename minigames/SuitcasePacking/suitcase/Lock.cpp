/*
 * Lets the player pull a buckle along a fixed path. OnDown stores the gap between buckle and
 * finger, and OnHold puts the buckle at the point of the path nearest to the finger plus that gap.
 * Until the end is reached it can also be pulled back, and Changed then reports a smaller share.
 * Reaching the end sets _isComplete, after which holds do nothing.
 */
#include "minigames/SuitcasePacking/suitcase/Lock.h"

#include "core/VibrationManager.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "ui/input/InputPoint.h"

#include <glm/geometric.hpp>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;
using Ambrell::UI::InputPoint;

namespace
{

// The height at which it is dragged.
constexpr float PositionY = 1.317f;
// A finger that is farther along the path has slipped off.
constexpr float Reach = 0.4f;
constexpr float StartedDistance = 0.2f;
// A shorter step is a rounding error.
constexpr float LeastStep = 1e-5f;

} // namespace

void Lock::Describe(Fields<Lock>& fields) { fields.Add<&Lock::_points, &Lock::_collider, &Lock::_side>(); }

Task<> Lock::Show()
{
    co_await ScaleTo(Object(), 5, 0.5f).Ease(Ease::OutBack);
    _collider->SetEnabled(true);
}

void Lock::OnDown(const InputPoint& point)
{
    const std::optional<Vector3> finger = PointAtHeight(point.Position, PositionY);
    if (!finger)
        return;
    _startDragPosition = Object().Position();
    // Keeping this gap stops the buckle from jumping under the finger when it is taken off centre.
    _dragOffset = _startDragPosition - *finger;
    _dragStarted = false;
}

void Lock::OnHold(const InputPoint& point)
{
    const std::optional<Vector3> finger = PointAtHeight(point.Position, PositionY);
    if (_isComplete || !finger)
        return;
    const float distance = _path.ClosestDistance({finger->x + _dragOffset.x, PositionY, finger->z + _dragOffset.z});
    const Vector3 place = _path.PointAt(distance);
    // The step is measured between two places of the buckle, not from the finger to the path, so a
    // finger well to the side still pulls. A step of 0.5 is ignored and the buckle waits until the
    // finger is near again.
    const float step = glm::distance(place, Object().Position());
    if (step > Reach)
        return;

    if (step > LeastStep)
        VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    if (glm::distance(place, _startDragPosition) > StartedDistance && !std::exchange(_dragStarted, true))
        DragStarted();
    // The path must have some length, as the share is divided by it.
    Changed(distance / _path.Length(), _side);
    Object().SetPosition(place).SetRotation(_path.RotationAt(distance));
    if (Approximately(distance, _path.Length())) {
        // This is set before the event, so listeners that ask Complete() already get true. They
        // have also had the last Changed by then.
        _isComplete = true;
        Completed(_side);
    }
}

} // namespace Tarmora::SuitcasePacking
