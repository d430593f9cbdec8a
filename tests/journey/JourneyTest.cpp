#include "base/FxManager/PoolableFx.h"
#include "base/ObjectPool/PoolableComponent.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "engine/graphics/Sun.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Reports.h"
#include "engine/tasks/Tasks.h"
#include "engine/tweens/Tweens.h"
#include "screens/widgets/LevelProgressIndicator.h"
#include "tests/journey/JourneyWorld.h"

#include <iostream>

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using testing::IsEmpty;

constexpr bool IsSanitized = __has_feature(address_sanitizer);

// All that there is in the game, apart from what rests in a pool.
struct Census
{
    std::vector<std::string> Objects, Loans;
    int Tweens = Engine::Tweens::Count();
    int Tasks = Engine::Tasks::Count();
    float ShadowDistance = Sun::ShadowDistance();

    Census()
    {
        for (const auto& scene : Scene::Loaded())
            for (const SceneObject* root : scene->Roots())
                Add(*root);
        std::ranges::sort(Objects);
        std::ranges::sort(Loans);
    }

    void Add(const SceneObject& object)
    {
        // The menu's row of levels is as long as the next loop.
        if (object.Name() == "Recycler" || object.Get<LevelProgressIndicator>())
            return;
        if (const auto pooled = object.Get<Ambrell::ObjectPool::PoolableComponent>()) {
            if (!pooled->InPool())
                Loans.push_back(object.Path());
        } else if (object.Get<Ambrell::PoolableFx>()) {
            if (object.IsActive())
                Loans.push_back(object.Path());
        } else {
            Objects.push_back(object.Path());
            for (const SceneObject* child : object.Children())
                Add(*child);
        }
    }
};

std::vector<std::string> Without(const std::vector<std::string>& these, const std::vector<std::string>& those)
{
    std::vector<std::string> rest;
    std::ranges::set_difference(these, those, std::back_inserter(rest));
    return rest;
}

struct JourneyTest : JourneyWorld
{
    void WinLevel()
    {
        Guest.GoUntil(&Traveller::IsInLevel);
        const std::string name = LevelName();
        SCOPED_TRACE(name);
        if (Film)
            Film->BeginLevel(name);
        Reports::Take();
        try {
            Guest.TakeStep();
        } catch (const std::exception& error) {
            throw std::runtime_error(name + ": " + error.what());
        }
        EXPECT_THAT(Drive("events"), testing::HasSubstr(R"("completed")"));
        EXPECT_THAT(Logged(), IsEmpty());
        if (Film)
            std::cout << name << ' ' << Drive("stats") << std::endl;
    }

    // From the menu to the menu.
    void PlayLoop(int loop)
    {
        ASSERT_EQ(LevelController::LevelLoop(), loop);
        EXPECT_EQ(PlayerData::CharacterType(), SceneLoader::Instance().GetCharacterType(loop));
        const int first = LevelController::GlobalLevel();
        const int levels = SceneLoader::Instance().CountLevelsInCycle(loop);
        for (int level = 0; level < levels; ++level)
            WinLevel();
        GoToMenu();
        EXPECT_EQ(LevelController::GlobalLevel(), first + levels);
        EXPECT_EQ(LevelController::LevelNumber(), 0);
    }

    void PlayLoops(int from, int to)
    {
        for (int loop = from; loop < to && !HasFatalFailure(); ++loop)
            PlayLoop(loop);
    }

    int Met(const std::string& view) const { return Guest.Met().contains(view) ? Guest.Met().at(view) : 0; }
};

} // namespace

// With SKYQUAY_FILM it also prints what each level costs, the resident memory included.
TEST_F(JourneyTest, TheWholeGameIsPlayedByTouches)
{
    Launch();
    GoToMenu();
    PlayLoop(0);
    EXPECT_EQ(Met("WheelPage"), 1);
    if (IsSanitized)
        return;

    const int loops = SceneLoader::MaxCountLoops();
    PlayLoops(1, loops / 2);
    const Census afterFirstLap;
    PlayLoops(loops / 2, loops);
    const Census atTheEnd;
    EXPECT_THAT(Without(atTheEnd.Objects, afterFirstLap.Objects), IsEmpty());
    EXPECT_THAT(Without(afterFirstLap.Objects, atTheEnd.Objects), IsEmpty());
    EXPECT_EQ(atTheEnd.Loans, afterFirstLap.Loans);
    EXPECT_EQ(atTheEnd.Tweens, afterFirstLap.Tweens);
    EXPECT_EQ(atTheEnd.Tasks, afterFirstLap.Tasks);
    EXPECT_EQ(atTheEnd.ShadowDistance, afterFirstLap.ShadowDistance);

    EXPECT_EQ(Met("RoulettePopup"), loops);
    EXPECT_EQ(Met("VipLoopPopup"),
              std::ranges::count(SceneLoader::Instance().AllModesList(), true, &SettingModel::Vip));
    EXPECT_EQ(Met("RateUsMessageBox"), 1);
    PlayLoop(0);
}

} // namespace Tarmora::Test
