/*
 * Sinks and raises the button's cap, and answers a click with the base button's action and a puff.
 * Presses, releases and clicks all ask Listens first. The cap's two places are both reckoned from
 * _startPosition, taken at creation, so quick taps can't make it wander.
 */
#include "minigames/HumanXRay/Button.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::HumanXRay
{

using namespace Engine;

void Button::Describe(Fields<Button>& fields)
{
    fields
        .Add<&Button::_clickableItem, &Button::_clickableItemMeshRenderer, &Button::_clickOffset, &Button::_clickFx>();
}

void Button::SetColor(const Color& color)
{
    _clickableItemMeshRenderer->SetColor(Property::Color, color);
    // The puff is optional, so it is checked here and before it is played.
    if (_clickFx)
        _clickFx->StartColors = {color};
}

bool Button::Listens() const { return Enable && !BaseGameMode::Pause; }

void Button::OnDown(const Ambrell::UI::InputPoint&)
{
    if (Listens())
        MoveCap(_startPosition + _clickOffset, Ease::InQuad);
}

void Button::OnUp(const Ambrell::UI::InputPoint&)
{
    if (Listens())
        MoveCap(_startPosition, Ease::OutQuad);
}

void Button::OnClick()
{
    if (!Listens())
        return;
    // The base class's handling is skipped too when the button doesn't listen.
    BaseButton::OnClick();
    if (_clickFx)
        _clickFx->Play();
}

void Button::MoveCap(const Vector3& position, Ease ease)
{
    // Killing brings the last move to its end, so even the shortest tap is seen.
    _tween.Kill();
    _tween = MoveLocal(_clickableItem, position, 0.1f).Ease(ease).OnEnded(*this, [this, position] {
        _clickableItem->SetLocalPosition(position);
    });
}

} // namespace Tarmora::HumanXRay
