#pragma once

#include <functional>
#include <string>

// What an advertising service has to do to be used by the game. After a Show it calls exactly one of the functions that
// it was given: at once or later, from any thread. Until then whoever asked for the advertisement waits.
namespace Ambrell::Services
{

class IBannerProvider
{
public:
    virtual ~IBannerProvider() = default;
    virtual bool IsAvailable() = 0;
    virtual void Show(std::function<void()> shown) = 0;
    virtual void Hide() = 0;
};

class IInterstitialProvider
{
public:
    virtual ~IInterstitialProvider() = default;
    virtual bool IsAvailable() = 0;
    virtual void Show(std::function<void()> completed, const std::string& placement) = 0;
};

class IRewardedVideoProvider
{
public:
    virtual ~IRewardedVideoProvider() = default;
    virtual bool IsAvailable() = 0;
    virtual bool IsAvailablePlacement(const std::string& placement) = 0;
    virtual void Show(std::function<void()> completed, std::function<void()> skipped, std::function<void()> failed,
                      const std::string& placement) = 0;
};

} // namespace Ambrell::Services
