/*
 * Plays the game through touches, loop by loop from menu to menu, and checks that nothing piles up
 * or stays altered on the way. Begin has to come before the first PlayLoop, because it launches
 * the game, notes the materials and starts the watch on the pools. Two censuses, one halfway and
 * one at the end, are then held against each other. The second test skips the levels and looks at
 * their order alone.
 */
#include "base/FxManager/PoolableFx.h"
#include "base/ObjectPool/PoolableComponent.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/PropertyData.h"
#include "engine/graphics/Sun.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Files.h"
#include "engine/platform/Reports.h"
#include "engine/tasks/Tasks.h"
#include "engine/tweens/Tweens.h"
#include "screens/widgets/LevelProgressIndicator.h"
#include "tests/journey/JourneyWorld.h"
#include "tests/journey/PoolWatch.h"

#include <filesystem>
#include <iostream>
#include <optional>
#include <set>

#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

constexpr bool IsSanitized = __has_feature(address_sanitizer);

// None where the C library can't tell.
std::optional<double> MegabytesOnTheHeap()
{
#ifdef __GLIBC__
    // Blocks in use within the arenas plus those mapped on their own, in bytes, divided by 2^20.
    const struct mallinfo2 heap = mallinfo2();
    return static_cast<double>(heap.uordblks + heap.hblkhd) / (1 << 20);
#else
    return {};
#endif
}

// All that there is in the game, apart from what rests in a pool.
struct Census
{
    // Paths of the objects that belong to the scenes, and of pooled things that are out at the
    // moment.
    std::vector<std::string> Objects, Loans;
    int Tweens = Engine::Tweens::Count();
    int Tasks = Engine::Tasks::Count();
    float ShadowDistance = Sun::ShadowDistance();

    Census()
    {
        for (const auto& scene : Scene::Loaded())
            for (const SceneObject* root : scene->Roots())
                Add(*root);
        // Sorted, because Without needs it and the loans are compared with ==, where the order of
        // the scene would count.
        std::ranges::sort(Objects);
        std::ranges::sort(Loans);
    }

    // Goes down depth first but stops at a pooled thing, so what hangs below one isn't listed,
    // whether it is lent or resting.
    void Add(const SceneObject& object)
    {
        // The menu's row of levels is as long as the next loop.
        if (object.Name() == "Recycler" || object.Get<LevelProgressIndicator>())
            return;
        if (const auto pooled = object.Get<Ambrell::ObjectPool::PoolableComponent>()) {
            if (!pooled->InPool())
                Loans.push_back(object.Path());
        } else if (object.Get<Ambrell::PoolableFx>()) {
            // An effect counts as lent for as long as it is active.
            if (object.IsActive())
                Loans.push_back(object.Path());
        } else {
            Objects.push_back(object.Path());
            for (const SceneObject* child : object.Children())
                Add(*child);
        }
    }
};

// A line for each material file, as it is in memory now.
std::vector<std::string> SharedMaterialValues()
{
    namespace fs = std::filesystem;
    std::vector<std::string> lines;
    for (const fs::directory_entry& file : fs::recursive_directory_iterator(Files::AssetFolder())) {
        if (file.path().extension() != ".material")
            continue;
        const std::string path = file.path().lexically_relative(Files::AssetFolder()).replace_extension();
        const std::shared_ptr<const Material> material = Material::Load(path);
        DataWriter out;
        // The path comes first, so a line that differs names its file; the fields and the property
        // values follow in the same list.
        Values::WriteFields(material.get(), DescriptionOf<Material>(), out.BeginList().Text(path));
        ValueTraits<PropertyValues>::Write(material->Values(), out);
        lines.push_back(out.EndList().Json());
    }
    // Directories are read in no particular order, and Without needs both lists sorted.
    std::ranges::sort(lines);
    return lines;
}

// Both lists must be sorted. Duplicates are counted: a path that is three times in these and twice
// in those is left once.
std::vector<std::string> Without(const std::vector<std::string>& these, const std::vector<std::string>& those)
{
    std::vector<std::string> rest;
    std::ranges::set_difference(these, those, std::back_inserter(rest));
    return rest;
}

struct JourneyTest : JourneyWorld
{
    // Sums over all the loops played in one test.
    std::ptrdiff_t VideosBetweenLevels = 0, KeepsakesOffered = 0, KeepsakesTaken = 0;
    PoolWatch Pools;
    std::vector<std::string> FreshMaterials;

