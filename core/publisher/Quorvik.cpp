/*
 * Stands in for the publisher: analytics calls become entries in the reports, and advertisements
 * become pictures whose end is decided by Ads. To show a video, a picture is copied from an asset
 * and its ring started, then callbacks that hold the picture are given to Ads. When one of them
 * runs, it takes the picture away first and tells the caller afterwards. The banner has no such
 * end: its picture is kept in _banner until HideBanner.
 */
#include "core/publisher/Quorvik.h"

#include "core/publisher/AdvertisementPicture.h"
#include "engine/objects/Assets.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Records.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"
#include "engine/platform/Reports.h"

#include <utility>

using Engine::Reports::Add;

namespace
{

// Over everything, whatever scene comes and goes.
Engine::Ref<Engine::SceneObject> ShowPicture(const char* path)
{
    const Engine::Ref<Engine::SceneObject> source = Engine::Assets::Get<Engine::SceneObject>(path);
    // Without the asset there is an empty reference and nothing on the screen, but the
    // advertisement still runs and its callbacks still come.
    if (!source)
        return {};
    // A copy, so that the asset itself is neither moved nor destroyed with the picture.
    Engine::SceneObject& picture = Copy(*source);
    // Otherwise the picture would belong to a scene and go when that is unloaded.
    picture.MoveTo(Engine::Scene::Persistent());
    return picture;
}

Engine::Ref<Engine::SceneObject> ShowVideo(const std::string& placement)
{
    const Engine::Ref<Engine::SceneObject> picture = ShowPicture("Publisher/Advertisement");
    // The script counts in frames, the ring in seconds: with a step of 1/60, 300 frames make 5
    // seconds. The asset must carry an AdvertisementPicture, as it is used without a check.
    if (picture)
        picture->Get<Tarmora::AdvertisementPicture>()->RunDown(Quorvik::Ads.ScriptOf(placement).Frames *
                                                               Engine::Clock::Step);
    return picture;
}

void TakeAway(const Engine::Ref<Engine::SceneObject>& picture)
{
    // Empty if the asset was missing; then there is nothing to destroy.
    if (picture)
        Destroy(picture);
}

} // namespace

void QuorvikGameConfig::Describe(Engine::Fields<QuorvikGameConfig>& fields)
{
    fields.Add<&QuorvikGameConfig::LevelsList, &QuorvikGameConfig::NoThanksTextDelay,
               &QuorvikGameConfig::NoThanksTextFade, &QuorvikGameConfig::GameConfig,
               &QuorvikGameConfig::GameMechanicsConfig>();
}

void Quorvik::Start(const Configuration& configuration)
{
    // Reports only whether there is a key, never the key itself.
    Add("publisher", {{"hasKey", !configuration.ApplicationKey.empty()}});
    _isInitialized = true;
}

std::optional<QuorvikGameConfig> Quorvik::GameSettings()
{
    const Engine::FileContent file = Engine::Files::Read(Engine::Files::DataFolder() + "/RemoteConfig.json");
    // No file is an ordinary case, so it isn't logged.
    if (!file)
        return {};
    try {
        const Engine::DataFile settings("RemoteConfig.json", file.Bytes);
        return Engine::FromJson<std::optional<QuorvikGameConfig>>(settings.Root());
    } catch (const Engine::MalformedData& error) {
        // Malformed settings are logged and then count as none, so the caller gets the same empty
        // result as without a file.
        Engine::Log::Error(error.what());
        return {};
    }
}

bool Quorvik::ShowInterstitial(const std::string& placement, std::function<void()> closed)
{
    // Checked before anything is shown, so a refusal leaves no picture behind and drops the
    // callback uncalled.
    if (!IsInterstitialAvailable(placement))
        return false;
    Ads.Show(
        [closed = std::move(closed), picture = ShowVideo(placement)] {
            // The picture goes first, so that whatever the callback starts, even another
            // advertisement, doesn't find it still there.
            TakeAway(picture);
            closed();
        },
        placement);
    return true;
}

void Quorvik::ShowRewardedVideo(const std::string& placement, std::function<void(bool)> closed)
{
    // The picture is made once, here, and shared by all the callbacks made below. Each of those
    // copies what it needs, because it may run after this method has returned and its arguments
    // are gone.
    const auto closeWith = [&, picture = ShowVideo(placement)](bool isWatched) {
        return [closed, picture, isWatched] {
            TakeAway(picture);
            closed(isWatched);
        };
    };
    // Only the first callback reports the video as watched; the other two both give false, so the
    // caller needn't tell them apart.
    Ads.Show(closeWith(true), closeWith(false), closeWith(false), placement);
}

void Quorvik::ShowBanner()
{
    // There is room for one banner, so each call needs a HideBanner before the next, or the
    // reference to the first picture is lost. QuorvikBanner keeps its calls in that order.
    _banner = ShowPicture("Publisher/Banner");
    Ads.Show([] {});
}

void Quorvik::HideBanner()
{
    TakeAway(_banner);
    Ads.Hide();
}

void Quorvik::LevelStarted(std::string_view tag, int level) { Add("level started", {{"tag", tag}, {"level", level}}); }

void Quorvik::LevelCompleted(std::string_view tag, int level, int score)
{
    Add("level completed", {{"tag", tag}, {"level", level}, {"score", score}});
}

void Quorvik::LevelFailed(std::string_view tag, int level, int score)
{
    Add("level failed", {{"tag", tag}, {"level", level}, {"score", score}});
}

void Quorvik::TrackEvent(std::string_view name, int number) { Add(name, {{"number", number}}); }

void Quorvik::TrackEvent(std::string_view name, int number, std::string_view first, std::string_view second)
{
    Add(name, {{"number", number}, {"first", first}, {"second", second}});
}

void Quorvik::TrackSoftIncome(int amount, int total, std::string_view place)
{
    Add("soft income", {{"amount", amount}, {"total", total}, {"place", place}});
}

void Quorvik::TrackSoftOutcome(int amount, int total, std::string_view place)
{
    Add("soft outcome", {{"amount", amount}, {"total", total}, {"place", place}});
}

void Quorvik::TrackRewardedOffer(std::string_view place) { Add("rewarded offer", {{"place", place}}); }

// The source is reported by its name instead of its number, so renaming a SourceKind changes the
// reports.
void Quorvik::TrackItem(std::string_view name, int owned, SourceKind sourceId, const ItemData& data)
{
    Add("item", {{"name", name},
                 {"owned", owned},
                 {"sourceId", Engine::NameOf(sourceId)},
                 {"Type", data.Type},
                 {"Source", data.Source}});
}

void Quorvik::TrackItemLoss(std::string_view name, int owned, SourceKind sourceId, const ItemData& data)
{
    Add("item loss", {{"name", name},
                      {"owned", owned},
                      {"sourceId", Engine::NameOf(sourceId)},
                      {"Type", data.Type},
                      {"Source", data.Source}});
}
