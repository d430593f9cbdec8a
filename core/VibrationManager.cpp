/*
 * Sends a pulse on only if vibration is enabled and its kind is new to this frame.
 */
#include "core/VibrationManager.h"

#include "base/VibrationFeedback/Vibrator.h"
#include "engine/platform/Clock.h"

#include <utility>

namespace Tarmora
{

void VibrationManager::Vibrate(Ambrell::HapticType hapticType, bool defaultToRegularVibrate)
{
    if (!IsEnabled())
        return;
    const std::int64_t frame = Engine::Clock::Frame();
    const auto [last, isFirst] = _lastFrames.try_emplace(hapticType, frame);
    // With 7 stored, a second call in frame 7 is dropped, while one in frame 8 passes and stores
    // 8.
    if (isFirst || std::exchange(last->second, frame) != frame)
        Ambrell::Vibrator::Haptic(hapticType, defaultToRegularVibrate);
}

} // namespace Tarmora
