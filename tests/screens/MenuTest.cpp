/*
 * Runs the whole game from its launch through a scripted driver and checks the menu: the cover
 * over its loading, the way into a level and back, and the keepsakes on the shelves. Time passes
 * in frames, by Step and the driver's commands. The platform is reset once for each test and not
 * at each launch, so progress made before a second launch is still there after it.
 */
#include "app/Driver.h"
#include "app/Game.h"
#include "app/Options.h"
#include "base/Text/Text.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"
#include "screens/gameplay/GamePlayPage.h"
#include "screens/menu/CharacterPreview.h"
#include "screens/menu/MainPage.h"
#include "screens/menu/MainSceneController.h"
#include "screens/menu/ShelfCell.h"
#include "tests/LogTexts.h"

#include <gmock/gmock.h>

namespace Tarmora
{

namespace
{

using namespace Engine;
using Ambrell::UI::PageManager;
using testing::ElementsAre;
using testing::IsEmpty;

// The game as a player starts it.
struct MenuTest : testing::Test
{
    MenuTest()
    {
        Platform::Reset();
        Screen::SetSize(540, 960);
        // Drops what was logged so far, so that the check in the destructor judges this test
        // alone.
        Log::Take();
    }
    ~MenuTest() override
    {
        // The game goes first, so that errors logged while it shuts down are found too.
        Game.reset();
        EXPECT_THAT(LogTexts::Errors(), testing::IsEmpty());
    }

    void Launch()
    {
        // The old game has to be gone before the next is built. The assignment alone would
        // construct the new one while the old one still lives.
        Game.reset();
        Game = std::make_unique<Skyquay::Game>(std::nullopt);
    }
    void StartToMenu()
    {
        Launch();
        Step(180);
        // A failed ASSERT leaves only this helper, and the test that called it goes on.
        ASSERT_TRUE(PageManager::IsOpened<MainPage>());
    }
    void Play()
    {
        Driver.Run("tap PlayButton");
        Step(150);
        ASSERT_TRUE(PageManager::IsOpened<GamePlayPage>());
    }
    void GoHome()
    {
        PageManager::CloseLast();
        Step(150);
    }
    void Step(int frames) { Driver.Run("step " + std::to_string(frames)); }

    static SceneObject& Home() { return MainSceneController::Instance()->Object(); }
    static std::string Day()
    {
        return PageManager::GetPage<MainPage>()->Object().At("Top/Day")->Get<Ambrell::UI::Text>()->Value();
    }
    static std::vector<std::string> Shelf()
    {
        // Empty cells are skipped, so the names tell the order of the keepsakes but not which
        // cells they are in.
        std::vector<std::string> names;
        for (const Ref<ShelfCell>& cell : Home().FindAll<ShelfCell>())
            if (!cell->IsEmpty())
                names.push_back(cell->Item()->Object().Name());
        return names;
    }

