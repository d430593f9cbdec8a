/*
 * Fills the debug table with values, switches and actions that reach into the game's controllers.
 * Describe registers getters, setters and actions as callbacks, to be run when an entry is shown
 * or used. Some switches write straight to the game's static fields, while the jump and the
 * mini-game settings are first kept in this object and reach the game only with their action.
 * Actions that start a level go through StartLevel and are offered only while CanStartLevel holds.
 */
#include "debug/DebugOptions.h"

#include "core/config/GameData.h"
#include "core/config/LevelCycleConfig.h"
#include "core/config/SceneLoader.h"
#include "core/debug/DebugTable.h"
#include "core/progress/LevelController.h"
#include "core/saves/Settings.h"
#include "core/services/FPSMeter.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/Text.h"
#include "minigames/DutyRace/GameController.h"
#include "minigames/FoodDiscovery/GameController.h"
#include "minigames/MovingAroundSalon/GameController.h"
#include "minigames/SeatingPeople/GameMode.h"
#include "screens/AdsManager.h"
#include "screens/gameplay/GamePlayPage.h"
#include "screens/menu/MainPage.h"
#include "screens/wheel/WheelPage.h"
#include "ui/input/CameraManager.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePopup.h"
#include "ui/views/LayerManager.h"

#include <utility>

