#pragma once

#include "base/VibrationFeedback/IVibrationProvider.h"

#include <cstdint>
#include <span>

namespace Ambrell
{

// Plays each kind of feedback as a pattern on the phone's motor: with strengths where the system has them, which is
// from API level 26 on.
class AndroidVibrationProvider final : public IVibrationProvider
{
public:
    AndroidVibrationProvider();

    void Vibrate() override;
    void Vibrate(std::int64_t milliseconds, int amplitude) const;
    // The times are alternately off and on, beginning with off.
    void Vibrate(std::span<const std::int64_t> pattern, std::span<const int> amplitudes) const;

    void Haptic(HapticType hapticType, bool unsupportedDevices) override;

private:
    bool _hasAmplitudes;
};

} // namespace Ambrell
