#pragma once

#include "core/kit/Character.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "minigames/SeatingPeople/CharacterCircle.h"
#include "minigames/SeatingPeople/PlaceNumber.h"
#include "ui/input/Controls.h"

#include <memory>
#include <vector>

namespace Engine
{

class AnimatorController;
class CapsuleCollider;

} // namespace Engine

namespace Tarmora::SeatingPeople
{

// Makes a figure from the pool a passenger, for one level: he answers a touch, walks a way and sits down.
class AirplaneCharacter final : public Character, public Ambrell::UI::IPressable
{
public:
    // Units a second.
    static constexpr float MoveSpeed = 4.5f;
    static constexpr float AnimatorSpeed = 1.5f;

    Engine::Event<> Selected;
    // He sits.
    Engine::Event<CharacterType> Completed;

    // He moves by this controller until he is given back.
    void SetAnimatorController(std::shared_ptr<const Engine::AnimatorController> controller);
    // One who waits in the queue.
    void Init(SeatingPeople::PlaceNumber placeNumber, CharacterType type);
    // One who sits from the start.
    void InitForPreset();

    SeatingPeople::PlaceNumber PlaceNumber() const { return _placeNumber; }
    // Along these points in the world, at his own height. At the last one he sits down.
    void MoveTowards(std::vector<Engine::Vector3> points);

    void OnDown(const Ambrell::UI::InputPoint&) override { Selected(); }
    void OnUp(const Ambrell::UI::InputPoint&) override {}
    // Leaves the figure as the pool gave it, and takes this component off it.
    void OnReleased() override;

private:
    void OnUpdate() override;
    Engine::Vector3 NextPosition();
    Engine::Task<> MoveComplete();

    SeatingPeople::PlaceNumber _placeNumber{};
    Engine::Ref<CharacterCircle> _circle;
    std::vector<Engine::Vector3> _movePoints;
    std::size_t _currentPointIndex = 0;
    bool _isMoving = false;

    std::shared_ptr<const Engine::AnimatorController> _initController;
    float _initAnimatorSpeed = 1;
    Engine::Ref<Engine::CapsuleCollider> _widenedCapsule;
    float _initRadius = 0;
};

} // namespace Tarmora::SeatingPeople
