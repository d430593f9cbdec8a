/*
 * Turns the callbacks of advertising services into tasks that end with a State. Each Show takes
 * the first provider at that moment and passes it to a coroutine, which answers at once if there
 * is no provider or no advertisement. Otherwise it gives the provider functions that fulfil a
 * promise and waits for it. If the first provider has nothing to show, the others aren't asked.
 */
#include "base/Advertisements/Advertisements.h"

#include "engine/tasks/Promise.h"

#include <memory>

namespace Ambrell::Services
{

namespace
{

// The function holds its own copies of promise and state, because the provider may call it long
// after Show was called.
template<class State>
std::function<void()> Giving(const Engine::Promise<State>& answer, State state)
{
    return [answer, state] { answer.Give(state); };
}

// Holding the provider by value keeps it alive during the wait, even if the list of providers is
// cleared.
Engine::Task<Banner::State> ShowBanner(std::shared_ptr<IBannerProvider> provider)
{
    using State = Banner::State;
    if (!provider)
        co_return State::MissingProvider;
    if (!provider->IsAvailable())
        co_return State::NotAvailable;

    const Engine::Promise<State> answer;
    provider->Show(Giving(answer, State::Shown));
    co_return co_await answer;
}

// The placement is copied, since the caller's string may be gone before the task ends.
Engine::Task<Interstitial::State> ShowInterstitial(std::shared_ptr<IInterstitialProvider> provider,
                                                   std::string placement)
{
    using State = Interstitial::State;
    if (!provider)
        co_return State::MissingProvider;
    if (!provider->IsAvailable())
        co_return State::NotAvailable;

    const Engine::Promise<State> answer;
    provider->Show(Giving(answer, State::Complete), placement);
    co_return co_await answer;
}

Engine::Task<RewardedVideo::State> ShowRewardedVideo(std::shared_ptr<IRewardedVideoProvider> provider,
                                                     std::optional<std::string> placement)
{
    using State = RewardedVideo::State;
    if (!provider)
        co_return State::MissingProvider;
    // A named placement is asked for by itself; without a name the provider answers in general.
    if (placement ? !provider->IsAvailablePlacement(*placement) : !provider->IsAvailable())
        co_return State::NotAvailable;

    const Engine::Promise<State> answer;
    // All three functions share one promise, so whichever is called decides the state. A missing
    // placement reaches the provider as an empty string.
    provider->Show(Giving(answer, State::Complete), Giving(answer, State::Skipped), Giving(answer, State::Failed),
                   placement.value_or(""));
    co_return co_await answer;
}

} // namespace

// The tasks belong to nobody: an advertisement goes on when the page that asked for it is gone.

Engine::Task<Banner::State> Banner::Show() const { return ShowBanner(Providers.First()); }

void Banner::Hide() const
{
    if (const std::shared_ptr<IBannerProvider> provider = Providers.First())
        provider->Hide();
}

Engine::Task<Interstitial::State> Interstitial::Show(const std::string& placement) const
{
    return ShowInterstitial(Providers.First(), placement);
}

Engine::Task<RewardedVideo::State> RewardedVideo::Show(const std::optional<std::string>& placement) const
{
    return ShowRewardedVideo(Providers.First(), placement);
}

} // namespace Ambrell::Services
