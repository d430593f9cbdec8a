/*
 * Raises a button's own click events, then the shared one.
 */
#include "ui/widgets/BaseButton.h"

namespace Ambrell::UI
{

void BaseButton::OnClick()
{
    ClickOnce();
    Click();
    StaticClick(*this);
}

} // namespace Ambrell::UI
