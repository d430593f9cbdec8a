#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

#include <optional>

namespace Tarmora::FoodDiscovery
{

// The glove that shows how to pull the tray down, and which food to open first, until it is hidden or the level is
// skipped. It points along its own -z. Points are in the world, rotations are local angles.
class TutorialHand final : public Engine::Component
{
public:
    // Hides it.
    void Init();
    // Presses and pulls down, again and again.
    void PlayHandTapAndMoveAnimation(const Engine::Vector3& from, const std::optional<Engine::Vector3>& rotation = {});
    // Appears, and then taps on what is below it again and again.
    void PlayHandTapAnimation(const Engine::Vector3& from, const std::optional<Engine::Vector3>& rotation = {});
    void HideHand();
    void PauseOrResumeGamePlay(bool isPause) { _handAnimation.SetPaused(isPause); }

private:
    void OnUpdate() override;

    // Puts it there, still too small to be seen, and returns its growing.
    Engine::Tween AppearAt(const Engine::Vector3& from, const std::optional<Engine::Vector3>& rotation);
    void PlayHandTap(const Engine::Vector3& from);

    Engine::Vector3 _handScale{1, 1, 1};
    Engine::Vector3 _initAngle{0, 0, 0};
    Engine::Tween _handAnimation;
};

} // namespace Tarmora::FoodDiscovery
