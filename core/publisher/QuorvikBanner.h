#pragma once

#include "base/Advertisements/AdProviders.h"

namespace Ambrell
{

// The strip at the edge of the screen, for players who haven't paid.
class QuorvikBanner final : public Services::IBannerProvider
{
public:
    bool Displayed() const { return _isDisplayed; }

    bool IsAvailable() override;
    // Also tells so when it already was.
    void Show(std::function<void()> shown) override;
    void Hide() override;

private:
    bool _isDisplayed = false;
};

} // namespace Ambrell
