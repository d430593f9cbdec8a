#pragma once

#include "core/kit/PremiumItem.h"
#include "minigames/FillBus/Bus.h"
#include "screens/offers/ChoiceStand.h"

namespace Tarmora::FillBus
{

// A vehicle that bounces on the road until the player has chosen it or the other one.
class AutoButton final : public ChoiceStand
{
public:
    Engine::Event<Engine::Ref<AutoButton>> SelectedAuto;

    // With `isUseLimousine` a premium vehicle is free, and has neither badge nor glow.
    void Init(const Engine::Ref<Engine::SceneObject>& parent, const Engine::Vector3& startPos,
              const Engine::Ref<Engine::SceneObject>& arrivalPoint, const Engine::Ref<Engine::SceneObject>& leavePoint,
              bool isUseLimousine, const Engine::Color& busColor);
    // From now on it can be tapped.
    void StartGame();
    // Ends the choice: no button takes a tap any more.
    void StartUse();
    // Ends the choice and drives off.
    Engine::Tween Hide();

    void PauseGamePlay() { PauseOrResumeGamePlay(true); }
    void ResumeGamePLay() { PauseOrResumeGamePlay(false); }
    void PauseOrResumeGamePlay(bool isPause);

    const Bus& Auto() const { return *_auto; }
    bool IsPremium() const { return _isPremium; }

    static void Describe(Engine::Fields<AutoButton>& fields);

private:
    void OnPointerPressed() override;
    void OnDestroyed() override { _isSelect = false; }

    bool CostsVideo() const { return _isPremium && !_isUseLimousine; }
    void SetGlowing(bool isGlowing);

    static inline bool _isSelect = false;

    Engine::Ref<Bus> _auto;
    Engine::Ref<Engine::SceneObject> _autoParent;
    bool _isPremium = false;
    // Only a premium button has these, and the glow may be missing.
    Engine::Ref<Wrapping::PremiumItem> _premiumItem;
    Engine::Ref<Engine::ParticleSystem> _lightFx;

    Engine::Vector3 _leavePoint{0};
    bool _isUseLimousine = false;
};

} // namespace Tarmora::FillBus
