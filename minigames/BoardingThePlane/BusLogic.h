#pragma once

#include "minigames/BoardingThePlane/Bus.h"
#include "minigames/BoardingThePlane/DrawController.h"

namespace Tarmora::BoardingThePlane
{

// Ties together one bus, its line and the plane on which that ends.
class BusLogic
{
public:
    // Its line was finished on a plane.
    Engine::Event<> TargetFound;
    // Its last passenger has boarded.
    Engine::Event<> Completed;

    // Makes the bus with its passengers.
    BusLogic(const GameModeConfig& gameConfig, LevelInstance& levelInstance, const BusData& busData, int number,
             Engine::Ref<Engine::Camera> camera);

    BoardingThePlane::Bus& Bus() const { return *_bus; }
    BoardingThePlane::DrawController& DrawController() { return _drawController; }
    // The plane that it has claimed, or none.
    Engine::Ref<BaseTarget> Target() const { return _target; }
    bool IsDrawingLine() const { return _drawController.IsDrawingLine(); }
    bool IsTargetFound() const { return _drawController.IsTargetFound(); }
    bool IsMoving() const { return _isMoving; }
    bool IsComplete() const { return _isComplete; }

    // The bus was touched.
    void Selected() { _drawController.StartDraw(); }
    // One frame of drawing.
    void Update();
    // Claims it without telling anybody.
    void SetPlane(BaseTarget& target);
    // Sends the crowd along the finished line.
    void MovePassengers();
    // Drops the line and frees the plane.
    void Clear() { _drawController.Clear(); }
    void ResetData() { _drawController.ResetData(); }

private:
    std::vector<Engine::Vector3> WalkingPath() const;
    void OnTargetFound(BaseTarget& target);
    void OnCanceledLine();
    void OnPassengerMoved(int displaced, int total);
    void Complete();

    Engine::Ref<LevelInstance> _levelInstance;
    Engine::Ref<BoardingThePlane::Bus> _bus;
    BoardingThePlane::DrawController _drawController;
    Engine::Ref<BaseTarget> _target;
    bool _isMoving = false;
    bool _isComplete = false;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::BoardingThePlane
