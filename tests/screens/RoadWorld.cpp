/*
 * Runs the whole game inside a test, on an asset folder made of links to the real assets with a
 * few files written in their place. The constructor prepares that folder and the default settings;
 * a launch then writes Loops and Tuning to the remote configuration file and creates the game.
 * From there a test moves the game on by stepping frames, and the waiting methods step until a
 * condition holds. Touches go in through the input feed, and results are read from scene objects,
 * save files and collected reports. Changes to Loops or Tuning count from the next launch.
 */
#include "tests/screens/RoadWorld.h"

#include "app/ObjectSearch.h"
#include "base/Text/Text.h"
#include "core/config/JsonHelper.h"
#include "core/progress/LevelController.h"
#include "core/publisher/QuorvikGameConfig.h"
#include "core/saves/SaveManager.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Files.h"
#include "engine/platform/Input.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"
#include "tests/LogTexts.h"
#include "tests/RunOrThrow.h"
#include "ui/views/BasePage.h"
#include "ui/widgets/BaseButton.h"

#include <filesystem>

namespace Tarmora::Test
{

using namespace Engine;
using Ambrell::UI::PageManager;

namespace
{

void Write(const std::filesystem::path& path, std::string_view text)
{
    // It may be a link to one of the game's own files.
    std::filesystem::remove(path);
    ASSERT_TRUE(Files::Replace(path, text));
}

// Goes one level deep: a folder inside is linked whole. Names already present are skipped, which
// lets the caller put real folders there first.
void LinkAll(const std::filesystem::path& from, const std::filesystem::path& to)
{
    std::filesystem::create_directory(to);
    for (const auto& entry : std::filesystem::directory_iterator(from))
        if (!exists(to / entry.path().filename()))
            create_symlink(entry.path(), to / entry.path().filename());
}

// The game's own assets, with other mini-games.
void MakeAssets()
{
    // Absolute, because a relative link target would be resolved from the folder that holds the
    // link.
    const std::filesystem::path own = std::filesystem::absolute(Files::AssetFolder());
    const std::filesystem::path folder = Files::DataFolder() + "/assets";
    create_directories(folder);
    // LevelsConfig, UI and UI/Popup must be real folders before their parents are linked. As links
    // they would lead Write into the game's own assets.
    LinkAll(own / "LevelsConfig", folder / "LevelsConfig");
    create_directory(folder / "UI");
    LinkAll(own / "UI/Popup", folder / "UI/Popup");
    LinkAll(own / "UI", folder / "UI");
    LinkAll(own, folder);
    Write(folder / "Scenes.json", R"(["/Scenes/Splash", "/Scenes/Main", "/Scenes/MainMenu", "/Door", "/Wall"])");
    Write(folder / "Wall.json", R"({"objects": [{"name": "Wall"}]})");
    Write(folder / "Door.json", R"({"objects": [
        {"name": "Camera", "position": [0, 0, -5], "components": [
            {"type": "Engine.Camera", "_isMain": true, "_layers": ["Default"]},
            {"type": "Ambrell.UI.UICamera", "_raycastType": "Physics3D"}]},
        {"name": "Door", "components": [
            {"type": "Engine.BoxCollider", "_size": [20, 20, 1]}, {"type": "Hall.DoorMode", "GameModes": "Runner"}]}]})");
    // Four empty options give the indexes 0 to 3, so OpenDoor, which is 3, is the last of them.
    Write(folder / "LevelsConfig/GameModeConfigs.json", R"({"type": "Tarmora.GameModeConfigs", "_gameModes": {
        "Runner": {"type": "Tarmora.DefaultGameModeConfig", "_gameMode": "Runner", "_scene": "Door",
                   "_options": [{}, {}, {}, {}]},
        "Wrapping": {"type": "Tarmora.DefaultGameModeConfig", "_gameMode": "Wrapping", "_scene": "Wall"}}})");
    Files::SetAssetFolder(folder);
}

} // namespace

RoadWorld::RoadWorld()
{
    Platform::Reset();
    Screen::SetSize(540, 960);
    // Door.json names this class, so it has to be registered before that scene is loaded.
    ComponentTypes::Add<Hall::DoorMode>();
    MakeAssets();

    Loops = {Loop(CharacterType::Lady, "..r..", {RewardType::WomensHat}), Loop(CharacterType::Rock, "...")};
    Tuning.RateUsLoop = Tuning.StartingBannerLevel = -1;
    Tuning.TaskViewType = TaskViewType::TopAndMiddle;
    Tuning.ShowSkipButton = true;
}

// Ends the game first, so that errors logged while it shuts down count too.
RoadWorld::~RoadWorld()
{
    Quit();
    EXPECT_THAT(Errors(), testing::IsEmpty());
    Platform::Reset();
}

// A letter without a meaning of its own, such as '.', gives Runner with option 0. "..r.." thus
// makes five levels, of which only index 2 has IsReward set.
SettingModel RoadWorld::Loop(CharacterType character, std::string_view levels, std::vector<RewardType> keepsakes)
{
    SettingModel loop;
    loop.CharacterType = character;
    for (const char level : levels)
        loop.LevelData.push_back({.GameMode = level == 'x' ? GameModes::Wrapping : GameModes::Runner,
                                  .OptionIndex = level == 'o' ? Hall::DoorMode::OpenDoor : 0,
                                  .IsReward = level == 'r'});
    for (const RewardType keepsake : keepsakes)
        loop.Rewards.push_back({.Type = keepsake});
    return loop;
}

