#include "core/kit/HapticLimit.h"

#include "core/VibrationManager.h"
#include "engine/platform/Clock.h"

namespace Tarmora
{

void HapticLimit::Vibrate(Ambrell::HapticType type)
{
    // Six summed sixtieths may be a hair short of a tenth.
    constexpr double Epsilon = 1e-4;
    const double now = Engine::Clock::RealTime();
    if (now - _lastVibrationTime < _interval - Epsilon)
        return;
    _lastVibrationTime = now;
    VibrationManager::Vibrate(type);
}

} // namespace Tarmora
