#pragma once

#include "base/Advertisements/AdProviders.h"

#include <cstdint>
#include <map>
#include <string>
#include <string_view>

namespace Ambrell::Services
{

enum class AdOutcome : std::uint8_t
{
    Complete,
    Skipped,
    Failed,
    Unavailable
};

// Shows nothing and ends as it was told to, placement by placement, after so many frames. Each advertisement is
// reported. For runs without an advertising service.
class ScriptedAds final : public IBannerProvider, public IInterstitialProvider, public IRewardedVideoProvider
{
public:
    struct Script
    {
        AdOutcome Outcome = AdOutcome::Complete;
        int Frames = 1; // sixtieths of a second, also where frames are slower; 0: inside the call
    };

    // For the placements whose names begin so, unless a longer beginning has a script, too. "" is also the banner's.
    void Set(std::string placement, Script script) { _scripts[std::move(placement)] = script; }
    Script ScriptOf(std::string_view placement) const;

    bool IsAvailable() override { return IsAvailablePlacement(""); }
    bool IsAvailablePlacement(const std::string& placement) override;

    void Show(std::function<void()> shown) override;
    void Hide() override;
    void Show(std::function<void()> completed, const std::string& placement) override;
    void Show(std::function<void()> completed, std::function<void()> skipped, std::function<void()> failed,
              const std::string& placement) override;

private:
    std::map<std::string, Script, std::less<>> _scripts;
};

} // namespace Ambrell::Services
