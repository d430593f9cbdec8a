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
    // He waits where he stands now.
    void Init();
    // Always from where he waits.
    Engine::Tween MoveToPoint(const Engine::Vector3& movePosition);
    void PlayAttack();
    // Walks there, and is then back where he waits.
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