    // The materials are noted after the launch but before the first level, as the measure for each
    // later loop. The pools are watched from the way to the menu on.
    void Begin()
    {
        Launch();
        FreshMaterials = SharedMaterialValues();
        AfterFrame = [this] { Pools.Look(); };
        GoToMenu();
    }

    void WinLevel()
    {
        Guest.GoUntil(&Traveller::IsInLevel);
        const std::string name = LevelName();
        SCOPED_TRACE(name);
        if (Film)
            Film->BeginLevel(name);
        // Reported empties the list, so this counts what came since the last level's check, and
        // the check for "completed" below sees this level's reports alone.
        VideosBetweenLevels += std::ranges::count(Reported(), "rewarded video", &Report::Event);
        try {
            Guest.TakeStep();
        } catch (const std::exception& error) {
            // The scoped trace is gone once the exception has left this method, so the name of the
            // level goes into the message.
            throw std::runtime_error(name + ": " + error.what());
        }
        EXPECT_THAT(Reported(), Contains(testing::Property(&Report::ToJson, HasSubstr(R"("completed")"))));
        for (const std::string& finding : Pools.TakeFindings())
            ADD_FAILURE() << finding;
        EXPECT_THAT(Logged(), IsEmpty());
        if (Film)
            std::cout << name << ' ' << Drive("stats") << std::endl;
    }

    // From the menu to the menu.
    void PlayLoop(int loop)
    {
        // A failed assertion leaves this method but not its caller, which is why PlayLoops asks
        // for fatal failures.
        ASSERT_EQ(LevelController::LevelLoop(), loop);
        EXPECT_EQ(PlayerData::CharacterType(), SceneLoader::Instance().GetCharacterType(loop));
        const int first = LevelController::GlobalLevel();
        const int levels = SceneLoader::Instance().CountLevelsInCycle(loop);
        for (int level = 0; level < levels; ++level)
            WinLevel();
        // The shelf is cleared for the next traveller.
        KeepsakesOffered += std::ssize(SceneLoader::Instance().AllModesList().at(loop).Rewards);
        KeepsakesTaken += std::ssize(PlayerData::Rewards());
        GoToMenu();
        if (Film)
            std::cout << "menu after loop " << loop << ' ' << Drive("stats") << std::endl;
        // The global level runs on while the number within the loop starts over: 12 levels begun
        // at 13 end at 25, with the number at 0.
        EXPECT_EQ(LevelController::GlobalLevel(), first + levels);
        EXPECT_EQ(LevelController::LevelNumber(), 0);
        // Measured against the materials at launch, not those of the loop before, so a value that
        // stays altered is told again in each later loop.
        EXPECT_THAT(Without(SharedMaterialValues(), FreshMaterials), IsEmpty()) << "written to in loop " << loop;
    }

    // Excludes to. It stops at a fatal failure, since the next loop would start from the wrong
    // level.
    void PlayLoops(int from, int to)
    {
        for (int loop = from; loop < to && !HasFatalFailure(); ++loop)
            PlayLoop(loop);
    }

    // None for a film: a driver that draws in software has its pictures on the heap too.
    std::optional<double> HeapInUse()
    {
        if (Film)
            return {};
        Drive("stats"); // or the driver keeps the time of every frame
        return MegabytesOnTheHeap();
    }

    // Zero for a view that hasn't been met, so it can be compared without asking first.
    int Met(const std::string& view) const { return Guest.Met().contains(view) ? Guest.Met().at(view) : 0; }
};

} // namespace

