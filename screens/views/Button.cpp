/*
 * Turns presses into a change of scale, place and sprite, and adds a vibration to the click.
 * Missing references are filled in at creation, and the resting scale and place are recorded at
 * the start.
 */
#include "screens/views/Button.h"

#include "base/Text/Text.h"
#include "core/VibrationManager.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"

namespace Ambrell::UI
{

void Button::Describe(Engine::Fields<Button>& fields)
{
    fields
        .Add<&Button::InteractionScale, &Button::InteractionMove, &Button::_backgroundBaseSprite,
             &Button::_backgroundPressedSprite>()
        .AddOptional<&Button::Container, &Button::_background, &Button::_icon, &Button::_label>();
}

void Button::OnCreated()
{
    // A button without children moves as a whole.
    if (!Container)
        Container = Object().ChildCount() > 0 ? Object().Child(0) : Object();
    if (!_background)
        _background = Object().Find<Engine::SpriteRenderer>();
    if (!_label)
        _label = Object().Find<Text>();
    if (!_backgroundBaseSprite && _background)
        _backgroundBaseSprite = _background->Sprite();
}

void Button::OnStarted()
{
    // Both states are computed from these, so presses don't add up: a scale of 1 goes to 0.9, and
    // back to exactly 1.
    _startScale = Container->LocalScale();
    _startPosition = Container->LocalPosition();
}

void Button::OnClick()
{
    BaseButton::OnClick();
    Tarmora::VibrationManager::Vibrate(HapticType::Success);
}

void Button::SetPressed(bool isPressed)
{
    // Lets OnUp and OnDisabled both release the button; the second changes nothing.
    if (std::exchange(_isPressed, isPressed) == isPressed)
        return;
    if (Container) {
        Container->SetLocalScale(isPressed ? _startScale + InteractionScale : _startScale);
        Container->SetLocalPosition(isPressed ? _startPosition + InteractionMove : _startPosition);
    }
    // Without a pressed sprite the background keeps the one it has.
    if (_background && _backgroundBaseSprite && _backgroundPressedSprite)
        _background->SetSprite(isPressed ? _backgroundPressedSprite : _backgroundBaseSprite);
}

} // namespace Ambrell::UI
