#pragma once

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Scene.h"
#include "minigames/BoardingThePlane/BusLogic.h"

#include <deque>

namespace Tarmora::BoardingThePlane
{

// Fills the apron, sends all crowds off when the last line is drawn, and ends the level when they have boarded or met.
class GameController final : public Engine::Component
{
public:
    Engine::Event<> Completed;
    Engine::Event<> Defeat;

    void Init(const Engine::SceneObject& optionTemplate, const GameModeConfig& gameConfig);
    void StartGame() { _isCanPlay = true; }
    void PauseGamePlay();
    void ResumeGamePlay();
    // Ends what the level still awaits.
    void SkipLevel() { OwnScene()->EndTasks(); }
    // Wins at once, unless it is won already.
    void Complete();

    // By the bus's number.
    BusLogic& BusController(std::size_t number) { return _busControllers.at(number); }

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void OnUpdate() override;
    void OnDestroyed() override;

    void CreatePlanes(const GameModeConfig& gameConfig);
    void CreateBuses(const GameModeConfig& gameConfig);

    void BusOnSelected(int number);
    void BusControllerOnTargetFound();
    void BusControllerOnCompleted();
    Engine::Task<> BusOnFacedCharacters(Engine::Ref<Passenger> passenger);
    Engine::Task<> OnDefeat();

    Engine::Ref<Engine::ParticleSystem> _boomFx;

    Engine::Ref<LevelInstance> _levelInstance;
    std::deque<BusLogic> _busControllers;
    bool _isCanPlay = false;
    bool _isGameCompleted = false;
    // Set half a second before _isDefeat.
    bool _hasCollided = false;
    bool _isDefeat = false;
};

} // namespace Tarmora::BoardingThePlane
