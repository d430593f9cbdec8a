/*
 * Keeps what is known of the running program in one shared state. Reports of focus and pause are
 * only queued; StartFrame() applies them in order, so that HasFocus() and IsPaused() stay the same
 * throughout a frame.
 */
#include "engine/platform/Application.h"

#include "engine/platform/Input.h"

#include <utility>

namespace Engine::Application
{

namespace
{

struct State
{
    Facts Known;
    bool HasFocus = true;
    bool IsPaused = false;
    std::vector<ApplicationChange> Changes;
    std::vector<ApplicationChange> Reported;
    std::optional<int> ExitCode;
};

State state;

} // namespace

const Facts& GetFacts() { return state.Known; }
void SetFacts(Facts facts) { state.Known = std::move(facts); }

bool HasFocus() { return state.HasFocus; }
bool IsPaused() { return state.IsPaused; }
const std::vector<ApplicationChange>& Changes() { return state.Changes; }

void SetFocus(bool focused)
{
    state.Reported.push_back(focused ? ApplicationChange::FocusGained : ApplicationChange::FocusLost);
    // Input is cancelled at once, not at the next StartFrame().
    if (!focused)
        InputFeed::CancelAll();
}

void SetPaused(bool paused)
{
    state.Reported.push_back(paused ? ApplicationChange::Paused : ApplicationChange::Resumed);
}

void Quit(int exitCode) { state.ExitCode = exitCode; }
std::optional<int> ExitCode() { return state.ExitCode; }

// Also drops the facts, the waiting reports and the exit code.
void Reset() { state = {}; }

void StartFrame()
{
    state.Changes.clear();
    for (const ApplicationChange change : std::exchange(state.Reported, {})) {
        const bool isAboutFocus = change == ApplicationChange::FocusGained || change == ApplicationChange::FocusLost;
        bool& value = isAboutFocus ? state.HasFocus : state.IsPaused;
        const bool isOn = change == ApplicationChange::FocusGained || change == ApplicationChange::Paused;
        // Only a report that alters the value is listed: while focused, a gain alone leaves no
        // trace, but a loss followed by a gain lists both.
        if (std::exchange(value, isOn) != isOn)
            state.Changes.push_back(change);
    }
}

} // namespace Engine::Application
