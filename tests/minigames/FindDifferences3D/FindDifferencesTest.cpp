#include "app/Driver.h"
#include "app/Game.h"
#include "app/Options.h"
#include "engine/graphics/Sun.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Reports.h"
#include "engine/platform/Screen.h"
#include "engine/tweens/Tweens.h"
#include "minigames/FindDifferences3D/GameMode.h"

#include <gmock/gmock.h>
#include <malloc.h>
#include <memory>

namespace Tarmora::FindDifferences3D
{

namespace
{

using namespace Engine;
using testing::ElementsAre;
using testing::IsEmpty;

constexpr int OptionCount = 6;

// The game as players get it, with one finger on the screen.
struct FindDifferencesTest : testing::Test
{
    FindDifferencesTest()
    {
        Platform::Reset();
        Screen::SetSize(540, 960);
    }
    ~FindDifferencesTest() override { Game.reset(); }

    void Start(int option = 0)
    {
        Game = std::make_unique<Skyquay::Game>(Skyquay::LevelChoice{GameModes::FindDifferences, option});
        Step(30);
        Reports::Take();
        Log::Take();
    }
    void Step(int frames) { Driver.Run("step " + std::to_string(frames)); }
    void Tap(const std::string& what) { Driver.Run("tap " + what); }

    static GameMode& Mode() { return *Scene::Active().Find<GameMode>(); }
    static std::vector<Ref<Difference>> DifferencesOf(std::size_t field)
    {
        return Scene::Active().FindAll<Field>().at(field)->Object().FindAll<Difference>();
    }
    static std::size_t Stamps() { return Scene::Active().FindAll<CompletionIcon>().size(); }

    // The pulses that the player felt, and how the level ended, since the last call.
    static std::vector<std::string> Heard()
    {
        std::vector<std::string> heard;
        for (const Report& report : Reports::Take())
            if (report.Event == "haptic" || report.Event == "level")
                heard.push_back(std::get<std::string>(report.Values.at(0).second.Value));
        return heard;
    }

    Skyquay::Driver Driver;
    std::unique_ptr<Skyquay::Game> Game;
};

} // namespace

TEST_F(FindDifferencesTest, EveryLevelIsWonByTouches)
{
    Start();
    for (int option = 0; option < OptionCount; ++option) {
        SCOPED_TRACE(option);
        const std::size_t count = DifferencesOf(0).size();
        EXPECT_GE(count, 5u);
        for (std::size_t i = 0; i < count; ++i) {
            const std::string path = DifferencesOf(i % 2).at(i)->Object().Path();
            EXPECT_THAT(Heard(), IsEmpty());
            Tap(path);
            EXPECT_EQ(Stamps(), 2 * (i + 1)) << path;
            if (i + 1 < count) {
                EXPECT_THAT(Heard(), ElementsAre("Success"));
                // Its twin was found with it.
                Tap(DifferencesOf(1 - i % 2).at(i)->Object().Path());
            }
        }
        EXPECT_THAT(Heard(), ElementsAre("Success", "completed"));
        Step(120);
        EXPECT_EQ(Stamps(), 0u) << "the next level";
    }
    EXPECT_THAT(Log::Take(), IsEmpty());
}

TEST_F(FindDifferencesTest, AMissShowsForASecondAndCountsNothing)
{
    Start();
    Driver.Run("tap 270 100");
    EXPECT_THAT(Heard(), IsEmpty()) << "outside both fields";
    Driver.Run("tap 270 300");
    EXPECT_THAT(Heard(), ElementsAre("Warning"));
    const Ref<ErrorIcon> mark = Scene::Active().Find<ErrorIcon>();
    ASSERT_TRUE(mark);
    const Vector3 place = Camera::Main()->ToScreen(mark->Position());
    EXPECT_NEAR(place.x, 270, 0.5f);
    EXPECT_NEAR(place.y, 960 - 300, 0.5f);
    EXPECT_NEAR(mark->Object().EulerAngles().x, 340.7f, 0.1f);
    Step(55);
    EXPECT_TRUE(mark);
    Step(5);
    EXPECT_FALSE(mark);
    EXPECT_EQ(Stamps(), 0u);
}

TEST_F(FindDifferencesTest, NothingHappensBeforeTheStartOrInAPause)
{
    Start();
    Mode().PauseGame();
    Tap("Clock");
    Driver.Run("tap 270 300");
    EXPECT_THAT(Heard(), IsEmpty());
    Mode().ResumeGame();
    Tap("Clock#2");
    EXPECT_THAT(Heard(), ElementsAre("Success"));

    Mode().Unload().Forget();
    Mode().LoadLevel(0);
    Step(2);
    Tap("Clock");
    Driver.Run("tap 270 300");
    EXPECT_THAT(Heard(), IsEmpty());
}

TEST_F(FindDifferencesTest, AMissingOptionIsReplaced)
{
    const float before = Sun::ShadowDistance();
    Start(1);
    for (const int option : {-1, OptionCount}) {
        Mode().Unload().Forget();
        Mode().LoadLevel(option);
        ASSERT_EQ(Log::Take().size(), 1u);
        Step(1);
        EXPECT_EQ(DifferencesOf(0).size(), 7u);
    }
    EXPECT_EQ(Sun::ShadowDistance(), 5);
    Game.reset();
    EXPECT_EQ(Sun::ShadowDistance(), before);
}

TEST_F(FindDifferencesTest, NothingIsLeftOfLevelsThatWereSkipped)
{
    Start();
    const auto skip = [&] {
        Tap("Difference");
        Mode().Skip().Forget();
        Step(110);
        EXPECT_THAT(Heard(), testing::Contains("completed"));
        Driver.Run("stats"); // or the driver keeps the time of every frame
    };
    // Each option has been there twice.
    for (int level = 0; level < 2 * OptionCount; ++level)
        skip();
    const std::size_t objects = Scene::CountObjects();
    const int tweens = Tweens::Count();
    const std::size_t memory = mallinfo2().uordblks;
    for (int level = 0; level < 8 * OptionCount; ++level)
        skip();
    EXPECT_EQ(Scene::CountObjects(), objects);
    EXPECT_EQ(Tweens::Count(), tweens);
    EXPECT_LT(mallinfo2().uordblks, memory + 20'000);
}

} // namespace Tarmora::FindDifferences3D
