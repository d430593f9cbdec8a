/*
 * Swaps the button's sprite with the finger and runs an endless bounce, which a click ends before
 * the phone vibrates.
 */
#include "screens/widgets/PressButton.h"

#include "core/VibrationManager.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

void PressButton::PlayBounceAnimation()
{
    StopBounceAnimation();
    // The present scale is the upper end: from 1 it goes to 0.85 and back, 1 each way. So the
    // button should have its full size at the call.
    _bounceSequence = ScaleTo(Object(), Scale() * ScaleCoefficient, LowerDuration)
                          .Ease(Engine::Ease::InOutSine)
                          .Loops(Engine::Endless, Engine::Loop::BackAndForth);
}

void PressButton::OnDown(const Ambrell::UI::InputPoint&) { _spriteRenderer->SetSprite(_pressedSprite); }
void PressButton::OnRelease(const Ambrell::UI::InputPoint&) { _spriteRenderer->SetSprite(_unPressedSprite); }
// Disabled in the middle of a press, the button still gets its unpressed face back.
void PressButton::OnDisabled() { _spriteRenderer->SetSprite(_unPressedSprite); }

void PressButton::OnClick()
{
    BaseButton::OnClick();
    StopBounceAnimation();
    VibrationManager::Vibrate(Ambrell::HapticType::Success);
}

void PressButton::Describe(Engine::Fields<PressButton>& fields)
{
    fields.Add<&PressButton::_spriteRenderer, &PressButton::_pressedSprite, &PressButton::_unPressedSprite>();
}

} // namespace Tarmora
