// The debug panel's settings for four mini-games, on their way into the real levels.

#include "core/debug/DebugService.h"
#include "core/progress/LevelController.h"
#include "engine/graphics/Camera.h"
#include "minigames/FoodDiscovery/Insects/Cockroach.h"
#include "minigames/FoodDiscovery/Insects/Scolopendra.h"
#include "minigames/MovingAroundSalon/GameController.h"
#include "tests/minigames/LevelWorld.h"

namespace Tarmora::Test
{

namespace
{

// The panel's options must exist before the game does, so they are set up in the hook that runs
// ahead of it.
class MiniGameSettingsTest : public LevelWorld
{
    void BeforeGame() override { DebugService::Init(); }
};

} // namespace

TEST_F(MiniGameSettingsTest, TheSeatingGameStartsWithTheChosenLook)
{
    Start(GameModes::SeatingPeople);
    // Choosing a look changes nothing yet. The action after it starts the level again and marks it
    // as a debug level.
    Drive("debug LevelType OrangeWallAndCarpet");
    EXPECT_FALSE(LevelController::IsDebugLevel);
    Drive("debug AcceptSelectSeatingPeople");
    WaitForPlay();
    EXPECT_TRUE(LevelController::IsDebugLevel);
}

TEST_F(MiniGameSettingsTest, FourProductsAreQueuedInTheirOrder)
{
    using MovingAroundSalon::ProductType;
    Start(GameModes::FindDifferences);
    // The second and fourth product are left out. They stay in the queue as None, so that the
    // others keep their positions.
    Drive("debug ProductType1 Burger");
    Drive("debug ProductType3 Corn");
    Drive("debug Accept");
    const std::queue expected(std::deque{ProductType::Burger, ProductType::None, ProductType::Corn, ProductType::None});
    EXPECT_EQ(MovingAroundSalon::GameController::ProductTypes, expected);
}

TEST_F(MiniGameSettingsTest, TheInsectsComeWithTheReloadedLunch)
{
    Start(GameModes::FoodDiscovery);
    // The two values are just noted here; the action hands them over and loads the level anew,
    // which is why the test waits for play again.
    Drive("debug CountCockroach 7");
    Drive("debug ShowScolopendra true");
    Drive("debug SetCountCockroachOrShowScolopendra");
    WaitForPlay();
    // The insects needn't all be there when play begins, so the level is played until they are. It
    // must still be running then.
    PlayUntil([] { return FindAll<FoodDiscovery::Cockroach>().size() == 7 && Find<FoodDiscovery::Scolopendra>(); });
    EXPECT_FALSE(Mode().IsCompleted());
}

TEST_F(MiniGameSettingsTest, TheRaceIsLoadedAgainWithItsLowCamera)
{
    Start(GameModes::DutyRace);
    // Copied as a number, because the camera it comes from belongs to the level that is about to
    // be replaced. This switch reloads by itself, with no action to confirm it.
    const float height = Engine::Camera::Main()->Object().Position().y;
    Drive("debug LowCamera true");
    WaitForPlay();
    EXPECT_LT(Engine::Camera::Main()->Object().Position().y, height - 1);
}

TEST_F(MiniGameSettingsTest, TheWrappingGamesOwnActionsRestUnderAPopup)
{
    Start(GameModes::Wrapping);
    DebugService::ShowPanel();
    // Running an action closes the panel, also when it comes as a command.
    Drive("debug ApplyConfig");
    EXPECT_FALSE(DebugService::IsPanelVisible());

    Drive("tap Settings");
    Step(60);
    // Drive turns a refusal into an exception, so a greyed out action ends in runtime_error.
    EXPECT_THROW(Drive("debug CompleteStage"), std::runtime_error);
    EXPECT_THROW(Drive("debug ApplyConfig"), std::runtime_error);
}

TEST_F(MiniGameSettingsTest, TheSettingsEndWithTheGame)
{
    Start(GameModes::FindDifferences);
    // The list names entries with their values, so comparing it later covers settings that are not
    // named here.
    const std::string fresh = Drive("debug");
    for (const char* command :
         {"CountCockroach 7", "ShowScolopendra true", "SetCountCockroachOrShowScolopendra", "LowCamera true", "Accept"})
        Drive(std::string("debug ") + command);

    // A second start in the same process keeps statics unless they are cleared. The products are
    // such a static: Accept queued four, and none may be left for the next game.
    Start(GameModes::FindDifferences);
    EXPECT_EQ(Drive("debug"), fresh);
    EXPECT_TRUE(MovingAroundSalon::GameController::ProductTypes.empty());
}

} // namespace Tarmora::Test
