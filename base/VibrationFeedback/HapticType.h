#pragma once

#include <cstdint>

namespace Ambrell
{

// What the player's hand is told.
enum class HapticType : std::int32_t
{
    Selection = 0,
    Success = 1,
    Warning = 2,
    Failure = 3,
    LightImpact = 4,
    MediumImpact = 5,
    HeavyImpact = 6
};

} // namespace Ambrell
