#pragma once

#include "base/Advertisements/ScriptedAds.h"
#include "core/publisher/QuorvikGameConfig.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Static.h"

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace Engine
{

class SceneObject;

} // namespace Engine

// The publisher's services. This machine has none: settings come from a file, advertisements are empty pictures that
// end as their script says, and every call is reported.
class Quorvik
{
public:
    struct Configuration
    {
        std::string ApplicationKey;
    };
    static void Start(const Configuration& configuration);
    static bool IsInitialized() { return _isInitialized; }

    static bool IsRemoteConfigInitialized() { return true; }
    // From RemoteConfig.json in the data folder. Nothing if none came.
    static std::optional<QuorvikGameConfig> GameSettings();

    // --- Advertisements, by placement ---

    static bool IsInterstitialAvailable(const std::string& placement) { return Ads.IsAvailablePlacement(placement); }
    // False if there was nothing to show: then `closed` is never called.
    static bool ShowInterstitial(const std::string& placement, std::function<void()> closed);

    static bool IsRewardedVideoAvailable(const std::string& placement) { return Ads.IsAvailablePlacement(placement); }
    // Tells in the end whether the player has watched all of it.
    static void ShowRewardedVideo(const std::string& placement, std::function<void(bool)> closed);

    // Who has paid sees no banner.
    static bool IsPremiumUser() { return _isPremiumUser; }
    static void SetPremiumUser(bool isPremium) { _isPremiumUser = isPremium; }
    static void ShowBanner();
    static void HideBanner();

    // What becomes of them.
    static inline auto& Ads = Engine::Static<Ambrell::Services::ScriptedAds>();

    // --- Analytics ---

    static void LevelStarted(std::string_view tag, int level);
    static void LevelCompleted(std::string_view tag, int level, int score);
    static void LevelFailed(std::string_view tag, int level, int score);

    static void TrackEvent(std::string_view name, int number);
    static void TrackEvent(std::string_view name, int number, std::string_view first, std::string_view second);

    static void TrackSoftIncome(int amount, int total, std::string_view place);
    static void TrackSoftOutcome(int amount, int total, std::string_view place);
    static void TrackRewardedOffer(std::string_view place);

    // How an item was obtained.
    enum class SourceKind : std::int32_t
    {
        Free = 1,
        Ads = 2,
        SoftCurrency = 3,
        HardCurrency = 4,
        IAP = 5
    };
    struct ItemData
    {
        std::string_view Type;
        std::string_view Source;
    };
    // Owned: how many the player had.
    static void TrackItem(std::string_view name, int owned, SourceKind sourceId, const ItemData& data);
    static void TrackItemLoss(std::string_view name, int owned, SourceKind sourceId, const ItemData& data);

private:
    static inline bool& _isInitialized = Engine::Static(false);
    static inline bool& _isPremiumUser = Engine::Static(false);
    static inline Engine::Ref<Engine::SceneObject> _banner;
};
