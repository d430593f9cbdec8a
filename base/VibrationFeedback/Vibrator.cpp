/*
 * Passes static calls on to one shared provider, which is made on first use if Init hasn't run by
 * then.
 */
#include "base/VibrationFeedback/Vibrator.h"

#include "base/VibrationFeedback/AndroidVibrationProvider.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Reports.h"

namespace Ambrell
{

void Vibrator::Init() { _provider = std::make_unique<AndroidVibrationProvider>(); }

IVibrationProvider& Vibrator::VibrationProvider()
{
    // Init replaces the provider when it is called again, so a reference returned earlier must not
    // be kept across it.
    if (!_provider)
        Init();
    return *_provider;
}

void Vibrator::Vibrate() { VibrationProvider().Vibrate(); }

void Vibrator::Haptic(HapticType hapticType, bool unsupportedDevices)
{
    Engine::Reports::Add("haptic", {{"kind", Engine::NameOf(hapticType)}});
    VibrationProvider().Haptic(hapticType, unsupportedDevices);
}

} // namespace Ambrell
