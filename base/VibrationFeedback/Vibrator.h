#pragma once

#include "base/VibrationFeedback/IVibrationProvider.h"

#include <memory>

namespace Ambrell
{

// Lets the phone vibrate. Each request is reported with its kind.
class Vibrator
{
public:
    // Finds out what the phone can do.
    static void Init();

    static IVibrationProvider& VibrationProvider();

    static void Vibrate();
    static void Haptic(HapticType hapticType, bool unsupportedDevices = false);

private:
    static inline std::unique_ptr<IVibrationProvider> _provider;
};

} // namespace Ambrell
