// Long runs, which are started by hand:
//
//     SKYQUAY_SEED=3 SKYQUAY_LOOP=8 SKYQUAY_TOUCHES=250000 build/sanitize/skyquay-tests \
//         --gtest_also_run_disabled_tests --gtest_filter='RoughHandling*Touches*'
//     SKYQUAY_KILLS=200 build/play/skyquay-tests --gtest_also_run_disabled_tests --gtest_filter='RoughHandling*Kill*'
//
// With SKYQUAY_FILM (tests/minigames/Film.h) the touches leave a picture of each level that doesn't come to an end.

#include "core/config/GameConfig.h"
#include "core/config/JsonHelper.h"
#include "core/config/SceneLoader.h"
#include "core/modes/BaseGameMode.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/publisher/QuorvikGameConfig.h"
#include "core/saves/SaveManager.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/Random.h"
#include "engine/platform/Reports.h"
#include "tests/journey/JourneyWorld.h"

#include <csignal>
#include <cstdlib>
#include <iostream>
#include <random>
#include <sys/mman.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using testing::IsEmpty;

int FromEnvironment(const char* name, int otherwise)
{
    const char* value = std::getenv(name);
    return value ? std::stoi(value) : otherwise;
}

// How far the player has come.
struct Progress
{
    int Level = 0;
    int Loop = 0;
    int Stars = 0;
    std::size_t Keepsakes = 0;

    static Progress InGame()
    {
        return {LevelController::GlobalLevel(), LevelController::LevelLoop(), PlayerData::Stars(),
                PlayerData::Rewards().size()};
    }
    static Progress InFiles()
    {
        const LevelData road = SaveManager::Read<LevelData>(LevelController::Path()).value();
        const PlayerData::Model player = SaveManager::Read<PlayerData::Model>(PlayerData::Path()).value();
        return {road.GlobalLevel + 1, road.LevelLoop, player.Stars, player.Rewards.size()};
    }

    // Keepsakes end with their loop, and only they cost stars.
    void ExpectNothingLostOf(const Progress& before) const
    {
        EXPECT_GE(Level, before.Level);
        if (Loop == before.Loop)
            EXPECT_GE(Keepsakes, before.Keepsakes);
        if (Keepsakes <= before.Keepsakes)
            EXPECT_GE(Stars, before.Stars);
    }
};

class RoughHandlingTest : public JourneyWorld
{
protected:
    RoughHandlingTest() { Random::Seed(static_cast<std::uint64_t>(_seed)); }

    // The game's random numbers are left alone.
    int Any(int below) { return static_cast<int>(_random() % static_cast<unsigned>(below)); }

    // --- Random touches ---

    // With an odd seed the game asks for the internet before advertisements.
    void LaunchInLoop(int loop)
    {
        Launch();
        GoToMenu();
        LevelController::SetLevel(loop, 0);
        GameData tuning = GameConfig::Instance().GameData();
        tuning.ShowPopupInternetConnection = _seed % 2 == 1;
        QuorvikGameConfig remote;
        remote.GameConfig = ToJson(tuning);
        remote.LevelsList = ToJson(JsonHelper::Wrapper<SettingModel>{SceneLoader::Instance().AllModesList()});
        remote.GameMechanicsConfig = ToJson(JsonHelper::Wrapper<GameMechanicsData>{{{GameModes::FindPair, true}}});
        ASSERT_TRUE(Files::Replace(Files::DataFolder() + "/RemoteConfig.json", ToJson(remote)));
        Launch();
        GoToMenu();
    }

    // In a level the top row has few of them, or none would last for long.
    Aim AnyPlace()
    {
        const int top = Traveller::IsInLevel() && Any(20) > 0 ? 200 : 0;
        return Aim::Share(static_cast<float>(Any(1001)) / 1000, static_cast<float>(top + Any(1001 - top)) / 1000);
    }

    void TouchAnywhere()
    {
        Thumb.Press(AnyPlace());
        if (Any(8) == 0) {
            const Aim aim = AnyPlace();
            for (int frames = Any(16); frames > 0; --frames)
                Thumb.MoveTowards(aim, 3 * Finger::ThumbSpeed);
        }
        // A call comes in, which cancels the touch.
        if (Any(200) == 0) {
            Application::SetFocus(false);
            Thumb.Wait(Any(10));
            Application::SetFocus(true);
        }
        Thumb.Lift();
    }

    void Disturb()
    {
        const std::string outcomes[] = {"Complete", "Complete", "Skipped", "Failed", "Unavailable"};
        switch (Any(100)) {
        case 0:
            Drive("ads " + outcomes[Any(5)] + " " + std::to_string(Any(2) * Any(60)));
            break;
        case 1:
            Drive(Any(2) ? "network on" : "network off");
            break;
        case 2:
            Drive("back");
            break;
        }
    }

