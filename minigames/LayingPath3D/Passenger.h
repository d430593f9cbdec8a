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
    // The same, but on the last bit of his way he gets small, up at the plane's door.
    void Board(const std::vector<Engine::Vector3>& points);
    // Whoever has fallen in pops up in a swim ring, and drifts that way. Only his figure does: he himself has gone.
    void PopUp(const Engine::Vector3& way);
    void PauseGamePlay();
    void ResumeGamePlay();

    // From the first point on; less than 0 until he is there.
    float WalkedWay() const { return _walkedWay; }

    static void Describe(Engine::Fields<Passenger>& fields);

private:
    void OnUpdate() override;
    bool IsLastPointNext() const { return _currentPointIndex + 1 >= _movePoints.size(); }
    void Walk(float step);
    void Shrink(float wayLeft);
    void EndWalk();

    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::SceneObject> _swimRing;

    std::vector<Engine::Vector3> _movePoints;
    std::size_t _currentPointIndex = 0;
    float _walkedWay = 0;
    // The figure's scale until he boards.
    Engine::Vector3 _size{1};
    bool _isMoving = false;
    bool _isBoarding = false;
};

} // namespace Tarmora::LayingPath3D
