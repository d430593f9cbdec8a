#pragma once

#include "core/kit/SeatLineLogic.h"
#include "engine/tasks/Lifetime.h"
#include "minigames/SeatingPeople/AirplaneCharacter.h"
#include "minigames/SeatingPeople/PassengerSeat.h"

#include <vector>

namespace Tarmora::SeatingPeople
{

// Turns the finger's drag into a line for one passenger, and sends him along it when it has reached his seat.
class CharacterLogic final : public SeatLineLogic
{
public:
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
    // Sends him to any seat without the player. The path needs a point at least.
    void ForcePass(PassengerSeat& seat, std::vector<Engine::Vector3> path);

private:
    bool IsArrival(const Hits& hits) const override;
    void Move();
    void WalkToSeat(std::vector<Engine::Vector3> path);
    void OnTargetFound();
    void OnSatDown();

    Engine::Ref<SeatingPeople::AirplaneCharacter> _airplaneCharacter;
    Engine::Ref<PassengerSeat> _seat;
    bool _isMoving = false;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::SeatingPeople
