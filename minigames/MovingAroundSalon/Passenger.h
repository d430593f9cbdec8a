#pragma once

#include "engine/animation/Animator.h"
#include "engine/tasks/Waits.h"

#include <memory>
#include <string_view>

namespace Tarmora::MovingAroundSalon
{

// Added to a figure for as long as it sits in the cabin: it claps for a clean throw, and reels from a miss.
class Passenger final : public Engine::Component
{
public:
    // The animator's parameters.
    static constexpr std::string_view Sitting = "Sitting", Defeat = "Defeat", RightThrown = "RightThrow";

    void Init(Engine::SceneObject& parent, std::shared_ptr<const Engine::AnimatorController> animatorController);
    void PlayDefeatAnimation();
    void PlayRightThrownAnimation();
    // Pause and resume must take turns.
    void SetPaused(bool isPaused);

private:
    void OnDestroyed() override;
    void TurnOnFor(std::string_view parameter, Engine::Seconds time);

    Engine::Ref<Engine::Animator> _animator;
    std::shared_ptr<const Engine::AnimatorController> _startAnimatorController;
};

} // namespace Tarmora::MovingAroundSalon