namespace Tarmora
{

using namespace Engine;
using Ambrell::UI::LayerManager;
using Ambrell::UI::PageManager;

namespace
{

constexpr const char* Invalid = "Invalid";

std::string CockroachCategoryDescription()
{
    // The text is padded to 173 characters, counted in code points because a Cyrillic letter takes
    // two bytes in UTF-8.
    constexpr std::size_t Length = 173;
    std::string text = "Количество тараканов распаковки еды (0 - нет тараканов, исключение - цикл рэпера, при значении "
                       "0 будет один таракан";
    return text.append(Length - ToCodePoints(text).size(), ' ');
}

// The page is open, no page is being opened, and neither a popup nor a message box lies over it.
template<class Page>
bool IsAtRestOn()
{
    return PageManager::IsOpened<Page>() && !PageManager::OpenInProgress() &&
           Ambrell::UI::PopupManager::IsStackEmpty() && !Ambrell::UI::MessageBoxManager::IsCloseValid();
}

bool CanStartLevel() { return DebugOptions::IsLevelPlayed() || IsAtRestOn<MainPage>(); }

// Starts the level at which the progress stands, from the menu or in place of the one that is played.
void StartLevel()
{
    if (DebugOptions::IsLevelPlayed())
        PageManager::GetPage<GamePlayPage>()->Reload(true);
    else
        PageManager::Open<GamePlayPage>();
}

void SetShowBanner(bool showBanner)
{
    LevelController::ShowBanner = showBanner;
    AdsManager::HideBanner();
}

// A level under way is loaded again with the new value; anywhere else only the flag changes.
void SetLowCamera(bool isLow)
{
    DutyRace::GameController::LowCamera = isLow;
    if (DebugOptions::IsLevelPlayed())
        StartLevel();
}

void ShowWheelOnStart()
{
    // Sets the last viewing back by the whole interval: with a Time of 60, at 12:00 it becomes
    // 11:00, so the wait has run out by the next start.
    WheelPage::SetLastViewed(Calendar::Utc() - std::chrono::minutes(WheelPage::ConfigData().Time));
    Application::Quit();
}

void DropProgress()
{
    // Deleting comes before the folder is closed, and quitting drops the old values that memory
    // still holds.
    Settings::Reset();
    // The rest of this frame could save what is still in memory.
    Files::CloseDataFolder();
    Application::Quit();
}

} // namespace

const std::shared_ptr<DebugOptions>& DebugOptions::Current()
{
    if (!_current)
        _current = std::make_shared<DebugOptions>();
    return _current;
}

bool DebugOptions::IsLevelPlayed()
{
    return IsAtRestOn<GamePlayPage>() && PageManager::GetPage<GamePlayPage>()->IsPlaying();
}

void DebugOptions::Describe(DebugTable& table)
{
    DescribeJump(table);
    DescribeMiniGames(table);
    DescribeSwitches(table);
    table.Category("Fortune wheel");
    table.Action("ShowWheelOnStart", &ShowWheelOnStart).EndingTheGame();
    table.Category("Progress");
    table.Action("DropProgress", &DropProgress).EndingTheGame();
}

// --- The jump ---

void DebugOptions::DescribeJump(DebugTable& table)
{
    table.Category("Cycle");
    // The callbacks hold this object, so it must live for as long as the table uses them.
    table.Value("CycleIndex", [this] { return CycleIndex(); }, [this](int index) { _cycleIndex = index; });
    table.Value("CycleName", [this] { return CycleName(); });
    table.Category("Level");
    table.Value("LevelIndex", [this] { return LevelIndex(); }, [this](int index) { _levelIndex = index; });
    table.Value("LevelName", [this] { return LevelName(); });
    table.Category("Levels control");
    table.Action("SetCycleAndLevel", [this] { SetCycleAndLevel(); });
}

// With -1 and a LevelLoop of 3 this gives 3; an entered 0 counts as a choice and gives 0.
int DebugOptions::CycleIndex() const { return _cycleIndex < 0 ? LevelController::LevelLoop() : _cycleIndex; }

int DebugOptions::LevelIndex() const { return _levelIndex < 0 ? LevelController::LevelNumber() : _levelIndex; }

std::string DebugOptions::CycleName() const
{
    const CycleData* const art =
        LevelCycleConfig::Instance().GetDataForCycle(SceneLoader::Instance().GetCharacterType(CycleIndex()));
    return art ? NameOf(art->CharacterType) : Invalid;
}

std::string DebugOptions::LevelName() const
{
    const std::optional<GameModes> game = SceneLoader::Instance().GetGameMode(CycleIndex(), LevelIndex());
    return game ? NameOf(*game) : Invalid;
}

void DebugOptions::SetCycleAndLevel() const
{
    LevelController::SetLevel(CycleIndex(), LevelIndex());
    // Listeners get the number read back from the controller, not the entered one. The entered
    // indices stay, so the fields keep showing them until a negative number is entered.
    LevelChange(LevelController::LevelNumber());
}

// --- Mini-games ---

void DebugOptions::DescribeMiniGames(DebugTable& table)
{
    table.Category("Select Debug Level Seating People");
    table.Variable("LevelType", _levelType);
    table.Action("AcceptSelectSeatingPeople", [this] { AcceptSelectSeatingPeople(); }).OnlyWhile(&CanStartLevel);

    table.Category("Food spreading settings");
    for (int number = 0; MovingAroundSalon::ProductType & product : _productTypes)
        table.Variable("ProductType" + std::to_string(++number), product);
    table.Action("Accept", [this] { Accept(); });

    table.Category("Insect in Food discovery mechanic");
    table.Value("CockroachCategoryDescription", &CockroachCategoryDescription).SortAt(-1);
    table.Value(
             "CountCockroach", [this] { return CountCockroach(); }, [this](int count) { _countCockroach = count; })
        .Between(0, 500);
    table.Value(
        "ShowScolopendra", [] { return FoodDiscovery::GameController::IsScolopendraActive; },
        [this](bool show) { _showScolopendra = show; });
    table.Action("SetCountCockroachOrShowScolopendra", [this] { SetCountCockroachOrShowScolopendra(); })
        .OnlyWhile(&CanStartLevel);
}

void DebugOptions::AcceptSelectSeatingPeople() const
{
    // Type and mode are set before the level starts, so that its loading finds them.
    SeatingPeople::GameMode::DebugLevelType = _levelType;
    LevelController::SelectGameMode(GameModes::SeatingPeople);
    StartLevel();
}

void DebugOptions::Accept() const
{
    // Each press adds four more products, the ones left at their default too, and starts no level.
    for (const MovingAroundSalon::ProductType product : _productTypes)
        MovingAroundSalon::GameController::ProductTypes.push(product);
}

int DebugOptions::CountCockroach() const
{
    // A count that the game holds goes before the waiting one: with 20 there, an entered 30 shows
    // only once the action has applied it.
    const int applied = FoodDiscovery::GameController::CountCockroach;
    return applied > 0 ? applied : _countCockroach;
}

void DebugOptions::SetCountCockroachOrShowScolopendra()
{
    // Hands over the waiting values and sets them back, so a second press without new entries
    // applies 0 and false.
    FoodDiscovery::GameController::CountCockroach = std::exchange(_countCockroach, 0);
    FoodDiscovery::GameController::IsScolopendraActive = std::exchange(_showScolopendra, false);
    // A level under way is loaded again without a new choice of mode; from the menu the food game
    // is chosen first.
    if (!IsLevelPlayed())
        LevelController::SelectGameMode(GameModes::FoodDiscovery);
    StartLevel();
}

// --- Switches ---

void DebugOptions::DescribeSwitches(DebugTable& table)
{
    table.Category("Ads");
    table.Variable("ShowInterstitial", LevelController::ShowInterstitial);
    table.Variable("ShowReward", LevelController::ShowRewardAds);
    table.Value("ShowBanner", [] { return LevelController::ShowBanner; }, &SetShowBanner);
    table.Category("Show UI");
    // In spite of its name, true shows it.
    table.Value("HideUI", [this] { return _showUI; }, [this](bool showUI) { SetShowUI(showUI); });
    table.Category("FPS");
    table.Value("ShowFPS", &FPSMeter::Show, &FPSMeter::SetShow);
    table.Category("Duty Race");
    table.Value("LowCamera", [] { return DutyRace::GameController::LowCamera; }, &SetLowCamera);
}

void DebugOptions::SetShowUI(bool showUI)
{
    _showUI = showUI;
    // Only the cameras of the three layers are switched; the pages themselves aren't touched. The
    // debug panel reads the page camera's state to hide its tab. A layer without a camera is
    // skipped.
    for (const int layer : {LayerManager::Page(), LayerManager::Popup(), LayerManager::MessageBox()})
        if (const Ref<Camera> camera = Ambrell::UI::CameraManager::GetCameraOn(layer))
            camera->SetEnabled(showUI);
}

} // namespace Tarmora
