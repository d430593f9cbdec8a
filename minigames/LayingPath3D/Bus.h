#pragma once

#include "core/kit/GridController.h"
#include "minigames/LayingPath3D/GameModeConfig.h"
#include "minigames/LayingPath3D/LevelInstance.h"
#include "minigames/LayingPath3D/Passenger.h"

#include <span>

namespace Tarmora::LayingPath3D
{

// An open bus that bulges with its passengers. It sends them off one after another, and counts their arrivals.
class Bus final : public Engine::Component
{
public:
    // The last passenger has ended the walk: in the plane, or in the water.
    Engine::Event<> Completed, Drowned;
    // A passenger has ended the walk. Tells how many have, and how many there are.
    Engine::Event<int, int> PassengerMoved;

    // Throws if seats or looks are missing.
    void Init(std::span<const GameModeConfig::CharacterData> characterInfo, const BusData& data, float gridCellSize);
    void StartMove(std::vector<Engine::Vector3> points, bool passengerWillDrown);
    void PauseGamePlay();
    void ResumeGamePlay();

    // Includes those who have left.
    int CountPassengers() const { return static_cast<int>(_passengers.size()); }

    static void Describe(Engine::Fields<Bus>& fields);

private:
    void AddPassenger(const Engine::SceneObject& look, const Engine::Vector3& seat);
    void SetColor(const Engine::Color& color);
    void SetAnimationProgress(float value);
    Engine::Task<> SendPassengers(std::vector<Engine::Vector3> points);
    void OnPassengerCompleted();

    Engine::Ref<Engine::SceneObject> _charactersTransform; // not below the parts that bulge
    Engine::Ref<GridController> _grid;
    Engine::Ref<Engine::Animator> _animator;
    std::vector<Engine::Ref<Engine::Renderer>> _busMeshList;

    std::vector<Engine::Ref<Passenger>> _passengers;
    int _countDisplaced = 0;
    bool _passengerWillDrown = false;
};

} // namespace Tarmora::LayingPath3D
