/*
 * Keeps the player's place as one LevelRoad in static state, which the methods read, move on and
 * save. A counted level or an ended loop moves the road itself, a jump builds a new one from
 * changed data, and LeadTo takes over one that was tried out beforehand. Two flags go with it:
 * _isTentative holds back saving until a level counts or a loop begins, and _hasOldKeepsakes marks
 * rewards that are still to be cleared. Init replaces the road, so it has to come before any use
 * of the place.
 */
#include "core/progress/LevelController.h"

#include "base/TextLocalizationCore/Texts.h"
#include "core/config/GameConfig.h"
#include "core/config/SceneLoader.h"
#include "core/progress/PlayerData.h"
#include "core/saves/SaveManager.h"
#include "engine/platform/Files.h"

#include <algorithm>

namespace Tarmora
{

std::string LevelController::Path() { return Engine::Files::DataFolder() + "/" + std::string(FileName); }

void LevelController::Init()
{
    std::optional<LevelData> saved = SaveManager::Read<LevelData>(Path());
    _road = LevelRoad(saved ? std::move(*saved) : LevelData());
    if (!saved)
        SaveData();
}

void LevelController::SaveData()
{
    if (!_isTentative)
        SaveManager::Save(Path(), _road.Data());
}

int LevelController::GlobalLevel() { return _road.Data().GlobalLevel + 1; }

bool LevelController::CanShowBanner()
{
    const int start = GameConfig::Instance().GameData().StartingBannerLevel;
    // A negative start means no banners at all. With a start of 3, the third level is the first to
    // have one.
    return start >= 0 && GlobalLevel() >= start && ShowBanner && !IsDebugLevel;
}

bool LevelController::IsValidCycle()
{
    const SceneLoader& loops = SceneLoader::Instance();
    const int next = LevelLoop() + 1;
    // After the last loop comes the first: with 5 loops, loop 4 asks about loop 0.
    return loops.CanBePlayed(next < SceneLoader::MaxCountLoops() ? next : 0);
}

LevelController::LevelStep LevelController::IncrementLevel()
{
    // Read before the road moves on, since the step reports both numbers.
    const int oldLevel = LevelNumber();
    _road.NextLevel();
    // A level has counted here, so the place is firm and the caller's SaveData writes it.
    _isTentative = false;
    // The keepsakes of the loop before are given up with their place.
    if (std::exchange(_hasOldKeepsakes, false))
        PlayerData::ClearRewardWithoutSave();
    return {LevelNumber(), oldLevel};
}

void LevelController::IncrementLoop(bool isVip, bool skipVip)
{
    _road.NextLoop(isVip, skipVip, PlayerData::CharacterType());
    BeginLoop();
}

void LevelController::BeginLoop()
{
    // Has to come first, or the SaveData below would do nothing.
    _isTentative = false;
    _hasOldKeepsakes = true;
    ChangedCycle();
    // In this order a process that ends in between loses no keepsake of a loop that isn't over.
    SaveData();
    PlayerData::ClearReward();
    _hasOldKeepsakes = false;
}

bool LevelController::CycleLevelsIsOver(int oldLevelNumber, int levelLoop)
{
    // Levels count from 0: in a loop of 10, number 9 is the last.
    return oldLevelNumber >= SceneLoader::Instance().CountLevelsInCycle(levelLoop) - 1;
}

CharacterType LevelController::GetNextCharacterCycle()
{
    return SceneLoader::Instance().GetCharacterType(_road.NextLoopIndex());
}

const SettingModel* LevelController::GetNextSettingData()
{
    return SceneLoader::Instance().GetSettingModel(_road.NextLoopIndex());
}

std::string LevelController::GetCharacterName(CharacterType characterType)
{
    const auto& names = Ambrell::Localization::Texts::CharactersNameDictionary;
    return names.ContainsKey(characterType) ? names[characterType] : std::string();
}

void LevelController::SetLevel(int cycle, int levelNumber)
{
    // A jump to the present place does nothing: the keepsakes stay and no ChangedCycle is raised.
    if (cycle != LevelLoop() || levelNumber != LevelNumber())
        JumpTo(cycle >= 0 && cycle < SceneLoader::MaxCountLoops() ? cycle : 0, levelNumber);
}

void LevelController::SelectGameMode(GameModes gameModes)
{
    const auto [loop, level] = SceneLoader::Instance().GetLevelData(gameModes);
    JumpTo(loop, level);
}

void LevelController::JumpTo(int loop, int level)
{
    const SceneLoader& loops = SceneLoader::Instance();
    // Starts from a copy, so that Day and GlobalLevel survive the jump.
    LevelData data = _road.Data();
    data.LevelLoop = loop;
    // In a loop of 10 levels, 12 becomes 9. A loop without levels gives 0.
    data.LevelNumber = std::clamp(level, 0, std::max(loops.CountLevelsInCycle(loop) - 1, 0));
    // The road works out from this list which loops have had their turn, so it must fit the new
    // place.
    data.CompletedCharacters = loops.GetCompletedCharacters(loop);
    data.AllCyclesCompleted = false;
    _road = LevelRoad(std::move(data));
    BeginLoop();
}

void LevelController::LeadTo(LevelRoad road, bool isNewLoop)
{
    _road = std::move(road);
    _isTentative = true;
    // Joined to the old value, so that a later step within the same loop doesn't forget keepsakes
    // still to be cleared.
    _hasOldKeepsakes |= isNewLoop;
}

void LevelController::LeaveMissingLevel()
{
    // Tried on a copy: if the place can stay, neither the road nor its flags change.
    if (LevelRoad road = _road; road.LeaveMissingLevel())
        LeadTo(std::move(road), true);
}

} // namespace Tarmora
