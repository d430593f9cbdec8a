/*
 * Checks what showing an advertisement ends with, given no provider, a scripted one or a hasty
 * one. Await waits for a show and writes the name of its end state into Story, and Watch runs
 * frames until that has happened.
 */
#include "base/Advertisements/Advertisements.h"
#include "base/Advertisements/ScriptedAds.h"
#include "engine/objects/EnumNames.h"
#include "tests/base/SmallBase.h"

#include <thread>

namespace Ambrell::Services
{

namespace
{

struct AdsTest : SmallBase
{
    template<class State>
    Engine::Task<> Await(Engine::Task<State> show)
    {
        Story.push_back(Engine::NameOf(co_await show));
    }

    // What the video ends with, and after how many frames.
    std::string Watch(const std::optional<std::string>& placement)
    {
        // Story must be empty first, since its first entry is taken as the end of this video.
        Story.clear();
        Await(Advertisements::RewardedVideo.Show(placement)).Forget();
        int frames = 0;
        // A show that ends at once counts 0 frames. The limit of 10 keeps a video that never ends
        // from hanging the test.
        for (; Story.empty() && frames < 10; ++frames)
            RunFrames();
        return Story.empty() ? "still waiting" : Story.front() + " " + std::to_string(frames);
    }

    std::shared_ptr<ScriptedAds> Ads = std::make_shared<ScriptedAds>();
};

// Calls back from wherever it wants.
struct HastyProvider final : IRewardedVideoProvider
{
    bool IsAvailable() override { return true; }
    // No placement can be had here, so only a show without one gets as far as Show.
    bool IsAvailablePlacement(const std::string&) override { return false; }
    void Show(std::function<void()> completed, std::function<void()>, std::function<void()> failed,
              const std::string&) override
    {
        // Reports two ends for one show, the second from another thread. The join makes sure that
        // both have come before Show returns, so failed is the last word.
        completed();
        std::thread(failed).join();
    }
};

} // namespace

TEST_F(AdsTest, WithoutAProviderNothingIsShown)
{
    Await(Advertisements::Banner.Show()).Forget();
    Await(Advertisements::Interstitial.Show("Between")).Forget();
    Await(Advertisements::RewardedVideo.Show("Upgrade")).Forget();
    Advertisements::Banner.Hide();
    // No frames have run, so the answers came at once.
    EXPECT_THAT(Story, ElementsAre("MissingProvider", "MissingProvider", "MissingProvider"));
}

TEST_F(AdsTest, AVideoEndsAsItsProviderSays)
{
    Advertisements::RewardedVideo.Providers.Add(Ads);
    // Even an end after 0 frames is noticed in the first frame, hence "Complete 1" below.
    Ads->Set("Quick", {AdOutcome::Complete, 0});
    Ads->Set("Boring", {AdOutcome::Skipped, 3});
    Ads->Set("Broken", {AdOutcome::Failed});
    Ads->Set("Missing", {AdOutcome::Unavailable});
    EXPECT_EQ(Watch("Quick"), "Complete 1");
    EXPECT_EQ(Watch("Boring"), "Skipped 3");
    EXPECT_EQ(Watch("Broken"), "Failed 1");
    EXPECT_EQ(Watch("Missing"), "NotAvailable 0");
    // Placements that weren't set are completed.
    EXPECT_EQ(Watch("Any other"), "Complete 1");
}

TEST_F(AdsTest, TheFirstProviderIsAskedAndItsLastWordCounts)
{
    auto& providers = Advertisements::RewardedVideo.Providers;
    const auto first = std::make_shared<HastyProvider>();
    providers.Add(first);
    providers.Add(std::make_shared<HastyProvider>());
    providers.Add(Ads);
    EXPECT_EQ(providers.First(), first);
    // The end is the last one reported, Failed and not Complete.
    EXPECT_EQ(Watch({}), "Failed 1");
    // The first provider refuses, and Ads, which comes later in the list, isn't asked in its
    // place.
    EXPECT_EQ(Watch(""), "NotAvailable 0");
}

} // namespace Ambrell::Services
