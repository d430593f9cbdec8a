#pragma once

#include "core/publisher/QuorvikGameConfig.h"

#include <optional>
#include <string_view>

// The publisher's services. This machine has none: settings come from a file, and calls are written down.
class Quorvik
{
public:
    static bool IsRemoteConfigInitialized() { return true; }
    // From RemoteConfig.json in the data folder. Nothing if none came.
    static std::optional<QuorvikGameConfig> GameSettings();

    static void TrackSoftIncome(int amount, int total, std::string_view place);
    static void TrackSoftOutcome(int amount, int total, std::string_view place);
};
