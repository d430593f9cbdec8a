// What holds for every mini-game. These tests run for each one whose player is enrolled.

#include "core/config/GameModeConfigs.h"
#include "core/kit/StarFxPosition.h"
#include "engine/graphics/Sun.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Clock.h"
#include "engine/tasks/Tasks.h"
#include "engine/tweens/Tweens.h"
#include "screens/boxes/InternetCheckMessageBox.h"
#include "screens/settings/SettingsPopup.h"
#include "tests/minigames/LevelWorld.h"
#include "ui/views/LayerManager.h"

#include <glm/geometric.hpp>
#include <random>

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using Ambrell::UI::BaseMessageBox;
using Ambrell::UI::BasePopup;
using testing::ElementsAre;
using testing::IsEmpty;

// What goes on in the game. Things that rest in a pool are inactive, so what is still on loan shows among the objects.
struct Activity
{
    std::vector<std::string> Objects;
    int Tweens = Engine::Tweens::Count();
    int Tasks = Engine::Tasks::Count();
    float ShadowDistance = Sun::ShadowDistance();

    Activity()
    {
        for (const auto& scene : Scene::Loaded())
            for (const SceneObject* root : scene->Roots())
                Add(*root);
        std::ranges::sort(Objects);
    }

    void Add(const SceneObject& object)
    {
        // What views show is their own affair.
        if (!object.IsActive() || object.Get<Ambrell::UI::View>())
            return;
        Objects.push_back(object.Path());
        for (const SceneObject* child : object.Children())
            Add(*child);
    }
};

class CommonTest : public LevelWorld, public testing::WithParamInterface<GameModes>
{
protected:
    void Start(int option = 0) { LevelWorld::Start(GetParam(), option); }
    static int OptionsCount() { return std::max(GameModeConfigs::GetModeConfig(GetParam())->OptionsCount(), 1); }

    // The game's random numbers are left alone.
    int Any(int below) { return static_cast<int>(_random() % static_cast<unsigned>(below)); }

    void PlayFor(int frames)
    {
        const std::int64_t end = Clock::Frame() + frames;
        PlayUntil([end] { return Clock::Frame() >= end && !BaseGameMode::Pause; });
    }

    // Opens a message box over a popup, and closes both.
    void Interrupt()
    {
        BasePopup::Open<SettingsPopup>();
        Step(40);
        BaseMessageBox::Open<InternetCheckMessageBox>();
        Step(50);
        // It can't be closed while it still opens, and a video may have held that up.
        Thumb.WaitUntil([] {
            BaseMessageBox::CloseLast();
            return !BaseMessageBox::IsCloseValid();
        });
        EXPECT_TRUE(BaseGameMode::Pause);
        BasePopup::CloseLast();
        Thumb.WaitUntil([] { return !BasePopup::IsOpen<SettingsPopup>(); });
    }

    // The page doesn't hear of the level's end, and so brings no popups and no next level.
    static void KeepEndFromPage()
    {
        Mode().Completed.Clear();
        Mode().Defeat.Clear();
        Mode().Restart.Clear();
    }

    // Takes the level away as the page does, and lets everything come to rest.
    Activity UnloadLevel()
    {
        const auto await = [&](const Task<>& task) { Thumb.WaitUntil([&] { return task.IsFinished(); }); };
        await(Mode().Close());
        Step(60);
        await(Mode().Unload());
        Scene::Active().Unload();
        Step(240);
        return {};
    }

    void ExpectNothingLeft(const Activity& empty)
    {
        const Activity left = UnloadLevel();
        std::vector<std::string> objects;
        std::ranges::set_difference(left.Objects, empty.Objects, std::back_inserter(objects));
        EXPECT_THAT(objects, IsEmpty()) << "objects outlive the level";
        EXPECT_EQ(left.Tweens, empty.Tweens);
        EXPECT_EQ(left.Tasks, empty.Tasks);
        EXPECT_EQ(left.ShadowDistance, empty.ShadowDistance);
        EXPECT_FALSE(BaseGameMode::Pause || BaseGameMode::SkippedLevel);
    }

    // Below the heads-up display, whose buttons have their own tests.
    Aim AnyPlace() { return Aim::Share(static_cast<float>(Any(101)) / 100, 0.2f + static_cast<float>(Any(81)) / 100); }

    // An interrupted touch stays down through a pause, and goes on after it.
    void TouchAnywhere(bool isInterrupted)
    {
        Thumb.Press(AnyPlace());
        if (isInterrupted && !BaseGameMode::Pause)
            Interrupt();
        if (Any(4) == 0) {
            const Aim aim = AnyPlace();
            for (int frames = Any(20); frames > 0; --frames)
                Thumb.MoveTowards(aim, 2 * Finger::ThumbSpeed);
        }
        Thumb.Lift();
    }

private:
    std::mt19937 _random{static_cast<unsigned>(Options.Seed.value_or(0))};
};

std::vector<GameModes> GamesWithPlayers()
{
    std::vector<GameModes> games;
    for (const auto& [game, maker] : Player::All())
        games.push_back(game);
    return games;
}

} // namespace

