#pragma once

#include "base/VibrationFeedback/HapticType.h"
#include "engine/objects/Static.h"

#include <cstdint>
#include <map>

namespace Tarmora
{

// Every pulse that the player's hand feels comes through here. None does while vibration is off, and a second one of
// the same kind within a frame is left out.
class VibrationManager
{
public:
    static void Vibrate(Ambrell::HapticType hapticType, bool defaultToRegularVibrate = false);

    static bool IsEnabled() { return _isEnabled(); }
    // Who is asked from now on.
    static void Init(bool (*enabledDelegate)()) { _isEnabled = enabledDelegate; }

private:
    static bool Always() { return true; }

    static inline auto& _isEnabled = Engine::Static<bool (*)()>(&Always);
    static inline auto& _lastFrames = Engine::Static<std::map<Ambrell::HapticType, std::int64_t>>();
};

} // namespace Tarmora