    Skyquay::Driver Driver;
    std::unique_ptr<Skyquay::Game> Game;
};

} // namespace

TEST_F(MenuTest, TheSkyCoversEverythingAndTouchesDoNothingUntilTheMenuIsThere)
{
    Launch();
    // Either the splash scene covers the screen or the loading page does. That page may not exist
    // yet, and it covers only while it runs, stands at the origin and has a sky that isn't
    // transparent.
    const auto isSkyInView = [] {
        const auto page = PageManager::BaseLoadingPage();
        return Scene::Named("Splash") || (page && page->IsRunning() && page->Position2D() == Vector2(0) &&
                                          page->Object().At("Sky")->Get<SpriteRenderer>()->Color().A > 0);
    };
    int frames = 0;
    for (; !PageManager::IsOpened<MainPage>(); ++frames) {
        ASSERT_TRUE(isSkyInView()) << frames;
        ASSERT_LT(frames, 180);
        Driver.Run(frames % 2 == 0 ? "touch down 270 877" : "touch up");
        Step(1);
    }
    // The sky has to outlast the opening of the menu by at least 10 frames and be gone by 20, so
    // that no frame between them is bare.
    Step(10);
    EXPECT_TRUE(isSkyInView());
    Step(10);
    EXPECT_FALSE(isSkyInView());
    // A touch that had got through during loading could have opened something.
    EXPECT_TRUE(PageManager::IsStackEmpty());
    EXPECT_EQ(Day(), "Day 1");
}

TEST_F(MenuTest, TheRoomStaysUntilTheCoverIsDownAndIsBackOnTheNextDay)
{
    StartToMenu();
    Driver.Run("tap PlayButton");
    // The cover comes down between the 40th and the 55th frame after the tap. Before that the room
    // must still be seen, and after it the room is switched off.
    Step(40);
    EXPECT_TRUE(Home().IsActive());
    EXPECT_EQ(PageManager::GetPage<MainPage>()->Position2D(), Vector2(0));
    Step(15);
    EXPECT_FALSE(Home().IsActive());
    Step(100);

    LevelController::IncrementLevel();
    GoHome();
    EXPECT_TRUE(Home().IsActive());
    EXPECT_EQ(Day(), "Day 2");
}

TEST_F(MenuTest, ATapOnTheTravellerOrTheFloorStartsTheGame)
{
    for (const char* place : {"tap 240 500", "tap 60 740"}) {
        StartToMenu();
        Driver.Run(place);
        Step(150);
        EXPECT_TRUE(PageManager::IsOpened<GamePlayPage>()) << place;
    }
}

TEST_F(MenuTest, AKeepsakeLandsOnceAndStaysUntilTheLoopEnds)
{
    StartToMenu();
    Play();
    PlayerData::AddReward(CharacterType::Lady, RewardType::WomensHat, 0);
    EXPECT_THAT(Shelf(), IsEmpty());
    GoHome();
    EXPECT_THAT(Shelf(), ElementsAre("WomensHat"));
    // A second visit without a new keepsake must not put the hat there again.
    Play();
    GoHome();
    EXPECT_THAT(Shelf(), ElementsAre("WomensHat"));

    // A keepsake of another character is stored but not shown, so after the new start only the
    // Lady's two are on the shelves.
    PlayerData::AddReward(CharacterType::Rock, RewardType::RockerMask1, 0);
    PlayerData::AddReward(CharacterType::Lady, RewardType::LadiesHandbag, 0);
    StartToMenu();
    EXPECT_THAT(Shelf(), ElementsAre("WomensHat", "LadiesHandbag"));

    LevelController::IncrementLoop(false, false);
    Step(1);
    EXPECT_THAT(Shelf(), IsEmpty());
    EXPECT_EQ(PlayerData::CharacterType(), CharacterType::Rock);
    // One frame after the change of loop the old traveller must be gone already, not standing
    // beside the new one.
    EXPECT_EQ(Home().FindAll<CharacterPreview>().size(), 1u);
}

TEST_F(MenuTest, KeepsakesStandOnTheirShelvesAndAFullShelfKeepsNobodyWaiting)
{
    StartToMenu();
    int completed = 0;
    for (const RewardType type : {RewardType::GolfCup, RewardType::WomensHat, RewardType::AfricanDrum,
                                  RewardType::DastrelShoes, RewardType::VelmorCD})
        MainSceneController::Instance()->SetReward(type, true, [&] { ++completed; });
    // One of the five finds its shelf full and reports back at once, within SetReward. The other
    // four do so when they have landed.
    EXPECT_EQ(completed, 1);
    Step(32);
    EXPECT_EQ(completed, 5);
    for (const Ref<ShelfCell>& cell : Home().FindAll<ShelfCell>()) {
        // Item is used without asking whether the cell is empty, so the five keepsakes above have
        // to fill every cell. The lowest point of each mesh must meet the height of its cell.
        const Bounds bounds = cell->Item()->Object().Find<MeshRenderer>()->WorldBounds();
        EXPECT_NEAR(bounds.Min.y, cell->Object().Position().y, 0.005f);
    }
}

} // namespace Tarmora
