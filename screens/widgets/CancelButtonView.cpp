/*
 * Fades a late label in and lets the button work only once that fade has ended and no lock is set.
 * Showing, locking and hiding all meet in two flags, from which the enabled state is worked out. A
 * press shifts the object away from the scale and place noted at creation, and letting go or being
 * disabled brings it back to them.
 */
#include "screens/widgets/CancelButtonView.h"

#include "core/VibrationManager.h"
#include "core/config/RemoteController.h"
#include "core/kit/TextExtensions.h"
#include "core/kit/TweenHelpers.h"
#include "engine/objects/Values.h"

#include <utility>

namespace Tarmora
{

void CancelButtonView::OnCreated()
{
    _startScale = Object().LocalScale();
    _startPosition = Object().LocalPosition();
}

Engine::Tween CancelButtonView::Show()
{
    _appearing.Kill();
    return _appearing = TweenHelpers::TweenFade(*_text, RemoteController::NoThanksTextFade(), 0.35f)
                            .Delay(RemoteController::NoThanksTextDelay());
}

void CancelButtonView::ShowAndEnable()
{
    _hasAppeared = false;
    SetEnabled(false);
    // The lock is read when the fade ends, so one set meanwhile still holds.
    Show().OnCompleted(*this, [this] {
        _hasAppeared = true;
        SetEnabled(!_isLocked);
    });
}

void CancelButtonView::SetLocked(bool isLocked)
{
    _isLocked = isLocked;
    SetEnabled(_hasAppeared && !isLocked);
}

void CancelButtonView::Hide()
{
    // A fade still running would go on raising the alpha that is zeroed below.
    _appearing.Kill();
    _hasAppeared = _isLocked = false;
    Ambrell::UI::TextExtensions::SetAlpha(*_text, 0);
    SetEnabled(false);
}

void CancelButtonView::OnDown(const Ambrell::UI::InputPoint&)
{
    if (!IsEnabled())
        return;
    _isDown = true;
    // Reckoned from the noted values, so presses never add up: a scale of 1 becomes 0.9 in x and y
    // by default.
    Object().SetLocalScale(_startScale + InteractionScale).SetLocalPosition(_startPosition + InteractionMove);
}

void CancelButtonView::OnUp(const Ambrell::UI::InputPoint&) { SpringBack(); }

void CancelButtonView::SpringBack()
{
    // Clearing the flag makes a second call, such as disabling after release, leave the object
    // alone.
    if (std::exchange(_isDown, false))
        Object().SetLocalScale(_startScale).SetLocalPosition(_startPosition);
}

void CancelButtonView::OnClick()
{
    if (!IsEnabled())
        return;
    Click();
    VibrationManager::Vibrate(Ambrell::HapticType::Success);
}

void CancelButtonView::Describe(Engine::Fields<CancelButtonView>& fields)
{
    fields.Add<&CancelButtonView::_text, &CancelButtonView::InteractionScale, &CancelButtonView::InteractionMove>();
}

} // namespace Tarmora
