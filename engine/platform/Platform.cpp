/*
 * Switches the platform modules together between the real system and the reproducible state of a
 * driven run, and moves the clock, the application and the input on at each frame.
 */
#include "engine/platform/Platform.h"

#include "engine/platform/Application.h"
#include "engine/platform/Calendar.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Files.h"
#include "engine/platform/Input.h"
#include "engine/platform/Locale.h"
#include "engine/platform/Log.h"
#include "engine/platform/Phone.h"
#include "engine/platform/Random.h"
#include "engine/platform/Reports.h"
#include "engine/platform/Screen.h"
#include "engine/platform/Vibrator.h"
#include "engine/platform/Web.h"

namespace Engine::Platform
{

void Connect()
{
    Clock::UseSystemTime();
    Calendar::UseSystemTime();
    // Needs the calendar on system time already: from its fixed date every run would get the same
    // seed.
    Random::Seed(static_cast<std::uint64_t>(Calendar::Utc().time_since_epoch().count()));
    Locale::Set(Locale::FromEnvironment());
    Files::UsePlayersFolder();
    Web::UseNetwork();
    Phone::UseDesktop();
    Reports::Keep(false);
    Log::Keep(false);
}

void Reset()
{
    Application::Reset();
    Clock::Reset();
    Calendar::Reset();
    Random::Seed(0);
    Locale::Set({});
    Screen::Reset();
    Input::Reset();
    Files::Reset();
    Web::Reset();
    Phone::Reset();
    Vibrator::Reset();
    Reports::Keep(true);
    // Comes last, so that lines logged by the steps above are dropped from the journal too.
    Log::Keep(true);
}

void StartFrame()
{
    Clock::StartFrame();
    Application::StartFrame();
    Input::StartFrame();
}

} // namespace Engine::Platform
