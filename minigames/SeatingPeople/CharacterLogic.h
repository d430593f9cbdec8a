#pragma once

#include "engine/tasks/Lifetime.h"
#include "minigames/SeatingPeople/AirplaneCharacter.h"
#include "minigames/SeatingPeople/CharacterLine.h"
#include "minigames/SeatingPeople/PassengerSeat.h"

#include <vector>

namespace Tarmora::SeatingPeople
{

// Turns the finger's drag into a line for one passenger, and sends him along it when it has reached his seat.
class CharacterLogic
{
public:
    // A finger that leaps so far in a frame loses the line.
    static constexpr float MaxLineDrawingDistance = 2;
    // How far from the seat's side the walk turns into the row.
    static constexpr float SeatOffsetX = 0.1f;

    // Shortly after he has set off.
    Engine::Event<> TargetFound;

    CharacterLogic(SeatingPeople::AirplaneCharacter& airplaneCharacter, PassengerSeat& seat,
                   Engine::Ref<Engine::Camera> camera);

    SeatingPeople::AirplaneCharacter& AirplaneCharacter() const { return *_airplaneCharacter; }
    PassengerSeat& Seat() const { return *_seat; }

    // He was touched: a line begins, unless he has one or is on his way.
    void Selected();
    // Every frame, while it is his turn.
    void Update();
    // Moves him up to business class.
    void UpdateSeat();
    void Clear();
    // Sends him to any seat without the player. The path needs a point at least.
    void ForcePass(PassengerSeat& seat, std::vector<Engine::Vector3> path);

private:
    RayCastHits<BaseRayCastTarget> RayCast() const;
    void DrawLine();
    void StopLine();
    void ReleaseLine();
    void Move();
    // Where the walk turns into the row: beside the seat, towards the aisle.
    float EntryX() const;
    void WalkToSeat(std::vector<Engine::Vector3> path);
    void OnTargetFound();
    void OnSatDown();

    Engine::Ref<SeatingPeople::AirplaneCharacter> _airplaneCharacter;
    Engine::Ref<PassengerSeat> _seat;
    Engine::Ref<Engine::Camera> _camera;
    Engine::Ref<CharacterLine> _line;
    Engine::Vector3 _lastPoint;
    bool _isDrawingLine = false;
    bool _isSeatFound = false;
    bool _isMoving = false;
    bool _isSeatAchieved = false;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::SeatingPeople
