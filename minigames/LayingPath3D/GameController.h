#pragma once

#include "engine/objects/Scene.h"
#include "minigames/LayingPath3D/BusLogic.h"

#include <array>
#include <optional>

namespace Tarmora::LayingPath3D
{

// Builds a level, lets fall the tiles under the finger, and sends a busload off when its walkway lies in the water.
class GameController final : public Engine::Component
{
public:
    // How high a tile hangs in its holder, and its layer while it does.
    static constexpr float TargetDominoPositionY = 1.25f;
    static constexpr int DominoLayer = 1;

    // Everybody is aboard.
    Engine::Event<> Completed;
    // A whole busload fell into the water.
    Engine::Event<> Defeat;

    void Init(const Engine::SceneObject& optionTemplate, const GameModeConfig& gameConfig);
    void StartGame() { _isCanPlay = true; }
    void PauseGamePlay();
    void ResumeGamePlay();
    // Ends what the level still awaits.
    void SkipLevel() { OwnScene()->EndTasks(); }

    // Touches are held back for a walking busload.
    bool IsPassengerMove() const { return _isPassengerMove; }

private:
    // How far one route is laid.
    struct Route
    {
        // Emptied when the bus is sent off, so that the route is never finished again.
        Tiles Path;
        std::size_t CountFall = 0;
        std::optional<BusLogic> Bus;

        bool IsAllTouched() const { return CountFall == Path.size(); }
        bool IsLaid() const;
    };

    void RaiseDecoys(const LevelInstanceWithUselessDomino& level);
    void RaiseRoute(BusType type);
    void CreateBuses(const GameModeConfig& gameConfig);

    void OnUpdate() override;
    void Touch(const Engine::Vector2& place);
    Engine::Task<> UpdatePaths(Engine::Ref<Domino> tile);
    Engine::Task<> MoveBothBuses();
    void MoveBus(Route& route);

    void BusControllerOnCompleted();
    void OnDefeat();
    void EndPlay();

    Route& RouteOf(BusType type) { return _routes.at(static_cast<std::size_t>(type)); }
    void ForEachRouteTile(void (Domino::*operation)()) const;

    Engine::Ref<LevelInstance> _levelInstance;
    std::optional<CommonDominoData> _commonDominoData;
    // By BusType.
    std::array<Route, 2> _routes;
    bool _isCanPlay = false;
    bool _isGameCompleted = false;
    bool _isPassengerMove = false;
};

} // namespace Tarmora::LayingPath3D
