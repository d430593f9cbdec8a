/*
 * Starts the game straight in one mini-game. Start checks the choice, loads the main scene and
 * leaves the rest to the task Play. Play builds a list of levels with a single loop, gives it to
 * SceneLoader in place of the usual one, sets the progress to its beginning and opens the gameplay
 * page once everything for it is loaded.
 */
#include "app/SingleLevel.h"

#include "core/config/GameModeConfigs.h"
#include "core/config/LevelCycleConfig.h"
#include "core/config/RemoteController.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/progress/SceneInfo.h"
#include "engine/objects/DataWriter.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneList.h"
#include "engine/tasks/All.h"
#include "screens/gameplay/GamePlayPage.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePopup.h"

#include <algorithm>

namespace Skyquay::SingleLevel
{

using namespace Engine;
using namespace Tarmora;

namespace
{

// Runs before anything is loaded or changed. OnlyLoop relies on it, as it uses the mode's settings
// without looking for null.
void RequirePlayable(const LevelChoice& level)
{
    const std::string name = NameOf(level.Mode);
    const auto config = GameModeConfigs::GetModeConfig(level.Mode);
    if (!config)
        throw WrongOption(name + " has no settings: assets/LevelsConfig/GameModeConfigs.json lists where they are");
    if (config->Scene().BuildIndex() < 0)
        throw WrongOption("The scene of " + name + " isn't listed in assets/Scenes.json");
    // A count of 0 sets no limit, so any option passes. With a count of 3 the last is 2, and 3 is
    // refused.
    if (const int count = config->OptionsCount(); count > 0 && level.Option >= count)
        throw WrongOption(name + " has no option " + std::to_string(level.Option) + ": its last is " +
                          std::to_string(count - 1));
}

// Of the first loop that plays the level.
CharacterType CharacterOf(const LevelChoice& level)
{
    // Loops are searched in their order. A level that none of them plays gets the Lady.
    for (const SettingModel& loop : SceneLoader::Instance().AllModesList())
        for (const SettingLevelData& slot : loop.LevelData)
            if (slot.GameMode == level.Mode && SceneInfo::GetOptionIndex(slot) == level.Option)
                return loop.CharacterType;
    return CharacterType::Lady;
}

// As a sequence of loops comes from afar.
std::string OnlyLoop(const LevelChoice& level, CharacterType character)
{
    // The loop runs from the chosen option to the last: 2, 3 and 4 for option 2 of 5. Where the
    // count is 0, option + 1 as the end still leaves the chosen level.
    const int end = std::max(GameModeConfigs::GetModeConfig(level.Mode)->OptionsCount(), level.Option + 1);
    DataWriter json;
    json.BeginMap().Key("Items").BeginList().BeginMap();
    json.Key("CharacterType").Number(static_cast<std::int64_t>(character)).Key("LevelData").BeginList();
    for (std::int64_t option = level.Option; option < end; ++option)
        json.BeginMap()
            .Key("GameMode")
            .Number(static_cast<std::int64_t>(level.Mode))
            .Key("OptionIndex")
            .Number(option)
            .EndMap();
    return json.EndList().EndMap().EndList().EndMap().Json();
}

// The level is taken by value, since the task can go on after Start has returned and its reference
// is gone.
Task<> Play(LevelChoice level)
{
    using namespace Ambrell::UI;
    co_await RemoteController::Init();
    // This must be asked before SetLevelData, while SceneLoader still has the usual loops.
    const CharacterType character = CharacterOf(level);
    SceneLoader::Instance().SetLevelData(OnlyLoop(level, character));
    // The only loop begins with the chosen option, so that level is at 0, 0.
    LevelController::SetLevel(0, 0);
    PlayerData::SetCharacterType(character);

    // The menu would have read it by now; the victory's popup needs it.
    LevelCycleConfig::Instance();
    // Nothing waits for the pool; the page may open before it is filled.
    Recycler::PrePool().Forget();
    // The three load side by side, and the page opens only when all are done.
    co_await All(PageManager::Load<GamePlayPage>(), PopupManager::LoadAllAsync(), MessageBoxManager::LoadAllAsync());
    PageManager::Open<GamePlayPage>();
}

} // namespace

void Start(const LevelChoice& level)
{
    RequirePlayable(level);
    LevelController::ShowInterstitial = false;
    SceneList::Load(*SceneList::Named("Main")).SetActive();
    Play(level).Forget();
}

} // namespace Skyquay::SingleLevel
