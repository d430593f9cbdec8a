#pragma once

#include "engine/animation/Animator.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"

#include <cstdint>

namespace Tarmora::DutyRace
{

// The runner's figure. He runs with his arms dragged down; the hands' layer lifts them by its weight.
class DutyRaceCharacter final : public Engine::Component
{
public:
    enum class AnimationState : std::uint8_t
    {
        Idle,
        Movement,
        MovementWithBasket
    };

    static constexpr float MaxWeightForHands = 0.95f;
    static constexpr int HandsLayer = 1;

    Engine::Event<Engine::Collider&> EnteredTrigger;

    AnimationState CurrentState() const { return _currentState; }
    void StartMove();
    void StopMove();
    // One frame's turn towards it.
    void SetRotation(const Engine::Quaternion& endRotation);
    void SetWeightForHands(float value, bool isAnimated);

    // He tosses the bags into the basket, and then runs with it.
    Engine::Task<> StartAnimationMovingPackages();
    void RunOutstretchedArmsAnimation();

    void StopAnimator() { _animator->SetPaused(true); }
    void ResumeAnimator() { _animator->SetPaused(false); }

    static void Describe(Engine::Fields<DutyRaceCharacter>& fields);

private:
    void OnCreated() override;
    void OnTriggerEnter(Engine::Collider&, Engine::Collider& other) override { EnteredTrigger(other); }
    void SetHandsLayer(float weight) { _animator->SetLayerWeight(HandsLayer, weight); }

    float _rotationSpeed = 4;
    float _animationSpeed = 1.5f;

    Engine::Ref<Engine::Animator> _animator;
    Engine::Tween _weightHandsTween;
    AnimationState _currentState = AnimationState::Idle;
};

} // namespace Tarmora::DutyRace
