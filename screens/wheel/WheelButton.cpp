/*
 * Moves a button in on press and out on release, and passes a click on to BaseButton. The handlers
 * share one tween, so each ends the running motion first. Targets are reckoned from the rest place
 * read in OnCreated, so a move cut short doesn't make the button creep.
 */
#include "screens/wheel/WheelButton.h"

#include "core/modes/BaseGameMode.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

using namespace Engine;

void WheelButton::Describe(Fields<WheelButton>& fields)
{
    fields.Add<&WheelButton::_clickableItem, &WheelButton::_buttonShine, &WheelButton::_clickOffset>();
}

void WheelButton::OnCreated() { _startPosition = _clickableItem->LocalPosition(); }

void WheelButton::OnEnabled()
{
    _tween.Kill();
    _clickableItem->SetLocalPosition(_startPosition);
    _buttonShine->SetEnabled(true);
}

void WheelButton::OnDisabled() { _buttonShine->SetEnabled(false); }

bool WheelButton::TakesTouches() const { return IsEnabled() && !BaseGameMode::Pause; }

void WheelButton::OnDown(const Ambrell::UI::InputPoint&)
{
    if (!TakesTouches())
        return;
    _tween.Kill();
    _tween = MoveLocal(_clickableItem, _startPosition + _clickOffset, MoveDuration).Ease(Ease::InQuad);
}

void WheelButton::OnUp(const Ambrell::UI::InputPoint&)
{
    if (!TakesTouches())
        return;
    // The shortest tap presses it all the way in.
    _tween.Complete();
    _tween = MoveLocal(_clickableItem, _startPosition, MoveDuration).Ease(Ease::OutQuad);
}

void WheelButton::OnClick()
{
    if (!TakesTouches())
        return;
    // Stops the return that OnUp began, so the button stays in; this counts on OnUp coming before
    // the click.
    _tween.Kill();
    BaseButton::OnClick();
}

} // namespace Tarmora
