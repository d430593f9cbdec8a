/*
 * Moves a button in from the side and out again, and lets it be touched only once it has arrived.
 * Init must come first, as it records the scale and place to return to. ShowButton slides it in,
 * fades in its text and then makes it usable; HideButton goes the other way. Both run in
 * _sequence, and each kills what was left there.
 */
#include "core/kit/DoneButton.h"

#include "core/VibrationManager.h"
#include "core/kit/TextExtensions.h"
#include "core/kit/TweenHelpers.h"
#include "engine/objects/Values.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

using Ambrell::UI::InputPoint;
using Engine::Ease;

void DoneButton::Init()
{
    _startScale = Scale();
    _startPosition = LocalPosition();
    Ambrell::UI::TextExtensions::SetAlpha(*_buttonText, 0);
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
    _sequence.Kill();
    // It can be touched after 0.35 + 0.25 = 0.6 seconds, though IsShown is true from the start.
    _sequence = Engine::Sequence()
                    .Append(MoveLocalX(Object(), 0, MoveDuration).Ease(Ease::InQuad))
                    .Append(TweenHelpers::TweenFade(*_buttonText, 1, FadeDuration).Ease(Ease::OutQuad))
                    .OnCompleted(*this, [this] { SetUsable(true); });
}

Engine::Tween DoneButton::HideButton()
{
    _isShown = false;
    // Comes before the tween, so that it can't be touched while it leaves.
    SetUsable(false);
    _sequence.Kill();
    return _sequence = Engine::Sequence()
                           .Append(TweenHelpers::TweenFade(*_buttonText, 0, FadeDuration).Ease(Ease::OutQuad))
                           .Append(MoveLocalX(Object(), _startPosition.x, MoveDuration).Ease(Ease::InQuad));
}

void DoneButton::OnDown(const InputPoint&)
{
    // Counted from the start scale, so presses don't add up: 1 becomes 0.9.
    if (!Locked)
        SetScale(_startScale + InteractionScale);
}

// Doesn't ask for Locked, so a button locked under the finger still gets its size back.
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
    fields.Add<&DoneButton::_buttonText, &DoneButton::_shinePanel, &DoneButton::InteractionScale>();
}

} // namespace Tarmora::FoodDiscovery
