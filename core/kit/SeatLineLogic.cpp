/*
 * Leads a drawn line from the finger's touch to a seat. After CanStartLine and StartLine, DrawLine
 * is called in each frame until it returns true; then FinishLine gives the points and ReleaseLine
 * lets the line go. _isDrawingLine says that the finger still leads, while _line also holds a
 * finished line that waits for its release. A failed attempt goes through StopLine, which adds the
 * warning pulse.
 */
#include "core/kit/SeatLineLogic.h"

#include "core/VibrationManager.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"

#include <algorithm>
#include <glm/geometric.hpp>

namespace Tarmora
{

using namespace Engine;

using Ambrell::HapticType;
using SeatingPeople::TargetType;

float SeatLineLogic::AisleEdge(const RayCastTarget& seat, Side side)
{
    const Bounds bounds = seat.Collider().WorldBounds();
    // A right-hand seat meets the aisle at its lower x: one from 1 to 2 gives 0.9. On the left it
    // would give 2.1.
    return side == Side::Right ? bounds.Min.x - SeatOffsetX : bounds.Max.x + SeatOffsetX;
}

const SeatLineLogic::Hit* SeatLineLogic::FirstOf(const Hits& hits, TargetType type)
{
    const Hit* const found = std::ranges::find(hits, type, [](const Hit& hit) { return hit.Area->TargetType; });
    return found == hits.end() ? nullptr : found;
}

SeatLineLogic::Hits SeatLineLogic::RayCast(const Vector2& place) const
{
    return RayCastTargets<SeatingPeople::BaseRayCastTarget>(*_camera, place);
}

bool SeatLineLogic::CanStartLine() const { return !_isDrawingLine && _camera && !RayCast(Pointer::Position()).empty(); }

void SeatLineLogic::StartLine(Tarmora::DrawLine& line, const Vector3& start)
{
    // A finished line may still be held here, and fades before the new one replaces it.
    ReleaseLine();
    _line = line;
    _lastPoint = start;
    _lastPlace = Pointer::Place();
    _isDrawingLine = true;
}

Ref<DrawLine> SeatLineLogic::DrawnLine() const { return _isDrawingLine ? _line : Ref<Tarmora::DrawLine>(); }

bool SeatLineLogic::HasLeapt() const
{
    // A slow frame allows a longer way: three steps allow 9 units. A short frame still allows the
    // full 3.
    const float sixtieths = std::max(static_cast<float>(Clock::UnscaledFrameTime() / Clock::Step), 1.0f);
    if (glm::distance(Pointer::Place(), _lastPlace) <= LongestThumbWay * sixtieths)
        return false;
    const Hits hits = RayCast(Pointer::Position());
    const Hit* const ground = FirstOf(hits, TargetType::Ground);
    return ground && glm::distance(ground->Point, _lastPoint) >= MaxLineDrawingDistance;
}

bool SeatLineLogic::DrawLine()
{
    if (!_isDrawingLine)
        return false;
    if (HasLeapt()) {
        StopLine();
        return false;
    }
    _lastPlace = Pointer::Place();
    bool hasArrived = false;
    Pointer::AlongWay(Tarmora::DrawLine::FingerStep, [&](const Vector2& place) {
        // The callback cannot end AlongWay, so it passes over the places left after an arrival or
        // a stop. After a stop _line is empty.
        if (!_isDrawingLine || hasArrived)
            return;
        const Hits hits = RayCast(place);
        if (const Hit* const ground = FirstOf(hits, TargetType::Ground)) {
            _lastPoint = ground->Point;
            _line->Draw(_lastPoint);
            hasArrived = IsArrival(hits);
        } else {
            StopLine();
        }
    });
    // Checked after the way, so a finger that arrives and lifts in the same frame still succeeds.
    if (_isDrawingLine && !hasArrived && !Pointer::IsHeld())
        StopLine();
    return hasArrived;
}

void SeatLineLogic::KeepLine()
{
    if (_isDrawingLine && !Pointer::IsHeld())
        StopLine();
}

std::vector<Vector3> SeatLineLogic::FinishLine(const RayCastTarget& seat, Side side)
{
    VibrationManager::Vibrate(HapticType::Success);
    // From here KeepLine no longer ends the line when the finger is lifted.
    _isDrawingLine = false;

    std::vector<Vector3> points = _line->GetWorldSummaryPoints();
    const float edge = AisleEdge(seat, side);
    std::erase_if(points,
                  [&](const Vector3& point) { return side == Side::Right ? point.x >= edge : point.x <= edge; });
    if (points.empty())
        StopLine();
    return points;
}

void SeatLineLogic::StopLine()
{
    VibrationManager::Vibrate(HapticType::Warning);
    ReleaseLine();
}

void SeatLineLogic::ReleaseLine()
{
    _isDrawingLine = false;
    // The field is emptied first, so an OnLineFades that calls ReleaseLine again finds nothing to
    // release.
    if (const Ref<Tarmora::DrawLine> line = std::exchange(_line, {})) {
        OnLineFades(*line);
        line->Release();
    }
}

} // namespace Tarmora
