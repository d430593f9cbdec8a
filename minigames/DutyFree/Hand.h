#pragma once

#include "engine/physics/BoxCollider.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::DutyFree
{

// The claw. While the finger is down it glides to the right, and rises and sinks with the drag. Articles and stars
// notice its collider.
class Hand final : public Engine::Component
{
public:
    static constexpr float MinY = 0.55f;
    static constexpr float MaxY = 1.5f;

    // In every frame in which it moves at or beyond its target.
    Engine::Event<> CreatedNextPlatform;

    void Init(float speed);
    void SwitchTargetMove(float targetPositionX) { _targetPositionX = targetPositionX; }
    // Pops in. It doesn't move before that is over.
    Engine::Tween ShowHand();
    // Bobs up and down until the first Move, and touches nothing meanwhile.
    void Tutorial();
    // When the finger goes down, and in every frame in which it is held.
    void Press();
    void Move();
    // From now on it takes all rows at once.
    void UpdateCollider();
    void IncreaseSpeed(float targetSpeed);

private:
    Engine::Ref<Engine::BoxCollider> _collider;
    Engine::Tween _showSequence;
    float _speedX = 0;
    float _targetPositionX = 0;
    // Where the finger was on the drag surface a frame ago.
    float _startDragPositionY = 0;
    bool _isReady = false;
};

} // namespace Tarmora::DutyFree