// With SKYQUAY_FILM it also prints what each level and menu costs, the resident memory included.
TEST_F(JourneyTest, TheWholeGameIsPlayedByTouches)
{
    Begin();
    // The first loop is played under the address sanitizer too; the rest is left out there.
    PlayLoop(0);
    EXPECT_EQ(Met("WheelPage"), 1);
    if (IsSanitized)
        return;

    const int loops = SceneLoader::MaxCountLoops();
    PlayLoops(1, loops / 2);
    // Taken in the menu, like the one at the end, so that both see the game in the same place.
    // With 10 loops, this one comes after loop 4 and the other after loop 9.
    const Census afterFirstLap;
    const std::optional<double> heapAfterFirstLap = HeapInUse();
    PlayLoops(loops / 2, loops);
    if (heapAfterFirstLap)
        EXPECT_NEAR(*HeapInUse(), *heapAfterFirstLap, 3);
    const Census atTheEnd;
    // Once each way: the first finds objects that were added, the second those that were lost.
    EXPECT_THAT(Without(atTheEnd.Objects, afterFirstLap.Objects), IsEmpty());
    EXPECT_THAT(Without(afterFirstLap.Objects, atTheEnd.Objects), IsEmpty());
    EXPECT_EQ(atTheEnd.Loans, afterFirstLap.Loans);
    EXPECT_EQ(atTheEnd.Tweens, afterFirstLap.Tweens);
    EXPECT_EQ(atTheEnd.Tasks, afterFirstLap.Tasks);
    EXPECT_EQ(atTheEnd.ShadowDistance, afterFirstLap.ShadowDistance);
    // A pool in which nothing was compared would yield no findings either, so each one must have
    // been looked into.
    for (const char* pool : {"[Characters]", "[CharacterRewards]", "[BaggageSortingCharacters]",
                             "[BaggageSortingProducts]", "FXsPool", "Recycler"})
        EXPECT_TRUE(Pools.Compared().contains(pool)) << pool;

    // The counts from here on cover each loop once, which is why the extra round of loop 0 comes
    // after them.
    EXPECT_EQ(Met("GiftVictoryPopup"), LevelController::GlobalLevel() - 1);
    // The guest has to take more than half but not all: of 9 offered, 5 to 8 will do.
    EXPECT_GT(KeepsakesTaken, KeepsakesOffered / 2);
    EXPECT_LT(KeepsakesTaken, KeepsakesOffered) << "none was declined";
    EXPECT_GT(VideosBetweenLevels, 0);
    EXPECT_EQ(Met("RoulettePopup"), loops);
    EXPECT_EQ(Met("VipLoopPopup"),
              std::ranges::count(SceneLoader::Instance().AllModesList(), true, &SettingModel::Vip));
    EXPECT_EQ(Met("RateUsMessageBox"), 1);
    // After the last loop the game starts over, as PlayLoop asserts that the current loop is 0.
    PlayLoop(0);
}

// Levels are skipped here: it is about the way from one to the next.
TEST_F(JourneyTest, EveryLevelIsSeenOnceThoughNoVipGuestIsInvited)
{
    Guest.Answers["VipLoopPopup"] = {{"NoThanks"}};
    std::vector<std::string> seen;
    // Launches anew for each loop, so the progress has to come from what was saved, not from a
    // game still running.
    const auto skipLoop = [&] {
        Launch();
        GoToMenu();
        const int levels = SceneLoader::Instance().CountLevelsInCycle(LevelController::LevelLoop());
        for (int level = 0; level < levels; ++level) {
            Guest.GoUntil(&Traveller::IsInLevel);
            seen.push_back(LevelName());
            Thumb.Tap("GamePlayPage/Skip");
            // Without this wait GoUntil could stop at once in the level just skipped, and its name
            // would be noted twice.
            Thumb.WaitUntil([] { return !Traveller::IsInLevel(); });
        }
        GoToMenu();
    };
    skipLoop();
    const std::string first = seen.front();
    const std::vector<SettingModel> loops = SceneLoader::Instance().AllModesList();
    // Together with the call above, that makes loops 0 to 3 under the sanitizer and all of them
    // otherwise.
    for (int loop = 1; loop < (IsSanitized ? 4 : std::ssize(loops)); ++loop)
        skipLoop();

    EXPECT_THAT(std::set(seen.begin(), seen.end()), testing::SizeIs(seen.size())) << "a level came twice";
    if (IsSanitized)
        return;
    std::size_t levels = 0;
    for (const SettingModel& loop : loops)
        levels += loop.LevelData.size();
    // As no name came twice, an equal number means that no level was left out.
    EXPECT_EQ(seen.size(), levels);
    EXPECT_EQ(Met("VipLoopPopup"), std::ranges::count(loops, true, &SettingModel::Vip));
    // Past the last loop the next level is the very first one again.
    EXPECT_EQ(LevelName(), first);
}

} // namespace Tarmora::Test
