/*
 * Takes one bus from its drawn line to its boarded crowd. The constructor connects the events: a
 * finished line claims its target, a dropped line frees it, and each boarded passenger brings the
 * target nearer to the bus's colour. MovePassengers turns the line into a path for the bus, and
 * Complete removes the line before it reports the end.
 */
#include "minigames/BoardingThePlane/BusLogic.h"

#include <utility>

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

BusLogic::BusLogic(const GameModeConfig& gameConfig, LevelInstance& levelInstance, const BusData& busData, int number,
                   Ref<Camera> camera)
    : _levelInstance(levelInstance),
      _bus(Copy(*gameConfig.BusTemplate.Get()).PutInto(busData.Parent).Get<BoardingThePlane::Bus>())
{
    _bus->Init(gameConfig.CharacterInfo, busData, number, levelInstance.GridCellSize);
    _bus->PassengerMoved.Add<&BusLogic::OnPassengerMoved>(*this);
    _bus->Completed.Add<&BusLogic::Complete>(*this);

    _drawController.Init(gameConfig, levelInstance, busData, camera, *_bus->LineRenderer, *_bus->LineTransform);
    _drawController.TargetFound.Add<&BusLogic::OnTargetFound>(*this);
    _drawController.CanceledLine.Add<&BusLogic::OnCanceledLine>(*this);
}

void BusLogic::Update()
{
    if (!_isComplete && !_isMoving)
        _drawController.Draw();
}

void BusLogic::SetPlane(BaseTarget& target)
{
    _target = target;
    target.SetInfo(*_bus);
}

void BusLogic::OnTargetFound(BaseTarget& target)
{
    SetPlane(target);
    TargetFound();
}

void BusLogic::OnCanceledLine()
{
    // Lines that break before they reach a plane are cancelled too, so there may be no target to
    // free.
    if (const Ref<BaseTarget> target = std::exchange(_target, {}))
        target->ResetInfo();
}

void BusLogic::MovePassengers()
{
    // The flag is not taken back, so a crowd is sent off once at most.
    if (!std::exchange(_isMoving, true))
        _bus->StartMove(WalkingPath());
}

std::vector<Vector3> BusLogic::WalkingPath() const
{
    const Bounds zone = _levelInstance->MotionIgnoreZone->WorldBounds();
    const auto atZoneHeight = [&](const Vector3& point) { return Vector3(point.x, zone.Center().y, point.z); };
    std::vector<Vector3> path = _drawController.CurrentLine()->GetWorldSummaryPoints();
    // Points are tested at the height of the zone's centre, so only x and z decide which ones are
    // dropped. Those that remain keep their own height.
    std::erase_if(path, [&](const Vector3& point) { return zone.Contains(atZoneHeight(point)); });
    if (_target)
        path.push_back(atZoneHeight(_target->ExitPoint->Position()));
    return path;
}

void BusLogic::OnPassengerMoved(int displaced, int total)
{
    _target->SetAnimationProgress(static_cast<float>(displaced) / static_cast<float>(total));
}

void BusLogic::Complete()
{
    // Set before Completed goes out, since GameController asks every bus for IsComplete in its
    // handler.
    _isComplete = true;
    // This raises CanceledLine, so OnCanceledLine lets go of the target here as well.
    _drawController.CompleteLine();
    _bus->PassengerMoved.Remove<&BusLogic::OnPassengerMoved>(*this);
    _bus->Completed.Remove<&BusLogic::Complete>(*this);
    Completed();
}

} // namespace Tarmora::BoardingThePlane
