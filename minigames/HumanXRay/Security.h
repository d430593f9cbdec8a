#pragma once

#include "engine/animation/Animator.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::HumanXRay
{

// The guard, who waits out of view until a passenger is rejected. He never turns. Positions are in the world.
class Security final : public Engine::Component
{
public:
    // Remembers his present place as the one where he waits.
    void Init();
    // The walk starts at his waiting place, wherever he is now.
    Engine::Tween MoveToPoint(const Engine::Vector3& movePosition);
    void PlayAttack();
    // He walks there, and is then put back at his waiting place.
    void GoBehindScenes(const Engine::Vector3& movePosition);

    void PauseGamePlay();
    void ResumeGamePlay();

private:
    Engine::Animator& Animator() const;
    Engine::Tween WalkTo(const Engine::Vector3& position, float seconds);

    Engine::Vector3 _startPosition{0, 0, 0};
    Engine::Tween _moveSequence;
    float _animatorSpeed = 1; // before the pause
};

} // namespace Tarmora::HumanXRay
