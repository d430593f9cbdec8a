/*
 * Adds the publisher's interstitial, rewarded video and banner to the providers that the game's
 * advertisements are taken from.
 */
#include "core/publisher/QuorvikAdsService.h"

#include "base/Advertisements/Advertisements.h"
#include "core/publisher/QuorvikBanner.h"
#include "core/publisher/QuorvikInterstitial.h"
#include "core/publisher/QuorvikRewardedVideo.h"

#include <memory>

void QuorvikAdsService::Init()
{
    using Ambrell::Services::Advertisements;
    // Each call of Init makes and adds new providers, so it is meant to run once.
    Advertisements::Interstitial.Providers.Add(std::make_shared<QuorvikInterstitial>("ad_interstitial"));
    Advertisements::RewardedVideo.Providers.Add(std::make_shared<QuorvikRewardedVideo>("ad_rewarded"));
    Advertisements::Banner.Providers.Add(std::make_shared<Ambrell::QuorvikBanner>());
}
