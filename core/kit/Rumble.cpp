/*
 * Gathers frame time and gives a light pulse once it exceeds 0.1 s. The pulse's own frame adds no
 * time to the next wait.
 */
#include "core/kit/Rumble.h"

#include "core/VibrationManager.h"
#include "engine/platform/Clock.h"

namespace Tarmora
{

void Rumble::Run()
{
    constexpr float TimeVibration = 0.1f;
    if (_vibrationInterval > TimeVibration) {
        _vibrationInterval = 0;
        VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    } else {
        _vibrationInterval += static_cast<float>(Engine::Clock::FrameTime());
    }
}

} // namespace Tarmora
