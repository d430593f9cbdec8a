#pragma once

#include "minigames/DutyFree/Basket.h"

namespace Tarmora::DutyFree
{

// Offers the trolley that it carries. Its collider encloses the trolley's.
class BasketButton final : public Engine::Component
{
public:
    Engine::Event<Engine::Ref<BasketButton>> SelectedBasket;

    const Engine::Ref<DutyFree::Basket>& Basket() const { return _basket; }

    void Init();
    // Bounces, and can be pressed.
    void OnLoaded();
    void SetStateCollider(bool isEnable);
    // The choice is made, for this trolley or the other.
    void SelectComplete();
    // Slides out to its own side of the screen.
    Engine::Tween HideAnimation(float duration, Engine::Ease ease);
    void PauseGamePlay() const { _bounceSequence.Pause(); }
    void ResumeGamePLay() const { _bounceSequence.Play(); }

    static void Describe(Engine::Fields<BasketButton>& fields);

private:
    void OnPointerPressed() override;
    float GetTargetPosX() const;

    Engine::Ref<DutyFree::Basket> _basket;

    Engine::Tween _bounceSequence;
    Engine::Vector3 _startScale{1, 1, 1};
    bool _isSelect = false;
};

} // namespace Tarmora::DutyFree
