#pragma once

#include "base/VibrationFeedback/HapticType.h"

#include <limits>

namespace Tarmora
{

// For something that asks for a pulse in every frame, such as a glass that fills: lets one through now and then.
class HapticLimit
{
public:
    HapticLimit() = default;
    // Seconds of real time from one pulse to the next.
    explicit HapticLimit(double interval) : _interval(interval) {}

    void Vibrate(Ambrell::HapticType type = Ambrell::HapticType::LightImpact);

private:
    double _interval = 0.1;
    double _lastVibrationTime = -std::numeric_limits<double>::infinity();
};

} // namespace Tarmora
