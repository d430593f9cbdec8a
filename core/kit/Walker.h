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
    // Holds the movement and the pose. Whoever has done nothing yet goes on breathing.
    void PauseOrResumeGamePlay(bool isPause);

protected:
    // Makes this the figure's movement, and ends the one before.
    Engine::Tween Begin(Engine::Tween movement, float timeScale);
    Engine::Tween StraightTo(const Engine::Vector3& position, float seconds);
    void SetWalking(bool isWalking) { Animator().SetFloat("Speed", isWalking ? 1 : 0); }
    void Trigger(std::string_view name) { Animator().SetTrigger(name); }

private:
    Engine::Animator& Animator();

    Engine::Ref<Engine::Animator> _animator; // from its first use on
    Engine::Tween _moveSequence;
};

} // namespace Tarmora