TEST_F(LevelWorld, EveryListedGameHasAPlayer)
{
    Start(GameModes::FindDifferences);
    for (const auto& [game, config] : GameModeConfigs::Instance().GameModes())
        EXPECT_TRUE(Player::All().contains(game)) << NameOf(game);
}

TEST_F(LevelWorld, StarsStartWhereAPointOfTheLevelIsSeen)
{
    Start(GameModes::FindDifferences);
    const Vector3 inLevel(0.1f, 0.2f, 0);
    SceneObject& stars = SceneObject::Create("Stars").SetLayer(Ambrell::UI::LayerManager::Page());
    stars.SetPosition(GetStarFxPosition(inLevel));
    EXPECT_LT(glm::distance(Aim(stars).OnScreen(), Aim(inLevel).OnScreen()), 0.5f);
}

TEST_P(CommonTest, ItsModeFitsItsSettings)
{
    Start();
    EXPECT_EQ(NameOf(GameModeConfigs::GetModeConfig(GetParam())->GameMode()), NameOf(GetParam()));
    EXPECT_EQ(Mode().GameModeName(), NameOf(GetParam())) << "the mode's \"GameModes\" in the scene";
}

// With "--level KIND:OPTION" in SKYQUAY_OPTIONS only that option is played.
TEST_P(CommonTest, EveryOptionIsWon)
{
    int option = Options.Level ? Options.Level->Option : 0;
    do {
        SCOPED_TRACE("option " + std::to_string(option));
        Start(option);
        Win();
        Step(45);
        EXPECT_THAT(Heard("level"), ElementsAre("completed"));
    } while (!Options.Level && ++option < OptionsCount());
}

TEST_P(CommonTest, ItIsWonInSpiteOfPauses)
{
    Start();
    int pauses = 0;
    std::int64_t next = Clock::Frame() + 10;
    AfterFrame = [&] {
        if (Clock::Frame() < next || Thumb.IsDown() || BaseGameMode::Pause || Mode().IsCompleted())
            return;
        Interrupt();
        // Ever rarer, so that some fall into the late stages of a long level.
        next = Clock::Frame() + (30 << ++pauses) + Any(30);
    };
    Win();
    EXPECT_GT(pauses, 0) << "the player never lifts the finger, or wins within ten frames";
}

TEST_P(CommonTest, ItIsWonAfterARestart)
{
    Start();
    PlayFor(60);
    Mode().RestartWithoutUi();
    WaitForPlay();
    Win();
}

TEST_P(CommonTest, NothingIsLeftAfterAWinOrASkipAtAnyMoment)
{
    // What the game is like without a level.
    const float shadowDistance = Sun::ShadowDistance();
    LevelWorld::Start(GameModes::FindDifferences);
    const Activity empty = UnloadLevel();
    EXPECT_EQ(empty.ShadowDistance, shadowDistance);

    Start();
    KeepEndFromPage();
    const std::int64_t start = Clock::Frame();
    Win();
    const int third = static_cast<int>(Clock::Frame() - start) / 3 + 1;
    ExpectNothingLeft(empty);

    for (const int moment : {Any(third), third + Any(third), 2 * third + Any(third)}) {
        const int option = Any(OptionsCount());
        SCOPED_TRACE("option " + std::to_string(option) + ", skipped in frame " + std::to_string(moment));
        Start(option);
        KeepEndFromPage();
        PlayFor(moment);
        Mode().PauseGame();
        Step(5);
        Mode().Skip().Forget();
        Thumb.WaitUntil([] { return Mode().IsCompleted(); });
        ExpectNothingLeft(empty);
    }
}

TEST_P(CommonTest, RandomTouchesDoNoHarm)
{
    constexpr int TouchesInALevel = 500;
    int touches = 0;
    for (int option = 0; touches < 4 * TouchesInALevel; option = (option + 1) % OptionsCount()) {
        Start(option);
        KeepEndFromPage();
        // Some come after the level's end, too.
        for (int left = TouchesInALevel; left > 0; --left, ++touches) {
            TouchAnywhere(left % 100 == 99);
            if (Mode().IsCompleted() || Mode().IsDefeat())
                left = std::min(left, 50);
        }
    }
}

// With "--level KIND:OPTION" in SKYQUAY_OPTIONS that option is played; "--seed" there gives other touches.
TEST_P(CommonTest, ItComesToAnEndAfterRandomTouches)
{
    // The options are known only while the game runs.
    Start();
    Start(Options.Level ? Options.Level->Option : Any(OptionsCount()));
    KeepEndFromPage();
    try {
        for (int turns = 0; turns < 3; ++turns) {
            PlayFor(Any(2) * Any(600));
            Drive(std::string(Any(2) ? "ads Complete " : "ads Failed ") + std::to_string(Any(60)));
            for (int touches = Any(Any(2) ? 20 : 400); touches > 0; --touches)
                TouchAnywhere(Any(100) == 0);
            Drive("ads Complete");
        }
        Win();
    } catch (const std::runtime_error& error) {
        // The touches may have spoilt it.
        EXPECT_TRUE(Mode().IsDefeat()) << error.what();
    }
}

INSTANTIATE_TEST_SUITE_P(MiniGames, CommonTest, testing::ValuesIn(GamesWithPlayers()),
                         [](const auto& game) { return NameOf(game.param); });

} // namespace Tarmora::Test
