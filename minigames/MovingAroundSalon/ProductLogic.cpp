/*
 * Ties one product to the seat that ordered it. Selected begins a line at the product, Update
 * carries it on, and once it arrives at that seat, Move asks the seat for an end point and sends
 * the product there. The product is lifted to the target layer for the drawing and goes back to
 * the layer it had at construction when it is thrown.
 */
#include "minigames/MovingAroundSalon/ProductLogic.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "ui/recycler/Recycler.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

using namespace std::chrono_literals;
using Ambrell::DelayedCall;

ProductLogic::ProductLogic(Product& product, PassengerSeat& seat, Ref<Camera> camera, int layer)
    : SeatLineLogic(camera), _product(product), _seat(seat), _defaultLayer(product.Object().Layer()),
      _targetLayer(layer)
{}

void ProductLogic::Selected(std::shared_ptr<const DrawData> drawData)
{
    if (!CanStartLine())
        return;
    _drawData = std::move(drawData);
    _product->Object().SetLayer(_targetLayer);
    BeginLine();
}

void ProductLogic::BeginLine()
{
    Tarmora::DrawLine& line = *Ambrell::UI::Recycler::Get<Tarmora::DrawLine>();
    line.Object().PutInto(_product->Parent()).SetLayer(_targetLayer);
    _lineStart = line.Position();
    line.Begin(_lineStart, _drawData);
    StartLine(line, _product->Position());
}

void ProductLogic::Update()
{
    // A line that was begun while the trolley rolled has left its start behind in the aisle.
    if (const auto line = DrawnLine(); line && line->Position() != _lineStart)
        BeginLine();

    if (DrawLine())
        Move();
}

bool ProductLogic::IsArrival(const Hits& hits) const
{
    // If another seat is the first one hit, that is no arrival, even with the right one behind it.
    const Hit* const seat = FirstOf(hits, TargetType::Seat);
    return seat && seat->Area.Get() == _seat.Get();
}

void ProductLogic::Move()
{
    if (FinishLine(*_seat, _seat->Side() == Side::Left ? Tarmora::Side::Left : Tarmora::Side::Right).empty())
        return;
    // Asked for once, because the outcome is random and the passenger's reaction is timed by this
    // very call.
    const JumpPointData jump = _seat->GetJumpPointData(false);
    _seat->HideBubble();
    _product->Object().SetLayer(_defaultLayer);
    _product->MoveTowards(jump, Ease::Linear);
    DelayedCall::Run(0.3s, *this, [this] { ReleaseLine(); });
    // A miss flies for 0.35 seconds and then goes on from there to the table, so the order is
    // served either way.
    if (!jump.Direct)
        DelayedCall::Run(Seconds(jump.Duration), *this,
                         [this] { _product->MoveToTable(_seat->GetDropPositionInTable()); });
}

} // namespace Tarmora::MovingAroundSalon
