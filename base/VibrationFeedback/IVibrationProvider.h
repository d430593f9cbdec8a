#pragma once

#include "base/VibrationFeedback/HapticType.h"

namespace Ambrell
{

// What makes one kind of phone vibrate.
class IVibrationProvider
{
public:
    virtual ~IVibrationProvider() = default;

    virtual void Vibrate() = 0;
    // The flag asks for a substitute on phones that know no such feedback.
    virtual void Haptic(HapticType hapticType, bool unsupportedDevices) = 0;
};

} // namespace Ambrell
