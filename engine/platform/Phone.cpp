/*
 * Writes each request of the game into the reports and, once UseDesktop was called, also carries
 * out links and shares through SDL. The review steps reach no store: their outcome is the scripted
 * one, fixed when the step is made. SDL failures are logged as warnings and not passed on to the
 * caller.
 */
#include "engine/platform/Phone.h"

#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"
#include "engine/platform/Reports.h"

#include <SDL.h>

namespace Engine
{

ReviewStep::ReviewStep(ReviewError error) : _error(error), _startFrame(Clock::Frame()) {}

// A step made in frame 10 is done from frame 11 on, so a caller has to wait even for a failure.
bool ReviewStep::IsDone() const { return Clock::Frame() > _startFrame; }

namespace Phone
{

namespace
{

struct State
{
    bool IsReal = false;
    ReviewError RequestError = ReviewError::NoError;
    ReviewError LaunchError = ReviewError::NoError;
};

State state;

} // namespace

void OpenLink(const std::string& address)
{
    Reports::Add("link", {{"address", address}});
    if (state.IsReal && SDL_OpenURL(address.c_str()) != 0)
        Log::Warning("Can't open " + address + ": " + SDL_GetError());
}

void Share(std::string_view subject, const std::string& text)
{
    Reports::Add("share", {{"subject", subject}, {"text", text}});
    if (state.IsReal && SDL_SetClipboardText(text.c_str()) != 0)
        Log::Warning(std::string("Can't share: ") + SDL_GetError());
}

ReviewStep RequestReview()
{
    Reports::Add("review requested");
    return ReviewStep(state.RequestError);
}

ReviewStep LaunchReview()
{
    Reports::Add("review launched");
    return ReviewStep(state.LaunchError);
}

void SetReviewScript(ReviewError request, ReviewError launch)
{
    state.RequestError = request;
    state.LaunchError = launch;
}

void UseDesktop()
{
    state.IsReal = true;
    SetReviewScript(ReviewError::ErrorRequestingFlow, ReviewError::ErrorLaunchingFlow);
}

void Reset() { state = {}; }

} // namespace Phone

} // namespace Engine
