/*
 * Passes questions and show requests on to Quorvik, with the default placement where IsAvailable
 * or Show has no other.
 */
#include "core/publisher/QuorvikInterstitial.h"

#include "core/publisher/Quorvik.h"
#include "engine/platform/Log.h"

bool QuorvikInterstitial::IsAvailable()
{
    return IsAvailablePlacement(AvailablePlacement.empty() ? _defaultPlacement : AvailablePlacement);
}

bool QuorvikInterstitial::IsAvailablePlacement(const std::string& placement)
{
    return Quorvik::IsInterstitialAvailable(placement);
}

void QuorvikInterstitial::Show(std::function<void()> completed, const std::string& placement)
{
    // An empty function would throw when called, so it is replaced before anything can call it.
    if (!completed)
        completed = [] {};
    const std::string& used = placement.empty() ? _defaultPlacement : placement;
    Engine::Log::Warning("[Analytics] Show Interstitial : " + used);
    if (!Quorvik::ShowInterstitial(used, completed))
        completed();
}
