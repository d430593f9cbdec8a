#pragma once

#include "engine/tasks/Lifetime.h"
#include "minigames/LayingPath3D/Bus.h"
#include "minigames/LayingPath3D/Plane.h"

#include <optional>

namespace Tarmora::LayingPath3D
{

// One busload's journey: builds the bus, decides whether the way leads to the plane or into the water, and tells how
// it ended.
class BusLogic final
{
public:
    Engine::Event<> Completed;
    Engine::Event<> Drowned;

    BusLogic(const GameModeConfig& gameConfig, const LevelInstance& levelInstance, const BusData& busData,
             PathData pathData, Plane& plane);

    // Sends the passengers over the tiles as they lie now. Only the first call does anything.
    void MovePassengers(const std::optional<CommonDominoData>& commonDominoData);
    void PauseGamePlay() { _bus->PauseGamePlay(); }
    void ResumeGamePlay() { _bus->ResumeGamePlay(); }

    bool IsComplete() const { return _isComplete; }

private:
    std::vector<Engine::Vector3> WalkPoints() const;
    void OnPassengerMoved(int countDisplaced, int countPassengers);
    void OnBusCompleted();
    void OnBusDrowned() { Drowned(); }

    PathData _pathData;
    Engine::Ref<Bus> _bus;
    Engine::Ref<Plane> _target;
    // The crossing that was still open when the passengers set off: they will fall in there.
    std::optional<CommonDominoData> _gap;
    bool _isMoving = false;
    bool _isComplete = false;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::LayingPath3D
