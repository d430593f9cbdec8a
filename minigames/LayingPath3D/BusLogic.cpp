/*
 * Takes one bus from its template to the end of its passengers' walk. The constructor copies the
 * bus and listens to its events; MovePassengers settles once where the way leads, and WalkPoints
 * turns that into points for the bus. The same choice, kept in _gap, later decides whether an
 * arrival makes a splash or moves the plane's animation.
 */
#include "minigames/LayingPath3D/BusLogic.h"

#include <ranges>

namespace Tarmora::LayingPath3D
{

using namespace Engine;

BusLogic::BusLogic(const GameModeConfig& gameConfig, const LevelInstance& levelInstance, const BusData& busData,
                   PathData pathData, Plane& plane)
    : _pathData(std::move(pathData)), _bus(Copy(*gameConfig.BusTemplate.Get()).Get<Bus>()), _target(plane)
{
    _bus->Init(gameConfig.CharacterInfo, busData, levelInstance.GridCellSize);
    _bus->PassengerMoved.Add<&BusLogic::OnPassengerMoved>(*this);
    _bus->Completed.Add<&BusLogic::OnBusCompleted>(*this);
    _bus->Drowned.Add<&BusLogic::OnBusDrowned>(*this);
}

void BusLogic::MovePassengers(const std::optional<CommonDominoData>& commonDominoData)
{
    if (_isMoving)
        return;
    _isMoving = true;
    // The crossing is a gap only for the route that doesn't list its tile. IsFell is true from the
    // start of the fall, so a tile still in the air already closes it.
    if (commonDominoData && !Contains(_pathData.Dominoes, commonDominoData->Domino) &&
        !commonDominoData->Domino->IsFell())
        _gap = commonDominoData;
    _bus->StartMove(WalkPoints(), _gap.has_value());
}

std::vector<Vector3> BusLogic::WalkPoints() const
{
    // _gap must be settled before this. A gap after 2 tiles gives 2 * 2 + 1 = 5 points; a whole
    // route of 4 tiles gives 4 * 2 + 2 = 10.
    const auto count = _gap ? _gap->NumberPreviousDominoes : std::ssize(_pathData.Dominoes);
    std::vector<Vector3> points;
    for (const Ref<Domino>& tile : _pathData.Dominoes | std::views::take(count))
        points.insert(points.end(), {tile->BottomPosition->Position(), tile->TopPosition->Position()});
    if (_gap)
        points.push_back(_gap->DrowningPoint->Position());
    else
        points.insert(points.end(), {_pathData.FinalPoint->Position(), _target->ExitPoint().Position()});
    return points;
}

void BusLogic::OnPassengerMoved(int countDisplaced, int countPassengers)
{
    if (_gap)
        _gap->SplashFx->Play();
    else
        _target->SetAnimationProgress(static_cast<float>(countDisplaced) / static_cast<float>(countPassengers));
}

void BusLogic::OnBusCompleted()
{
    // Set before the event goes out, as GameController's handler asks each bus whether it is
    // complete.
    _isComplete = true;
    Completed();
}

} // namespace Tarmora::LayingPath3D
