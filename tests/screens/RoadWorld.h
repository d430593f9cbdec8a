#pragma once

#include "app/Driver.h"
#include "app/Game.h"
#include "app/Options.h"
#include "core/config/GameData.h"
#include "core/config/SettingModel.h"
#include "core/modes/BaseGameMode.h"
#include "core/progress/LevelData.h"
#include "core/progress/PlayerData.h"
#include "engine/platform/Reports.h"
#include "ui/views/View.h"

#include <functional>
#include <gmock/gmock.h>

namespace Hall
{

// A level that the test ends. It is the mini-game "Runner", with four options.
class DoorMode final : public Tarmora::BaseGameMode
{
public:
    // This one is won as it begins.
    static constexpr int OpenDoor = 3;

    int Option = -1;
    int Presses = 0;

private:
    void Load(int optionIndex) override { Option = optionIndex; }
    void OnLoaded() override
    {
        if (Option == OpenDoor)
            Complete();
    }
    void OnPointerPressed() override { ++Presses; }
};

} // namespace Hall

namespace Tarmora::Test
{

// The game as players get it, on a screen of 540 x 960, with doors for levels. "Wrapping" is listed too, with a scene
// that has no mini-game. An error in the log fails the test, unless the test takes it.
class RoadWorld : public testing::Test
{
protected:
    using Condition = std::function<bool()>;

    RoadWorld();
    ~RoadWorld() override;

    // A level for each letter: 'r' for a reward level, 'o' for an open door, 'x' for one that can't be loaded.
    static SettingModel Loop(CharacterType character, std::string_view levels, std::vector<RewardType> keepsakes = {});

    // These two come from afar at each start.
    std::vector<SettingModel> Loops;
    GameData Tuning;

    // Replaces a piece of text in a popup's template. Call it before the first start.
    static void AmendPopup(const std::string& name, std::string_view piece, std::string_view replacement);

    // Returns at once.
    void Launch(const std::optional<Skyquay::LevelChoice>& level = {});
    // With what has been saved; returns when the menu waits for the player.
    void Start();
    // As --level does.
    void StartAlone(int option);
    void Quit() { _game.reset(); }

    void Step(int frames);
    // Throws after half a minute.
    void WaitUntil(const Condition& isSo);
    void WaitForMenu();
    // Until the next level has begun.
    void WaitForPlay();
    template<class Popup>
    void WaitFor()
    {
        WaitUntil([] { return Popup::template Get<Popup>()->ViewState() == Ambrell::UI::ViewState::Opened; });
    }

    std::string Drive(const std::string& command);
    // In pixels from the top-left.
    void Tap(Engine::Vector2 point);
    // Waits until that button is in view and switched on.
    void Press(const std::string& name);
    // From the menu into a level.
    void Play();

    // What a new start would find.
    static LevelData SavedPlace();
    static PlayerData::Model SavedPlayer();

    static bool IsInMenu();
    // None between levels.
    static Engine::Ref<Hall::DoorMode> Door();
    // The active objects of that name or class.
    static std::size_t Count(std::string_view name);
    // The first of them, and what the first label on it or below it says.
    static Engine::SceneObject& Seen(std::string_view name);
    static std::string TextOf(std::string_view name);
    // The first value of each such report since the last call.
    std::vector<std::string> Heard(std::string_view event);
    static std::vector<std::string> Errors();

    bool HasHeard(std::string_view event) { return !Heard(event).empty(); }

    std::function<void()> AfterFrame;

private:
    Skyquay::Driver _driver;
    std::optional<Skyquay::Game> _game;
    std::vector<Engine::Report> _reports;
};

} // namespace Tarmora::Test
