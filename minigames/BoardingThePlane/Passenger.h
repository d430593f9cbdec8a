#pragma once

#include "base/GameKinds.h"
#include "engine/animation/Animator.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"

#include <vector>

namespace Tarmora::BoardingThePlane
{

// One of a bus's crowd. He runs along its line and vanishes at the end, or falls on his back if he meets somebody of
// another bus. His object has an animator, a body and a collider.
class Passenger final : public Engine::Component
{
public:
    // Units a second.
    static constexpr float MoveSpeed = 30;
    static constexpr float MoveSpeedAnimation = 5;

    // He has boarded.
    Engine::Event<CharacterType> Completed;
    Engine::Event<Engine::Ref<Passenger>> Faced;

    // Above his head.
    Engine::Ref<Engine::SceneObject> TopPoint;

    void Init(CharacterType type, int busNumber);

    CharacterType Look() const { return _look; }
    int BusNumber() const { return _busNumber; }
    // He has boarded.
    bool IsTargetFound() const { return _isTargetFound; }

    // He keeps his height, and boards as soon as he heads for the last point. In his first frame he makes up for the
    // seconds that he is late.
    void StartMove(const std::vector<Engine::Vector3>& points, double late);
    void StopMove() { SetMoving(false); }
    void ResumeMove() { SetMoving(true); }
    void MoveComplete();
    void ShowFacedAnimation();
    void Hide() { Object().SetActive(false); }

    static void Describe(Engine::Fields<Passenger>& fields);

private:
    void OnUpdate() override;
    void OnContactEnter(Engine::Collider& own, Engine::Collider& other) override;

    // Only those who run can meet.
    void SetMoving(bool isMoving);
    // Passes over the points that are nearer than a step of a sixtieth.
    Engine::Vector3 NextPosition();

    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::Body> _rigidbody;
    Engine::Ref<Engine::Collider> _collider;
    CharacterType _look = CharacterType::None;
    int _busNumber = 0;
    std::vector<Engine::Vector3> _movePoints;
    std::size_t _currentPointIndex = 0;
    double _late = 0;
    bool _isMoving = false;
    bool _isTargetFound = false;
    bool _showFacedAnimation = false;
};

} // namespace Tarmora::BoardingThePlane
