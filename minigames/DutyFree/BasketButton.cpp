/*
 * Presents one trolley for the choice. A press goes out as SelectedBasket until SelectComplete has
 * run. HideAnimation slides a stand away and then switches it off.
 */
#include "minigames/DutyFree/BasketButton.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void BasketButton::Describe(Fields<BasketButton>& fields) { fields.Add<&BasketButton::_basket>(); }

void BasketButton::Init()
{
    _basket->WheelRotationAnimation();
    _basket->StopPlayFx();
    _basket->ShowPremium();
    // The stand can't be pressed before OnLoaded.
    SetStateCollider(false);
}

void BasketButton::OnPointerPressed()
{
    if (!_isSelect)
        SelectedBasket(*this);
}

void BasketButton::SelectComplete()
{
    _isSelect = true;
    StopWaiting();
    _basket->StartUse();
}

Tween BasketButton::HideAnimation(float duration, Ease ease)
{
    StopWaiting();
    return MoveX(Object(), GetTargetPosX(), duration).Ease(ease).OnCompleted(*this, [this] {
        Object().SetActive(false);
    });
}

float BasketButton::GetTargetPosX() const
{
    // The middle of the screen, and the way out of it.
    constexpr float PosX = -0.8f;
    constexpr float Distance = 1.2f;
    const float x = Object().Position().x;
    // A stand at -1.1 goes left to -2.3, one at -0.5 goes right to 0.7; -0.8 itself counts as
    // right.
    return x < PosX ? x - Distance : x + Distance;
}

} // namespace Tarmora::DutyFree
