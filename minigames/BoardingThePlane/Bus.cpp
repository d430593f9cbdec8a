/*
 * Seats a crowd on a grid and lets it out one passenger at a time along a given path. Init has to
 * come before StartMove, because it makes the list that the unloading coroutine walks through and
 * that the count of boarded passengers is measured against. Each passenger's Completed event
 * raises that count, and the bus reports its own Completed when the count reaches the number
 * seated.
 */
#include "minigames/BoardingThePlane/Bus.h"

#include "core/kit/SetMainColor.h"
#include "core/kit/WaitOutPause.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"
#include "engine/platform/Random.h"
#include "engine/tasks/Routine.h"
#include "engine/tasks/Waits.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <utility>

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

namespace
{

void LogFault(int bus, const std::string& fault)
{
    Log::Error("[BoardingThePlane] Bus " + std::to_string(bus) + " " + fault);
}

} // namespace

void Bus::Describe(Fields<Bus>& fields)
{
    fields.Add<&Bus::LineTransform, &Bus::LineRenderer, &Bus::_charactersTransform, &Bus::_grid, &Bus::_animator,
               &Bus::_busMeshList>();
}

// --- Filling it ---

void Bus::Init(const std::vector<GameModeConfig::CharacterData>& characterInfo, const BusData& data, int number,
               float gridCellSize)
{
    _number = number;
    _data = data;
    _grid->InstantiateGrid(gridCellSize);
    SeatPassengers(characterInfo);
    for (const Ref<Renderer>& part : _busMeshList)
        part->OwnMaterial()->Queue = RenderQueue;
    SetColor(data.Color);
    SetAnimationProgress(1);
}

void Bus::SeatPassengers(const std::vector<GameModeConfig::CharacterData>& characterInfo)
{
    const std::vector<CharacterType>& variants = _data.CharacterVariants;
    if (variants.empty()) {
        LogFault(_number, "names no looks for its passengers");
        return;
    }
    // In the order in which they are left: the front row first.
    std::vector<Vector3> seats = _grid->PositionsFromEnd();
    // A negative count becomes 0 here; cast directly to an unsigned type it would ask for a huge
    // crowd.
    const auto wanted = static_cast<std::size_t>(std::max(_data.CountPassengers, 0));
    // The list of seats is only ever shortened: 12 passengers on 20 places keep the first 12
    // seats, while 25 on 20 places fill all 20 and log the error.
    if (wanted > seats.size())
        LogFault(_number,
                 "has " + std::to_string(seats.size()) + " places for " + std::to_string(wanted) + " passengers");
    else
        seats.resize(wanted);

    for (const Vector3& seat : seats) {
        // The upper bound is the last valid index, which needs the check above that the list is
        // not empty.
        const CharacterType type =
            variants[static_cast<std::size_t>(Random::Whole(0, static_cast<int>(variants.size()) - 1))];
        const auto look = std::ranges::find(characterInfo, type, &GameModeConfig::CharacterData::Type);
        if (look == characterInfo.end()) {
            LogFault(_number, "asks for the unknown look " + NameOf(type));
            // The seat stays empty. CountPassengers counts only the figures that were made, so the
            // bus can still complete without this one.
            continue;
        }
        Passenger& passenger = CreatePassenger(*look->Template.Get(), seat);
        passenger.Init(type, _number);
        passenger.Completed.Add<&Bus::PassengerOnCompleted>(*this);
        passenger.Faced.Add<&Bus::PassengerOnFaced>(*this);
        _passengers.emplace_back(passenger);
    }
}

Passenger& Bus::CreatePassenger(const SceneObject& source, const Vector3& globalPosition)
{
    SceneObject& figure = Copy(source).PutInto(_charactersTransform);
    // Only x and z come from the seat; the figure's height is left as it was after the copy.
    return *figure.SetPositionX(globalPosition.x).SetPositionZ(globalPosition.z).Get<Passenger>();
}

void Bus::SetColor(const Color& color)
{
    for (const Ref<Renderer>& part : _busMeshList)
        SetMainColor(*part, color);
}

void Bus::SetAnimationProgress(float value) { _animator->SetFloat("FillBus", std::clamp(value, 0.0f, 1.0f)); }

void Bus::OnDown(const Ambrell::UI::InputPoint&)
{
    if (!_isCompleted)
        Selected(_number);
}

// --- Unloading ---

void Bus::StartMove(std::vector<Vector3> points)
{
    // Set before the routine starts, since its loop ends as soon as _isMoving is false.
    _canMove = _isMoving = true;
    // The coroutine takes the points by value, so they live in its own frame for as long as it
    // waits between passengers.
    StartRoutine(*this, MovePassengers(std::move(points)));
    // One that nobody could be seated in must not hold up the level.
    CompleteIfEmpty();
}

Task<> Bus::MovePassengers(std::vector<Vector3> points)
{
    // A wait ends with a frame: of a sixtieth each, after five of them. Where frames are longer, the next wait and the
    // passenger himself make up for it, so that two crowds that just miss each other do so at every frame rate.
    const double delay = std::ceil(MoveDelay / Clock::Step) * Clock::Step;
    double late = 0;
    for (std::size_t index = 0; index < _passengers.size() && _isMoving; ++index) {
        co_await WaitOutPause();
        // No wait lets out the first, so he still runs in this frame.
        _passengers[index]->StartMove(points, index > 0 ? late : Clock::Step - Clock::FrameTime());
        // The due time is taken after WaitOutPause, so a pause spent there does not count as
        // lateness. With a delay of 0.083 and frames of 0.05 seconds, the wait ends at 0.1, which
        // is 0.017 late; the next passenger is told so, and the wait after him is cut to 0.067.
        const double due = Clock::Time() + delay - late;
        co_await Delay(Seconds(delay - late));
        late = std::max(Clock::Time() - due, 0.0);
        const float gone = static_cast<float>(index) / static_cast<float>(_passengers.size());
        // With 4 passengers the values are 0.999, 0.75, 0.5 and 0.25. The minimum of 0.001 puts
        // the first step just below full.
        SetAnimationProgress(1 - std::max(gone, 0.001f));
    }
}

void Bus::StopAllCharacters()
{
    if (!_canMove)
        return;
    // This does not cut short the wait that MovePassengers is in; its loop sees the flag when that
    // wait is over.
    _isMoving = false;
    for (const Ref<Passenger>& passenger : _passengers)
        passenger->StopMove();
}

void Bus::ResumeAllCharacters()
{
    if (!_canMove)
        return;
    _isMoving = true;
    for (const Ref<Passenger>& passenger : _passengers)
        if (!passenger->IsTargetFound())
            passenger->ResumeMove();
}

void Bus::PassengerOnCompleted()
{
    // Sent before the check for the end, because BusLogic stops listening to PassengerMoved when
    // Completed arrives and would miss the last step of the plane's colour.
    PassengerMoved(++_countDisplaced, CountPassengers());
    CompleteIfEmpty();
}

void Bus::CompleteIfEmpty()
{
    // With nobody seated, 0 < 0 is false, so an empty bus completes straight from StartMove.
    if (_countDisplaced < CountPassengers())
        return;
    _isCompleted = true;
    Completed(_number);
}

} // namespace Tarmora::BoardingThePlane
