#pragma once

#include "base/Advertisements/AdProviders.h"

#include <string>

// Videos that the player watches for something. The publisher tells only whether one was watched to its end: one that
// was skipped has failed.
class QuorvikRewardedVideo final : public Ambrell::Services::IRewardedVideoProvider
{
public:
    explicit QuorvikRewardedVideo(std::string placement) : _placement(std::move(placement)) {}

    bool IsAvailable() override { return IsAvailablePlacement(_placement); }
    bool IsAvailablePlacement(const std::string& placement) override;
    void Show(std::function<void()> completed, std::function<void()> skipped, std::function<void()> failed,
              const std::string& placement) override;

private:
    std::string _placement;
};