// Changes the first match only. The piece must occur, or replace throws std::out_of_range. Write
// puts a real file in place of the link, so the game's own template keeps its text.
void RoadWorld::AmendPopup(const std::string& name, std::string_view piece, std::string_view replacement)
{
    const std::string path = Files::AssetFolder() + "/UI/Popup/" + name + ".json";
    std::string text = Files::Read(path).Bytes;
    Write(path, text.replace(text.find(piece), piece.size(), replacement));
}

// Save files are left alone, so a second launch in one test goes on from what the first has saved.
void RoadWorld::Launch(const std::optional<Skyquay::LevelChoice>& level)
{
    Quit();
    QuorvikGameConfig remote;
    remote.LevelsList = ToJson(JsonHelper::Wrapper<SettingModel>{Loops});
    remote.GameConfig = ToJson(Tuning);
    remote.GameMechanicsConfig = ToJson(JsonHelper::Wrapper<GameMechanicsData>{{{GameModes::Runner, true}}});
    Write(Files::DataFolder() + "/RemoteConfig.json", ToJson(remote));
    // Drops what the last game reported, its shutdown included, before the new one can report
    // anything.
    Reports::Take();
    _reports.clear();
    _game.emplace(level);
}

void RoadWorld::Start()
{
    Launch();
    WaitForMenu();
}

void RoadWorld::StartAlone(int option) { Launch(Skyquay::LevelChoice{GameModes::Runner, option}); }

void RoadWorld::Step(int frames)
{
    // One frame per command, so that AfterFrame sees each frame and not just the last.
    for (int i = 0; i < frames; ++i) {
        Drive("step 1");
        if (AfterFrame)
            AfterFrame();
    }
}

void RoadWorld::WaitUntil(const Condition& isSo)
{
    // The condition is tried before the first step, so one that already holds costs no frame.
    for (int frames = 0; !isSo(); ++frames) {
        if (frames == 1800)
            throw std::runtime_error("The game is stuck");
        Step(1);
    }
}

LevelData RoadWorld::SavedPlace() { return SaveManager::Read<LevelData>(LevelController::Path()).value(); }
PlayerData::Model RoadWorld::SavedPlayer() { return SaveManager::Read<PlayerData::Model>(PlayerData::Path()).value(); }

bool RoadWorld::IsInMenu()
{
    return PageManager::IsOpened<Ambrell::UI::IMainPage>() && Count("Ambrell.UI.Blocker") == 0;
}
void RoadWorld::WaitForMenu() { WaitUntil(IsInMenu); }

// HasHeard uses up the "play" reports it finds, so the next call waits for a later level. A report
// that has not been taken yet ends the wait at once.
void RoadWorld::WaitForPlay()
{
    WaitUntil([this] { return HasHeard("play"); });
}

std::string RoadWorld::Drive(const std::string& command) { return Skyquay::RunOrThrow(_driver, command); }

void RoadWorld::Tap(Vector2 point)
{
    // The feed counts y from the bottom: on a height of 960, 200 from the top becomes 760.
    point.y = static_cast<float>(Screen::Height()) - point.y;
    InputFeed::TouchBegan(0, point);
    Step(2);
    InputFeed::TouchEnded(0, point);
    Step(1);
}

void RoadWorld::Press(const std::string& name)
{
    // Searched afresh in each frame, as the button may not exist yet. If several match, the last
    // enabled one decides; without a place on the screen the wait goes on.
    std::optional<Vector2> place;
    WaitUntil([&] {
        for (const Ref<SceneObject>& object : Skyquay::FindObjects(name, Search::ActiveOnly))
            if (dynamic_cast<Component&>(*object->Get<Ambrell::UI::IClickable>()).IsEnabled())
                place = Skyquay::PlaceOnScreen(*object);
        return place.has_value();
    });
    Tap(*place);
}

void RoadWorld::Play()
{
    Press(PageManager::BaseMainPage()->Object().Find<Ambrell::UI::BaseButton>()->Object().Path());
    WaitForPlay();
}

Ref<Hall::DoorMode> RoadWorld::Door()
{
    const Ref<Scene> scene = Scene::Named("Door");
    return scene ? scene->Find<Hall::DoorMode>() : Ref<Hall::DoorMode>();
}

std::size_t RoadWorld::Count(std::string_view name) { return Skyquay::FindObjects(name, Search::ActiveOnly).size(); }
SceneObject& RoadWorld::Seen(std::string_view name) { return *Skyquay::FindObjects(name, Search::ActiveOnly).at(0); }
std::string RoadWorld::TextOf(std::string_view name) { return Seen(name).Find<Ambrell::UI::Text>()->Value(); }

// Takes out the reports of this event and leaves the others for later calls. After "play",
// "share", "play", asking for "play" gives two values and "share" stays.
std::vector<std::string> RoadWorld::Heard(std::string_view event)
{
    std::ranges::move(Reports::Take(), std::back_inserter(_reports));
    std::vector<std::string> values;
    std::erase_if(_reports, [&](const Report& report) {
        if (report.Event != event)
            return false;
        // A report without values, or whose first value is not text, still counts, as an empty
        // string. HasHeard relies on this.
        const auto* text = report.Values.empty() ? nullptr : std::get_if<std::string>(&report.Values[0].second.Value);
        values.push_back(text ? *text : "");
        return true;
    });
    return values;
}

std::vector<std::string> RoadWorld::Errors() { return LogTexts::Errors(); }

} // namespace Tarmora::Test