    // From whatever the touches have left. They may have lost the level already; if it doesn't come to an end, the test
    // fails, and goes on by skipping it.
    void FindWayOn()
    {
        Drive("ads Complete");
        Drive("network on");
        const int level = LevelController::GlobalLevel();
        const auto isPast = [level] { return LevelController::GlobalLevel() != level; };
        while (!isPast()) {
            Guest.GoUntil([&] { return isPast() || Traveller::IsInLevel(); });
            try {
                Guest.GoUntil([] { return !Traveller::IsInLevel(); });
            } catch (const std::runtime_error& error) {
                Thumb.Lift();
                if (Scene::Active().Find<BaseGameMode>()->IsDefeat()) {
                    std::cout << LevelName() << " is lost" << std::endl;
                } else {
                    ADD_FAILURE() << LevelName() << ": " << error.what();
                    if (Film)
                        Drive("shot " + std::string(std::getenv("SKYQUAY_FILM")) + "/" + LevelName() + ".png");
                    Thumb.Tap("GamePlayPage/Skip");
                }
                Thumb.WaitUntil([] { return !Traveller::IsInLevel(); });
            }
        }
    }

    // --- Kills ---

    // In a process of its own: checks what it finds, then plays on, and notes what is saved, until it is killed.
    [[noreturn]] void PlayUntilKilled(Progress& saved, int readyPipe)
    {
        try {
            Launch();
            Guest.GoUntil(&Traveller::IsInMenu);
            Progress::InGame().ExpectNothingLostOf(saved);
            EXPECT_LT(LevelController::LevelNumber(),
                      SceneLoader::Instance().CountLevelsInCycle(LevelController::LevelLoop()));
            AfterFrame = [&] {
                saved = Progress::InFiles();
                if (Traveller::IsInLevel() || Traveller::IsInMenu())
                    EXPECT_EQ(saved.Level, LevelController::GlobalLevel());
                EXPECT_THAT(Logged(), IsEmpty());
                if (HasFailure())
                    throw std::runtime_error("at " + LevelName());
            };
            Thumb.Wait(1);
            close(readyPipe);
            Guest.GoUntil([] { return false; });
        } catch (const std::exception& error) {
            std::cout << error.what() << std::endl;
        }
        std::_Exit(1);
    }

private:
    const int _seed = FromEnvironment("SKYQUAY_SEED", 0);
    std::mt19937 _random{static_cast<unsigned>(_seed)};
};

} // namespace

TEST_F(RoughHandlingTest, DISABLED_RandomTouchesDoNoHarmAndLeaveAWayOn)
{
    const int touchesInALevel = FromEnvironment("SKYQUAY_TOUCHES_IN_A_LEVEL", 2000);
    const int touches = FromEnvironment("SKYQUAY_TOUCHES", 1'000'000);
    LaunchInLoop(FromEnvironment("SKYQUAY_LOOP", 0));
    std::ptrdiff_t videos = 0;
    for (int done = 0; done < touches;) {
        const int level = LevelController::GlobalLevel();
        const std::string name = LevelName();
        for (int left = touchesInALevel; left > 0 && LevelController::GlobalLevel() == level; --left, ++done) {
            TouchAnywhere();
            Disturb();
        }
        videos += std::ranges::count_if(Reported(), [](const Report& report) {
            return report.Event == "rewarded video" && report.ToJson().find("skip_level") == std::string::npos;
        });
        if (LevelController::GlobalLevel() == level)
            FindWayOn();
        Reported();
        EXPECT_THAT(Logged(), IsEmpty()) << name;
        std::cout << done << " touches after " << name << std::endl;
    }
    EXPECT_GT(videos, 0) << "no offer was taken";
}

TEST_F(RoughHandlingTest, DISABLED_AKillLosesNothingThatWasSaved)
{
    void* const shared = mmap(nullptr, sizeof(Progress), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    ASSERT_NE(shared, MAP_FAILED);
    Progress& saved = *new (shared) Progress;
    // Made now, so that all the processes have the same.
    Files::DataFolder();

    // The last start only checks the kill before it.
    for (int start = 0, kills = FromEnvironment("SKYQUAY_KILLS", 200); start <= kills; ++start) {
        int ready[2];
        ASSERT_EQ(pipe(ready), 0);
        const pid_t game = fork();
        ASSERT_GE(game, 0);
        if (game == 0) {
            Random::Seed(static_cast<std::uint64_t>(start));
            PlayUntilKilled(saved, ready[1]);
        }
        close(ready[1]);
        // Some are killed while they start.
        const bool waitsForMenu = start == kills || Any(10) > 0;
        if (char nothing = 0; waitsForMenu)
            ASSERT_EQ(read(ready[0], &nothing, 1), 0);
        close(ready[0]);
        std::this_thread::sleep_for(std::chrono::milliseconds(Any(waitsForMenu ? 2000 : 100)));
        kill(game, SIGKILL);
        int status = 0;
        waitpid(game, &status, 0);
        ASSERT_TRUE(WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL) << "start " << start << " ended by itself";
        std::cout << "killed at level " << saved.Level << " with " << saved.Stars << " stars" << std::endl;
    }
    munmap(shared, sizeof(Progress));
}

} // namespace Tarmora::Test
