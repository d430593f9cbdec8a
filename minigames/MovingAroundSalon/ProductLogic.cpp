#include "minigames/MovingAroundSalon/ProductLogic.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "core/VibrationManager.h"
#include "engine/physics/Pointer.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>
#include <glm/geometric.hpp>

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

using namespace std::chrono_literals;
using Ambrell::DelayedCall;
using Ambrell::HapticType;

ProductLogic::ProductLogic(Product& product, PassengerSeat& seat, Ref<Camera> camera, int layer)
    : _product(product), _seat(seat), _camera(camera), _defaultLayer(product.Object().Layer()), _targetLayer(layer),
      _lastPoint(product.Position())
{}

RayCastHits<BaseRayCastTarget> ProductLogic::RayCast() const
{
    return RayCastTargets<BaseRayCastTarget>(*_camera, Pointer::Position());
}

void ProductLogic::Selected(std::shared_ptr<const DrawData> drawData)
{
    if (_isDrawingLine || !_camera || RayCast().empty())
        return;
    _drawData = std::move(drawData);
    _product->Object().SetLayer(_targetLayer);
    BeginLine();
}

void ProductLogic::BeginLine()
{
    ReleaseLine();
    _isSeatFound = false;
    _line = Ambrell::UI::Recycler::Get<Tarmora::DrawLine>();
    _line->Object().PutInto(_product->Parent()).SetLayer(_targetLayer);
    _lineStart = _line->Position();
    _line->Begin(_lineStart, _drawData);
    _lastPoint = _product->Position();
    _isDrawingLine = true;
}

void ProductLogic::Update()
{
    if (_isSeatAchieved)
        return;
    if (_isDrawingLine) {
        if (Pointer::IsHeld())
            DrawLine();
        else
            StopLine();
    }
    if (_isSeatFound)
        Move();
}

void ProductLogic::DrawLine()
{
    // A line that was begun while the trolley rolled has left its start behind in the aisle.
    if (_line->Position() != _lineStart)
        BeginLine();

    const auto hits = RayCast();
    const auto firstOf = [&hits](TargetType type) {
        return std::ranges::find(hits, type, [](const auto& hit) { return hit.Area->TargetType; });
    };
    const auto* const ground = firstOf(TargetType::Ground);
    if (ground == hits.end() || glm::distance(ground->Point, _lastPoint) >= MaxLineDrawingDistance) {
        StopLine();
        return;
    }
    _line->Draw(ground->Point);
    _lastPoint = ground->Point;

    const auto* const seat = firstOf(TargetType::Seat);
    _isSeatFound = seat != hits.end() && seat->Area.Get() == _seat.Get();
}

void ProductLogic::StopLine()
{
    VibrationManager::Vibrate(HapticType::Warning);
    _isDrawingLine = _isSeatAchieved = false;
    if (_product)
        _lastPoint = _product->Position();
    if (!_isSeatFound)
        ReleaseLine();
}

void ProductLogic::ReleaseLine()
{
    if (const Ref<Tarmora::DrawLine> line = std::exchange(_line, {})) {
        line->Object().SetLayer(_defaultLayer);
        line->Release();
    }
}

void ProductLogic::Clear()
{
    StopLine();
    ReleaseLine();
}

bool ProductLogic::ComesFromAisle() const
{
    const Bounds seat = _seat->Collider().WorldBounds();
    return std::ranges::any_of(_line->GetWorldSummaryPoints(), [&](const Vector3& point) {
        return _seat->Side() == Side::Left ? point.x > seat.Max.x + SeatOffsetX : point.x < seat.Min.x - SeatOffsetX;
    });
}

void ProductLogic::Move()
{
    if (_isMoving)
        return;
    VibrationManager::Vibrate(HapticType::Success);
    _isDrawingLine = false;
    if (!ComesFromAisle()) {
        _isSeatFound = false;
        StopLine();
        return;
    }

    _isMoving = true;
    const JumpPointData jump = _seat->GetJumpPointData(false);
    _seat->HideBubble();
    _product->Object().SetLayer(_defaultLayer);
    _product->MoveTowards(jump, Ease::Linear);
    DelayedCall::Run(0.3s, *this, [this] { OnTargetFound(); });
    if (!jump.Direct)
        DelayedCall::Run(Seconds(jump.Duration), *this,
                         [this] { _product->MoveToTable(_seat->GetDropPositionInTable()); });
}

void ProductLogic::OnTargetFound()
{
    _isSeatAchieved = true;
    ReleaseLine();
}

} // namespace Tarmora::MovingAroundSalon
