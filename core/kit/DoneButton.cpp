#include "core/kit/DoneButton.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::FoodDiscovery
{

using Ambrell::UI::InputPoint;
using Engine::Ease;

void DoneButton::Init()
{
    _startScale = Scale();
    _startPosition = LocalPosition();
    SetUsable(false);
}

void DoneButton::SetUsable(bool isUsable)
{
    Collider()->SetEnabled(isUsable);
    _shinePanel->SetActive(isUsable);
}

void DoneButton::ShowButton()
{
    _isShown = true;
    SlideTo(0, Ease::OutQuad).OnCompleted(*this, [this] { SetUsable(true); });
}

Engine::Tween DoneButton::HideButton()
{
    _isShown = false;
    SetUsable(false);
    return SlideTo(_startPosition.x, Ease::InQuad);
}

Engine::Tween DoneButton::SlideTo(float x, Ease ease)
{
    _slide.Kill();
    return _slide = MoveLocalX(Object(), x, MoveDuration).Ease(ease);
}

void DoneButton::OnDown(const InputPoint&)
{
    if (!Locked)
        SetScale(_startScale + InteractionScale);
}

void DoneButton::OnUp(const InputPoint&) { SetScale(_startScale); }

void DoneButton::OnClick()
{
    if (Locked)
        return;
    BaseButton::OnClick();
    VibrationManager::Vibrate(Ambrell::HapticType::Success);
}

void DoneButton::Describe(Engine::Fields<DoneButton>& fields)
{
    fields.Add<&DoneButton::_shinePanel, &DoneButton::InteractionScale>();
}

} // namespace Tarmora::FoodDiscovery
