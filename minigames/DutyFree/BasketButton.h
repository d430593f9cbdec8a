#pragma once

#include "minigames/DutyFree/Basket.h"
#include "screens/offers/ChoiceStand.h"

namespace Tarmora::DutyFree
{

// Offers the trolley that it carries. Its collider encloses the trolley's.
class BasketButton final : public ChoiceStand
{
public:
    Engine::Event<Engine::Ref<BasketButton>> SelectedBasket;

    const Engine::Ref<DutyFree::Basket>& Basket() const { return _basket; }

    void Init();
    // Bounces, and can be pressed.
    void OnLoaded() { StartWaiting(0.25f, Engine::Ease::InOutQuad); }
    // The choice is made, for this trolley or the other.
    void SelectComplete();
    // Slides out to its own side of the screen.
    Engine::Tween HideAnimation(float duration, Engine::Ease ease);
    void PauseGamePlay() const { SetBouncePaused(true); }
    void ResumeGamePLay() const { SetBouncePaused(false); }

    static void Describe(Engine::Fields<BasketButton>& fields);

private:
    void OnPointerPressed() override;
    float GetTargetPosX() const;

    Engine::Ref<DutyFree::Basket> _basket;

    bool _isSelect = false;
};

} // namespace Tarmora::DutyFree
