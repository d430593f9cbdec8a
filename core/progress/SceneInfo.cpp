/*
 * Finds a scene that can be loaded for a place in the loops, and an option that fits a level's
 * mini-game. The search walks on a copy of the player's road, so LevelController doesn't see the
 * single steps. Only when a scene is found does it get the new place, in one go; if the search
 * runs out, the copy is dropped.
 */
#include "core/progress/SceneInfo.h"

#include "core/config/GameModeConfigs.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "engine/platform/Log.h"
#include "engine/platform/Text.h"

#include <algorithm>

namespace Tarmora
{

std::optional<Ambrell::SceneReference> SceneInfo::GetSceneReferenceByLevel(int loopIndex, int levelIndex)
{
    const SceneLoader& loops = SceneLoader::Instance();
    LevelRoad road = LevelController::Road();
    CharacterType character = PlayerData::CharacterType();
    bool isNewLoop = false;

    // Loops that were left out come again after the others, so a search may need to go round twice.
    int steps = 0;
    // Each loop counts its modes and one step more for its end, twice over. Loops of 3 and 4 modes
    // give 2 * 4 + 2 * 5 = 18, the limit that ends the search when nothing can be played.
    for (const SettingModel& loop : loops.AllModesList())
        steps += 2 * (loop.CountModes() + 1);
    for (; steps >= 0; --steps) {
        // The first look uses the arguments, the later ones the place that the road has reached.
        const std::optional<GameModes> mode = loops.GetGameMode(loopIndex, levelIndex);
        if (const auto scene = mode ? GameModeConfigs::SceneOf(*mode) : std::nullopt) {
            if (road.Data() != LevelController::Road().Data())
                LevelController::LeadTo(std::move(road), isNewLoop);
            // Comes after LeadTo, so that the new place is already set when the change of loop is
            // made known.
            if (isNewLoop)
                LevelController::ChangedCycle();
            return scene;
        }

        // Kept because NextLevel moves the number on, while the check for the loop's end below
        // needs the level that failed.
        const int oldLevel = road.Data().LevelNumber;
        road.NextLevel();
        // A mode that is among the configs but has no scene is passed over without an error, and
        // without a look at the loop's end.
        if (!mode || !GameModeConfigs::Instance().GameModes().Contains(*mode)) {
            Engine::Log::Error(Engine::Format("[SceneInfo] Scene with index {0} not found!", levelIndex));
            if (LevelController::CycleLevelsIsOver(oldLevel, road.Data().LevelLoop)) {
                // A VIP loop is skipped here, not entered. NextLoop needs the character of the
                // loop being left, so the new one is read only afterwards.
                road.NextLoop(road.IsVipNext(), true, character);
                character = loops.GetCharacterType(road.Data().LevelLoop);
                isNewLoop = true;
            }
        }
        loopIndex = road.Data().LevelLoop;
        levelIndex = road.Data().LevelNumber;
    }
    Engine::Log::Error("[SceneInfo] No level can be played");
    return {};
}

int SceneInfo::GetOptionIndex(const SettingLevelData& levelData)
{
    const int index = std::max(levelData.OptionIndex, 0);
    const Engine::Ref<BaseGameModeConfig> config = GameModeConfigs::GetModeConfig(levelData.GameMode);
    const int count = config ? config->OptionsCount() : 0;
    // Wraps round: option 7 of 3 becomes 1. A negative index has become 0 above, and without a
    // count the index stays as it is, which avoids dividing by 0.
    return count > 0 ? index % count : index;
}

} // namespace Tarmora
