#pragma once

#include "engine/animation/Animator.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Tarmora
{

// An animated figure that does one movement at a time.
class Walker : public Engine::Component
{
public:
    // Holds the movement and the pose.
    void PauseOrResumeGamePlay(bool isPause);

protected:
    void OnCreated() override;

    // Makes this the figure's movement, and ends the one before.
    Engine::Tween Begin(Engine::Tween movement, float timeScale);
    Engine::Tween StraightTo(const Engine::Vector3& position, float seconds);
    void SetWalking(bool isWalking) { _animator->SetFloat("Speed", isWalking ? 1 : 0); }
    void Trigger(std::string_view name) { _animator->SetTrigger(name); }

private:
    Engine::Ref<Engine::Animator> _animator;
    Engine::Tween _moveSequence;
};

} // namespace Tarmora
