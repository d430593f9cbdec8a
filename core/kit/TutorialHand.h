#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"
#include "engine/tweens/VertexPath.h"

#include <optional>

namespace Engine
{

class TweenSequence;

} // namespace Engine

namespace Tarmora::WeightSuitcases
{

// Shows a gesture, again and again, until it is hidden or the level is skipped. Its scene has it active, as large and
// turned as it shall be; it can't be seen before it plays. Another angle stays until it is hidden. All positions are in
// the world.
class TutorialHand final : public Engine::Component
{
public:
    void PlayHandTapAnimation(const Engine::Vector3& from, std::optional<Engine::Vector3> rotation = {});
    void PlayHandMoveAnimation(const Engine::Vector3& from, const Engine::Vector3& to, float speedFactor);
    // The same move, but the hand begins it as large and as tilted as it is now.
    void GoOnWithMove(const Engine::Vector3& from, const Engine::Vector3& to, float speedFactor);
    void PlayHandSwipeAnimation(const Engine::Vector3& from, const Engine::Vector3& to, float speedFactor, float delay);
    void PlayHandMoveAnimation(const Engine::VertexPath& path, float duration, const Engine::Vector3& offset);
    void HideHand();

    void PauseAnimation() { _handAnimation.Pause(); }
    void ResumeAnimation() { _handAnimation.Play(); }
    void PauseOrResumeGamePlay(bool isPause) { _handAnimation.SetPaused(isPause); }
    bool IsPlaying() const { return _isPlaying; }

    static void Describe(Engine::Fields<TutorialHand>& fields);

private:
    void OnCreated() override;
    void OnUpdate() override;

    // Whatever it did before is over, and it can't be seen.
    void Begin();
    void Repeat(const Engine::TweenSequence& gesture);
    Engine::Tween JumpTo(const Engine::Vector3& position);
    Engine::Tween Appear();
    Engine::Tween Vanish();
    // Where the finger's tip is beside the point, not on it.
    Engine::Vector3 Beside(const Engine::Vector3& point) const;
    float TimeFor(const Engine::Vector3& from, const Engine::Vector3& to, float speedFactor) const;

    float _moveSpeed = 1; // units a second

    Engine::Vector3 _handScale{1, 1, 1};
    Engine::Vector3 _initAngle{0, 0, 0};
    // While it taps: how it is turned without the tilt.
    std::optional<Engine::Quaternion> _untilted;
    Engine::Tween _handAnimation;
    bool _isPlaying = false;
};

} // namespace Tarmora::WeightSuitcases
