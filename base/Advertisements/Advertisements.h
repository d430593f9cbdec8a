/*
 * Gives the game one awaitable Show for each kind of advertisement. Each class keeps its own list
 * of providers, which has to be filled before Show can end in anything but MissingProvider.
 * Advertisements holds the shared object of each class, so callers and those who add providers
 * meet there.
 */
#pragma once

#include "base/Advertisements/AdProviders.h"
#include "base/Advertisements/Providers.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Task.h"

#include <cstdint>
#include <optional>
#include <string>

namespace Ambrell::Services
{

class Banner
{
public:
    // The numbers are particular to each kind: 2 is Shown here, Complete for an interstitial and
    // Failed for a rewarded video.
    enum class State : std::int32_t
    {
        Unknown = 0,
        NotAvailable = 1,
        Shown = 2,
        MissingProvider = 3
    };

    // The namespace is needed because the member has the same name as the template.
    Services::Providers<IBannerProvider> Providers;

    Engine::Task<State> Show() const;
    void Hide() const;
};

// A video between two levels.
class Interstitial
{
public:
    enum class State : std::int32_t
    {
        Unknown = 0,
        NotAvailable = 1,
        Complete = 2,
        MissingProvider = 3
    };

    Services::Providers<IInterstitialProvider> Providers;

    Engine::Task<State> Show(const std::string& placement) const;
};

// A video that the player watches for something: only Complete earns it.
class RewardedVideo
{
public:
    enum class State : std::int32_t
    {
        Unknown = 0,
        NotAvailable = 1,
        // The provider began and reported a failure, whereas with NotAvailable its Show was never
        // called.
        Failed = 2,
        Skipped = 3,
        Complete = 4,
        MissingProvider = 5
    };

    Services::Providers<IRewardedVideoProvider> Providers;

    Engine::Task<State> Show(const std::optional<std::string>& placement) const;
};

// All that the game knows of advertising:
//
//     if (co_await Advertisements::RewardedVideo.Show("Upgrade") == RewardedVideo::State::Complete)
class Advertisements
{
public:
    static inline auto& Banner = Engine::Static<Services::Banner>();
    static inline auto& Interstitial = Engine::Static<Services::Interstitial>();
    static inline auto& RewardedVideo = Engine::Static<Services::RewardedVideo>();
};

} // namespace Ambrell::Services
