/*
 * Passes showing and hiding on to Quorvik only when the state really changes.
 */
#include "core/publisher/QuorvikBanner.h"

#include "core/publisher/Quorvik.h"

#include <utility>

namespace Ambrell
{

bool QuorvikBanner::IsAvailable() { return !Quorvik::IsPremiumUser(); }

void QuorvikBanner::Show(std::function<void()> shown)
{
    // The exchange sets the flag and gives the old one, so a repeated Show makes no second
    // picture.
    if (!std::exchange(_isDisplayed, true))
        Quorvik::ShowBanner();
    if (shown)
        shown();
}

void QuorvikBanner::Hide()
{
    if (std::exchange(_isDisplayed, false))
        Quorvik::HideBanner();
}

} // namespace Ambrell
