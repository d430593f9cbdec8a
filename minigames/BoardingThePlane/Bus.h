#pragma once

#include "core/kit/GridController.h"
#include "engine/graphics/LineRenderer.h"
#include "engine/tasks/Task.h"
#include "minigames/BoardingThePlane/GameModeConfig.h"
#include "minigames/BoardingThePlane/LevelInstance.h"
#include "minigames/BoardingThePlane/Passenger.h"
#include "ui/input/Controls.h"

#include <vector>

namespace Tarmora::BoardingThePlane
{

// An open bus with its crowd, which it lets out one after the other.
class Bus final : public Engine::Component, public Ambrell::UI::IPressable
{
public:
    // Seconds from one passenger to the next.
    static constexpr double MoveDelay = 0.07;
    // After the lines.
    static constexpr int RenderQueue = 3005;

    // With the bus's number.
    Engine::Event<int> Selected;
    Engine::Event<int> Completed;
    // How many have boarded, of how many.
    Engine::Event<int, int> PassengerMoved;
    Engine::Event<Engine::Ref<Passenger>> FacedCharacters;

    // Where its line begins.
    Engine::Ref<Engine::SceneObject> LineTransform;
    // For the chevrons on its line.
    Engine::Ref<Engine::LineRenderer> LineRenderer;

    // Passengers for whom there is no place or no look are left out, with an error in the log.
    void Init(const std::vector<GameModeConfig::CharacterData>& characterInfo, const BusData& data, int number,
              float gridCellSize);

    int Number() const { return _number; }
    const BusData& Data() const { return _data; }
    int CountPassengers() const { return static_cast<int>(_passengers.size()); }
    // How many have boarded.
    int CountDisplaced() const { return _countDisplaced; }

    void SetColor(const Engine::Color& color);
    // How full it looks, from 0 to 1.
    void SetAnimationProgress(float value);

    void StartMove(std::vector<Engine::Vector3> points);
    // These two do nothing before StartMove. A stop ends the letting out for good: those who are still inside board at
    // once when they are resumed.
    void StopAllCharacters();
    void ResumeAllCharacters();

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnUp(const Ambrell::UI::InputPoint&) override {}

    static void Describe(Engine::Fields<Bus>& fields);

private:
    void SeatPassengers(const std::vector<GameModeConfig::CharacterData>& characterInfo);
    Passenger& CreatePassenger(const Engine::SceneObject& source, const Engine::Vector3& globalPosition);
    Engine::Task<> MovePassengers(std::vector<Engine::Vector3> points);
    void PassengerOnCompleted();
    void PassengerOnFaced(Engine::Ref<Passenger> passenger) { FacedCharacters(passenger); }
    void CompleteIfEmpty();

    Engine::Ref<Engine::SceneObject> _charactersTransform;
    Engine::Ref<GridController> _grid;
    Engine::Ref<Engine::Animator> _animator;
    // The parts in the bus's colour.
    std::vector<Engine::Ref<Engine::Renderer>> _busMeshList;

    int _number = 0;
    BusData _data;
    std::vector<Engine::Ref<Passenger>> _passengers;
    int _countDisplaced = 0;
    // The unloading has begun, and is not stopped.
    bool _canMove = false;
    bool _isMoving = false;
    bool _isCompleted = false;
};

} // namespace Tarmora::BoardingThePlane
