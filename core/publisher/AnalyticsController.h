#pragma once

#include "core/publisher/Quorvik.h"

#include <string_view>

namespace Tarmora
{

// Tells the publisher what happens in the game, always in the same words.
class AnalyticsController
{
public:
    static void TrackSoftIncome(int amount, int total, std::string_view place)
    {
        Quorvik::TrackSoftIncome(amount, total, place);
    }
    static void TrackSoftOutcome(int amount, int total, std::string_view place)
    {
        Quorvik::TrackSoftOutcome(amount, total, place);
    }
};

} // namespace Tarmora
