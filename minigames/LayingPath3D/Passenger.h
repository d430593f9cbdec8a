#pragma once

#include "engine/animation/Animator.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"

#include <vector>

namespace Tarmora::LayingPath3D
{

// Runs from point to point, and vanishes at the last but one.
class Passenger final : public Engine::Component
{
public:
    Engine::Event<> Completed;

    void StartMove(const std::vector<Engine::Vector3>& points);
    void PauseGamePlay();
    void ResumeGamePlay();

    bool IsMoving() const { return _isMoving; }
    // How far this walk has led so far.
    float WalkedWay() const { return _walkedWay; }

    static void Describe(Engine::Fields<Passenger>& fields);

private:
    void OnUpdate() override;
    bool IsLastPointNext() const { return _currentPointIndex + 1 >= _movePoints.size(); }
    void Walk(float step);
    void EndWalk();

    Engine::Ref<Engine::Animator> _animator;

    std::vector<Engine::Vector3> _movePoints;
    std::size_t _currentPointIndex = 0;
    float _walkedWay = 0;
    bool _isMoving = false;
};

} // namespace Tarmora::LayingPath3D
