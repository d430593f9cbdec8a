#include "minigames/DutyFree/BasketButton.h"

#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void BasketButton::Describe(Fields<BasketButton>& fields) { fields.Add<&BasketButton::_basket>(); }

void BasketButton::Init()
{
    _startScale = Object().LocalScale();
    _basket->WheelRotationAnimation();
    _basket->StopPlayFx();
    _basket->ShowPremium();
    SetStateCollider(false);
}

void BasketButton::OnLoaded()
{
    SetStateCollider(true);
    _bounceSequence = Sequence()
                          .Append(ScaleTo(Object(), _startScale * 1.05f, 0.25f).Ease(Ease::InOutQuad))
                          .Append(ScaleTo(Object(), _startScale, 0.25f).Ease(Ease::InOutQuad))
                          .Loops(Endless)
                          .OnEnded(*this, [this] { Object().SetLocalScale(_startScale); });
}

void BasketButton::SetStateCollider(bool isEnable) { Object().Get<Collider>()->SetEnabled(isEnable); }

void BasketButton::OnPointerPressed()
{
    if (!_isSelect)
        SelectedBasket(*this);
}

void BasketButton::SelectComplete()
{
    _isSelect = true;
    _bounceSequence.Kill();
    SetStateCollider(false);
    _basket->StartUse();
}

Tween BasketButton::HideAnimation(float duration, Ease ease)
{
    _bounceSequence.Kill();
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
    return x < PosX ? x - Distance : x + Distance;
}

} // namespace Tarmora::DutyFree
