#pragma once

#include "base/Advertisements/AdProviders.h"
#include "engine/objects/Static.h"

#include <string>

// Videos between two levels.
class QuorvikInterstitial final : public Ambrell::Services::IInterstitialProvider
{
public:
    // Which one IsAvailable is about: set it before you ask. Empty: the usual one.
    static inline auto& AvailablePlacement = Engine::Static<std::string>();

    explicit QuorvikInterstitial(std::string defaultPlacement) : _defaultPlacement(std::move(defaultPlacement)) {}

    bool IsAvailable() override;
    bool IsAvailablePlacement(const std::string& placement);
    // One that can't be shown is completed at once.
    void Show(std::function<void()> completed, const std::string& placement) override;

private:
    std::string _defaultPlacement;
};
