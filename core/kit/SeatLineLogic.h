#pragma once

#include "core/kit/BaseRayCastTarget.h"
#include "core/kit/DrawLine.h"
#include "core/kit/Side.h"

#include <vector>

namespace Tarmora
{

// The base of what is sent to a seat by a drawn line. It leads the line over the cabin's floor, gives the pulses, and
// lets the line fade when the attempt fails.
class SeatLineLogic
{
public:
    // A finger that leaps so far over the ground loses the line. It leaps when no thumb could be so quick.
    static constexpr float MaxLineDrawingDistance = 2;
    // In the views' units, in a sixtieth of a second.
    static constexpr float LongestThumbWay = 3;
    // The aisle begins so far from a seat's side.
    static constexpr float SeatOffsetX = 0.1f;

    // Ends the line, with a warning pulse even if there is none.
    void Clear() { StopLine(); }
    // For each frame in which nobody leads the line: it ends once the finger is lifted.
    void KeepLine();

protected:
    using Hit = RayCastHit<SeatingPeople::BaseRayCastTarget>;
    using Hits = RayCastHits<SeatingPeople::BaseRayCastTarget>;

    explicit SeatLineLogic(Engine::Ref<Engine::Camera> camera) : _camera(camera) {}
    virtual ~SeatLineLogic() = default;

    // The x at which the aisle begins, beside a seat on that side of it.
    static float AisleEdge(const RayCastTarget& seat, Side side);
    // The nearest hit on a target of that type, or null.
    static const Hit* FirstOf(const Hits& hits, SeatingPeople::TargetType type);

    // Whether the line has arrived, when these lie under the finger.
    virtual bool IsArrival(const Hits& hits) const = 0;

    // No line is being drawn, and the finger is over the cabin.
    bool CanStartLine() const;
    // Takes over a line that has been begun at that point.
    void StartLine(Tarmora::DrawLine& line, const Engine::Vector3& start);
    // The line that is being drawn, or none.
    Engine::Ref<Tarmora::DrawLine> DrawnLine() const;
    // Leads the line along the finger's way, up to its arrival; true if that is now. Before that the line ends if the
    // finger is lifted, leaps, or leaves the floor.
    bool DrawLine();
    // Ends the drawing at a seat, and returns the line's points on the aisle's side of that seat. The line stays until
    // ReleaseLine; but if it has no such point, it is refused and fades.
    std::vector<Engine::Vector3> FinishLine(const RayCastTarget& seat, Side side);
    // The line fades, if there is one.
    void ReleaseLine();
    virtual void OnLineFades(Tarmora::DrawLine&) {}

private:
    Hits RayCast(const Engine::Vector2& place) const;
    bool HasLeapt() const;
    void StopLine();

    Engine::Ref<Engine::Camera> _camera;
    Engine::Ref<Tarmora::DrawLine> _line;
    Engine::Vector3 _lastPoint{0};
    // Of the finger, in the views' units.
    Engine::Vector2 _lastPlace{0};
    bool _isDrawingLine = false;
};

} // namespace Tarmora
