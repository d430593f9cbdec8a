/*
 * Plays the part of an advertising service by following scripts. A Show finds the script for its
 * placement, writes a report at once and leaves the callback to CallLater, which makes it after
 * the script's frames. The report therefore comes before the outcome that it names.
 */
#include "base/Advertisements/ScriptedAds.h"

#include "engine/objects/EnumNames.h"
#include "engine/platform/Reports.h"
#include "engine/tasks/Task.h"
#include "engine/tasks/Waits.h"

#include <utility>

namespace Ambrell::Services
{

namespace
{

// Unscaled time lets an advertisement end while the game's time stands still. 30 frames are half a
// second; 0 or fewer call without a wait.
Engine::Task<> CallLater(int frames, std::function<void()> call)
{
    if (frames > 0)
        co_await Engine::Delay(Engine::Seconds(frames * Engine::Clock::Step), Engine::TimeKind::Unscaled);
    call();
}

} // namespace

ScriptedAds::Script ScriptedAds::ScriptOf(std::string_view placement) const
{
    // Of two beginnings of one name the longer comes later.
    Script found;
    // The map is sorted, so the last match is the longest: "UpgradeHat" takes the script of
    // "Upgrade" over that of "Up". Without a match the default remains, Complete after one frame.
    for (const auto& [beginning, script] : _scripts)
        if (placement.starts_with(beginning))
            found = script;
    return found;
}

bool ScriptedAds::IsAvailablePlacement(const std::string& placement)
{
    // Skipped and Failed count as available, since such an advertisement has to start before it
    // can end so.
    return ScriptOf(placement).Outcome != AdOutcome::Unavailable;
}

void ScriptedAds::Show(std::function<void()> shown)
{
    Engine::Reports::Add("banner", {{"shown", true}});
    CallLater(ScriptOf("").Frames, std::move(shown)).Forget();
}

void ScriptedAds::Hide() { Engine::Reports::Add("banner", {{"shown", false}}); }

void ScriptedAds::Show(std::function<void()> completed, const std::string& placement)
{
    Engine::Reports::Add("interstitial", {{"placement", placement}});
    CallLater(ScriptOf(placement).Frames, std::move(completed)).Forget();
}

void ScriptedAds::Show(std::function<void()> completed, std::function<void()> skipped, std::function<void()> failed,
                       const std::string& placement)
{
    const auto [outcome, frames] = ScriptOf(placement);
    Engine::Reports::Add("rewarded video", {{"placement", placement}, {"outcome", Engine::NameOf(outcome)}});
    // Whatever is neither Complete nor Skipped ends in failed.
    CallLater(frames, std::move(outcome == AdOutcome::Complete  ? completed
                                : outcome == AdOutcome::Skipped ? skipped
                                                                : failed))
        .Forget();
}

} // namespace Ambrell::Services
