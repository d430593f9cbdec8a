/*
 * Plays levels of one made-up scene through the driver and checks which level comes after a win, a
 * loss and a restart. The fixture writes the scene and the list of modes into the asset folder,
 * LevelRun starts a level from them, and DoorMode ends it in the way its option says. Loads and
 * endings leave reports, and Story strings their values together, so the order of the words is the
 * order of events.
 */
#include "app/LevelRun.h"

#include "app/Driver.h"
#include "app/Game.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Values.h"
#include "engine/platform/Reports.h"
#include "tests/engine/objects/AssetFolder.h"

#include <gtest/gtest.h>

namespace Hall
{

using namespace Engine;

// A level that a press ends: won, lost, or begun anew, by its option. Option 3 is won before it begins.
class DoorMode final : public Tarmora::BaseGameMode
{
public:
    void Load(int optionIndex) override
    {
        _option = optionIndex;
        Reports::Add("load", {{"option", optionIndex}});
    }
    void OnLoaded() override
    {
        // Ends the level without a press, so that a test can see the next level follow with no
        // tap.
        if (_option == 3)
            Complete();
    }

private:
    void OnPointerPressed() override
    {
        if (_option == 0)
            Complete();
        else if (_option == 1)
            OnDefeat();
        else
            RestartWithoutUi();
    }

    int _option = -1;
};

struct LevelRunTest : AssetFolder
{
    LevelRunTest()
    {
        Skyquay::Game::RegisterClasses();
        // The scene names this class as text, which can be resolved only once the class is
        // registered.
        ComponentTypes::Add<DoorMode>();
        Write("Scenes.json", R"(["/Scenes/Door"])");
        Write("Scenes/Door.json", R"({"objects": [
            {"name": "Camera", "position": [0, 0, -5], "components": [{"type": "Engine.Camera"}]},
            {"name": "Door", "components": [{"type": "Engine.BoxCollider"}, {"type": "Hall.DoorMode"}]}]})");
        Write("LevelsConfig/GameModeConfigs.json", R"({"type": "Tarmora.GameModeConfigs", "_gameModes": {
            "Runner": {"type": "Tarmora.DefaultGameModeConfig", "_scene": "Door", "_options": [{}, {}, {}, {}]}}})");
    }

    // What happened, without its times.
    std::string Story()
    {
        std::string story;
        for (const Report& report : Reports::Take())
            for (const auto& [name, value] : report.Values)
                story += std::visit(
                    [](const auto& held) -> std::string {
                        // Text and whole numbers are kept, and other kinds add nothing. A load
                        // with option 3 gives just "3 ", as the report's own name isn't among its
                        // values.
                        if constexpr (std::is_same_v<std::decay_t<decltype(held)>, std::string>)
                            return held + " ";
                        else if constexpr (std::is_same_v<std::decay_t<decltype(held)>, std::int64_t>)
                            return std::to_string(held) + " ";
                        return "";
                    },
                    value.Value);
        return story;
    }

    Skyquay::Driver Driver;
};

TEST_F(LevelRunTest, LevelsFollowEachOther)
{
    Reports::Take();
    EXPECT_FALSE(Skyquay::LevelRun::CanPlay({Tarmora::GameModes::DutyFree, 0}));
    // The four options are numbered 0 to 3.
    EXPECT_FALSE(Skyquay::LevelRun::CanPlay({Tarmora::GameModes::Runner, 4}));
    ASSERT_TRUE(Skyquay::LevelRun::CanPlay({Tarmora::GameModes::Runner, 3}));
    Skyquay::LevelRun::Start({Tarmora::GameModes::Runner, 3});
    Driver.Run("step 100");
    // Option 3 wins by itself, and after the last option comes the first, so 0 is loaded next.
    EXPECT_EQ(Story(), "3 completed 0 ");
    const std::size_t objects = Scene::CountObjects();

    Driver.Run("tap Door");
    Driver.Run("step 100");
    EXPECT_EQ(Story(), "completed 1 ");
    Driver.Run("tap Door");
    Driver.Run("step 5");
    // A loss loads the same option again.
    EXPECT_EQ(Story(), "defeat 1 ");
    // Levels that are over must not leave objects behind.
    EXPECT_EQ(Scene::CountObjects(), objects);
}

TEST_F(LevelRunTest, ARestartBringsTheSameLevel)
{
    Skyquay::LevelRun::Start({Tarmora::GameModes::Runner, 2});
    Driver.Run("step 5");
    // Drops the report of the first load, so that the 2 below comes from the restart.
    Reports::Take();
    Driver.Run("tap Door");
    Driver.Run("step 5");
    EXPECT_EQ(Story(), "restart 2 ");
}

} // namespace Hall
