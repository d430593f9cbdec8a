/*
 * Fills a bus with passengers and sends them out one by one along a path. Init seats them in the
 * order in which they will leave; StartMove starts a routine that spaces them out, and they either
 * board or walk on to drown. Each one's Completed event comes back to OnPassengerCompleted, which
 * counts them and reports the end of the whole group.
 */
#include "minigames/LayingPath3D/Bus.h"

#include "core/kit/SetMainColor.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "engine/tasks/Routine.h"
#include "engine/tasks/Waits.h"

#include <cmath>
#include <stdexcept>
#include <utility>

namespace Tarmora::LayingPath3D
{

using namespace Engine;

namespace
{

// Between two passengers at the least.
constexpr Seconds MoveDelay(0.07);
// From one to the next on the walkway: the width of a head and half a hat's brim.
constexpr float Headway = 2.9f;
constexpr float CharacterScaleCoefficient = 1.2f;

// To the beach and away from their walkway; the first goes the farthest, so that there is room for all.
Vector3 SwimmingWay(int number, float busX)
{
    // The angles repeat in threes: for a bus at positive x they are -2, 18 and 38 degrees, at
    // negative x -38, -18 and 2. The length starts at -10 and shrinks by 1.1 with each number, so
    // number 2 gets -7.8.
    const float angle = std::copysign(18.0f, busX) + 20 * static_cast<float>(number % 3 - 1);
    return FromAngles({0, angle, 0}) * Vector3(0, 0, 1.1f * static_cast<float>(number) - 10);
}

const SceneObject& DrawLook(std::span<const GameModeConfig::CharacterData> looks,
                            const std::vector<CharacterType>& variants)
{
    const int index = Random::Whole(0, static_cast<int>(variants.size()) - 1);
    // The list must not be empty, or at() throws.
    const CharacterType type = variants.at(static_cast<std::size_t>(index));
    const auto look = std::ranges::find(looks, type, &GameModeConfig::CharacterData::Type);
    if (look == looks.end())
        throw std::runtime_error("No passenger has the look " + NameOf(type));
    return *look->Template.Get();
}

} // namespace

void Bus::Describe(Fields<Bus>& fields)
{
    fields.Add<&Bus::_charactersTransform, &Bus::_grid, &Bus::_animator, &Bus::_busMeshList>();
}

void Bus::Init(std::span<const GameModeConfig::CharacterData> characterInfo, const BusData& data, float gridCellSize)
{
    Object().PutInto(data.Parent);
    _grid->InstantiateGrid(gridCellSize);
    // Those nearest to the water come first.
    const std::vector<Vector3> seats = _grid->PositionsFromEnd();
    // The next seat is the number of passengers so far, so list order is seat order; more
    // passengers than seats makes at() throw.
    while (CountPassengers() < data.CountPassengers)
        AddPassenger(DrawLook(characterInfo, data.CharacterVariants), seats.at(_passengers.size()));
    SetColor(data.Color);
    SetAnimationProgress(1);
}

void Bus::AddPassenger(const SceneObject& look, const Vector3& seat)
{
    SceneObject& figure = Copy(look);
    // Only x and z come from the seat; the height stays that of the look.
    figure.SetPosition({seat.x, figure.Position().y, seat.z}).PutUnder(_charactersTransform);
    figure.SetLocalRotation(Vector3(0)).SetLocalScale(CharacterScaleCoefficient);
    _passengers.push_back(figure.Get<Passenger>());
    _passengers.back()->Completed.Add<&Bus::OnPassengerCompleted>(*this);
}

void Bus::SetColor(const Color& color)
{
    for (const Ref<Renderer>& renderer : _busMeshList)
        SetMainColor(*renderer, color);
}

void Bus::SetAnimationProgress(float value) { _animator->SetFloat("FillBus", std::clamp(value, 0.0f, 1.0f)); }

void Bus::StartMove(std::vector<Vector3> points, bool passengerWillDrown)
{
    // Set before the routine starts, because both the sending and the arrivals depend on it.
    _passengerWillDrown = passengerWillDrown;
    StartRoutine(*this, SendPassengers(std::move(points)));
}

// Takes the points by value, so that they outlive the caller while the routine waits.
Task<> Bus::SendPassengers(std::vector<Vector3> points)
{
    for (std::size_t i = 0; i < _passengers.size(); ++i) {
        const Ref<Passenger> passenger = _passengers[i];
        // Whoever sits nearer to the door than the one before waits longer.
        const float wayToDoor = glm::distance(passenger->Object().Position(), points.front());
        // With 1 unit to the door, a passenger waits until the one before has walked 1.9; from 2.9
        // or more he needn't wait for that. The first waits for a pause only.
        while (BaseGameMode::Pause || (i > 0 && _passengers[i - 1]->WalkedWay() + wayToDoor < Headway))
            co_await NextFrame();
        if (_passengerWillDrown)
            passenger->StartMove(points);
        else
            passenger->Board(points);
        co_await Delay(MoveDelay);
        // Four passengers give 0.999, 0.75, 0.5 and 0.25 in turn; the least step of 0.001 takes
        // the value below 1 as soon as the first one leaves.
        SetAnimationProgress(1 - std::max(static_cast<float>(i) / static_cast<float>(_passengers.size()), 0.001f));
    }
}

void Bus::OnPassengerCompleted()
{
    // The count serves as the index too, which relies on passengers finishing in the order of the
    // list.
    if (_passengerWillDrown)
        _passengers[_countDisplaced]->PopUp(SwimmingWay(_countDisplaced, Object().Position().x));
    PassengerMoved(++_countDisplaced, CountPassengers());
    if (_countDisplaced < CountPassengers())
        return;
    if (_passengerWillDrown)
        Drowned();
    else
        Completed();
}

void Bus::PauseGamePlay()
{
    // This holds those already walking; SendPassengers checks the pause itself before it lets the
    // next one go.
    for (const Ref<Passenger>& passenger : _passengers)
        passenger->PauseGamePlay();
}

void Bus::ResumeGamePlay()
{
    for (const Ref<Passenger>& passenger : _passengers)
        passenger->ResumeGamePlay();
}

} // namespace Tarmora::LayingPath3D
