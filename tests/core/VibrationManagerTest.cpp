/*
 * Checks when a request to vibrate becomes a haptic pulse: once for a kind in a frame, at a
 * limited rate for a stream of requests, and not while the player's setting is off. Pulses takes
 * the platform's reports away as it counts them, so a call whose result is ignored clears what
 * came before.
 */
#include "core/VibrationManager.h"

#include "core/kit/HapticLimit.h"
#include "core/saves/Settings.h"
#include "engine/Frame.h"
#include "engine/platform/Reports.h"
#include "tests/core/CoreWorld.h"

#include <algorithm>

namespace Tarmora
{

namespace
{

using Ambrell::HapticType;

struct VibrationManagerTest : CoreWorld
{
    // How many pulses there were since the last call.
    static int Pulses()
    {
        return static_cast<int>(std::ranges::count(Engine::Reports::Take(), "haptic", &Engine::Report::Event));
    }
};

TEST_F(VibrationManagerTest, OnePulseOfAKindComesInAFrame)
{
    Pulses();
    for (int frame = 0; frame < 2; ++frame) {
        for (int i = 0; i < 3; ++i)
            VibrationManager::Vibrate(HapticType::LightImpact);
        VibrationManager::Vibrate(HapticType::Success);
        // Four requests of two kinds give two pulses, and the next frame lets both kinds through
        // again.
        EXPECT_EQ(Pulses(), 2);
        Engine::Frame::Run();
    }
}

TEST_F(VibrationManagerTest, ALimitLetsTenThroughInASecond)
{
    Pulses();
    HapticLimit limit;
    for (int frame = 0; frame < 180; ++frame) {
        limit.Vibrate();
        Engine::Frame::Run();
    }
    // 180 frames are three seconds, with ten pulses in each.
    EXPECT_EQ(Pulses(), 30);
}

TEST_F(VibrationManagerTest, ThePlayerCanSwitchThemOff)
{
    Settings::Init();
    Settings::SetIsVibrationOn(false);
    Pulses();
    VibrationManager::Vibrate(HapticType::Success);
    EXPECT_EQ(Pulses(), 0);
    Settings::SetIsVibrationOn(true);
    VibrationManager::Vibrate(HapticType::Success);
    EXPECT_EQ(Pulses(), 1);
}

} // namespace

} // namespace Tarmora
