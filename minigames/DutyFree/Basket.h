#pragma once

#include "core/kit/PremiumItem.h"
#include "engine/animation/Animator.h"
#include "engine/graphics/ParticleSystem.h"
#include "minigames/DutyFree/Thing.h"

#include <deque>

namespace Tarmora::DutyFree
{

// The trolley that rolls along below the claw and catches what it knocks off. Its collider is the room for the load.
class Basket final : public Engine::Component
{
public:
    // Its size during the run.
    static constexpr float RunScale = 1.25f;
    // It shows so many articles, the newest.
    static constexpr std::size_t Capacity = 15;

    DutyFree::BasketType BasketType() const { return _basketType; }
    bool IsPremiumBasket() const { return _isPremium; }
    bool IsMagnet() const { return _isPremium && _basketType == DutyFree::BasketType::Magnet; }
    Engine::Bounds ColliderBounds() const;

    // In a level without a choice.
    void InitFirstBasket(const Engine::Ref<Engine::SceneObject>& parent);
    // Makes the wheels ready to turn.
    void WheelRotationAnimation();
    // Where it is now, it comes back to after a lurch.
    void SetStartLocalPosition();
    void PlayFx();
    void StopPlayFx();
    // The video badge of a premium trolley; it goes when the trolley is used.
    void ShowPremium();
    // From now on it rolls while the finger is down.
    void StartUse();

    // Lurches forward.
    void Move(float offsetX);
    void Bounce();
    void AddThing(Thing& thing);
    // Of the Poo that was added last; it stops when that is pushed out.
    void AddStinkFx(Engine::ParticleSystem& stinkFx) { _stinkFxs.emplace_back(stinkFx); }
    void PauseGamePlay() { SetRolling(false); }
    // Stops for good, and stays behind.
    void ResetData();

    static void Describe(Engine::Fields<Basket>& fields);

private:
    void OnUpdate() override;
    void SetRolling(bool isRolling);

    bool _isPremium = false;
    DutyFree::BasketType _basketType{};
    // The magnet's.
    Engine::Ref<Engine::ParticleSystem> _fxAttractions;
    Engine::Ref<FoodDiscovery::PremiumItem> _premiumItem;
    // These two may be left out.
    Engine::Ref<Engine::ParticleSystem> _pathFx;
    Engine::Ref<Engine::Animator> _animator;
    // They turn about the world's z; on premium trolleys other than the magnet about its x, like a wind-up key.
    std::vector<Engine::Ref<Engine::SceneObject>> _wheelTransforms;

    // The oldest first.
    std::deque<Engine::Ref<Thing>> _things;
    std::deque<Engine::Ref<Engine::ParticleSystem>> _stinkFxs;
    Engine::Tween _wheelsRotationSequence;
    Engine::Tween _scaleSequence;
    Engine::Tween _moveTween;
    Engine::Vector3 _startLocalPosition{0, 0, 0};
    float _startLocalPositionX = 0;
    // The last lurch is over.
    bool _isReady = false;
    bool _isStartUsed = false;
    bool _isCompleteMove = false;
};

} // namespace Tarmora::DutyFree
