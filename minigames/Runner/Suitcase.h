#pragma once

#include "core/kit/PremiumItem.h"
#include "engine/animation/Animator.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "screens/offers/ChoiceStand.h"

#include <cstdint>
#include <vector>

namespace Tarmora::Runner
{

// The names are those of the items in the analytics.
enum class SuitcaseType : std::uint8_t
{
    Standard,
    Magnet,
    Swarm,
    Car,
    Railcar,
    Coach,
    Tank
};

// What the rider rides on. It bounces while it waits to be chosen; one with a badge costs a video.
class Suitcase final : public ChoiceStand
{
public:
    // It was tapped while it waited.
    Engine::Event<Suitcase&> SelectedSuitcase;

    bool IsPremium() const { return static_cast<bool>(_premiumItem); }
    Runner::SuitcaseType SuitcaseType() const { return _suitcaseType; }
    // Where the rider lands on a premium one.
    const Engine::Vector3& JumpOffset() const { return _jumpOffset; }

    void Init(Engine::SceneObject& parent);
    // It waits to be chosen from the first call to the second.
    void ReadySelect();
    void StartUse();
    // Leaves its stand for that position, and turns up the track.
    Engine::Tween SelectAnimation(const Engine::Vector3& position, float duration, Engine::Ease ease);
    // Shoots up the track, and is gone.
    Engine::Tween HideAnimation(float duration, Engine::Ease ease);
    // Starts or stops rolling.
    void Move(bool isMove);

    void PauseGamePlay();
    void ResumeGamePlay();

    static void Describe(Engine::Fields<Suitcase>& fields);

private:
    void OnPointerPressed() override;
    void InitWheels();
    void Bounce() { StartWaiting(0.2f, Engine::Ease::OutSine); }

    Engine::Ref<FoodDiscovery::PremiumItem> _premiumItem;
    // Only the magnet has the first, and only those with moving parts the second.
    Engine::Ref<Engine::ParticleSystem> _magniteFx;
    Engine::Ref<Engine::Animator> _animator;
    Engine::Vector3 _jumpOffset{0};
    Runner::SuitcaseType _suitcaseType = Runner::SuitcaseType::Standard;
    std::vector<Engine::Ref<Engine::SceneObject>> _wheelTransforms;

    Engine::Tween _wheelsRotationSequence;
    bool _isMoving = false;
    bool _isReady = false;
};

} // namespace Tarmora::Runner
