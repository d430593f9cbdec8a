#pragma once

#include "core/progress/LevelRoad.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"

#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Tarmora
{

struct SettingModel;

// Where the player is in the endless game: in which loop, at which level of it, after how many levels in all.
class LevelController
{
public:
    // The player is in another loop now, or at another place in this one.
    static inline Engine::Event<> ChangedCycle;

    // The debug panel switches ads off.
    static inline bool& ShowInterstitial = Engine::Static(true);
    static inline bool& ShowRewardAds = Engine::Static(true);
    static inline bool& ShowBanner = Engine::Static(true);
    // What is being played is no level of the sequence.
    static inline bool& IsDebugLevel = Engine::Static(false);

    // Once, before PlayerData::Init.
    static void Init();
    static constexpr std::string_view FileName = "LevelData.byte";
    static std::string Path();
    static void SaveData();

    static int LevelLoop() { return _road.Data().LevelLoop; }
    static int LevelNumber() { return _road.Data().LevelNumber; }
    static bool AllCyclesCompleted() { return _road.Data().AllCyclesCompleted; }
    static const std::vector<CharacterType>& CompletedCharacters() { return _road.Data().CompletedCharacters; }
    // The number of the level being played, counted from 1 over all loops.
    static int GlobalLevel();
    // What players see as the day: the same number.
    static int Day() { return GlobalLevel(); }
    static bool CanShowBanner();
    // The loop after the present one can be played; otherwise it is passed over.
    static bool IsValidCycle();
    // The player's keepsakes are still those of the loop before.
    static bool HasOldKeepsakes() { return _hasOldKeepsakes; }

    struct LevelStep
    {
        int NewLevel;
        int OldLevel;
    };
    // In memory only: SaveData makes it last.
    static LevelStep IncrementLevel();
    // Ends the loop. `isVip` says that the next one is a VIP loop, `skipVip` that it was declined.
    static void IncrementLoop(bool isVip, bool skipVip);
    // That level was its loop's last.
    static bool CycleLevelsIsOver(int oldLevelNumber, int levelLoop);

    // Of the loop that comes after the present one; none and null if there are no loops.
    static CharacterType GetNextCharacterCycle();
    static const SettingModel* GetNextSettingData();

    // In the player's language; empty for one without a name.
    static std::string GetCharacterName(CharacterType characterType);

    // Jumps for the debug panel.
    static void SetLevel(int cycle, int levelNumber);
    static void SelectGameMode(GameModes gameModes);

    // A place to try steps from.
    static const LevelRoad& Road() { return _road; }
    // Where the game leads by itself, past what can't be played. This raises no ChangedCycle, and the place is saved
    // once a level counts there: with other settings from the publisher the old one may be back at the next start, and
    // the keepsakes of its loop with it.
    static void LeadTo(LevelRoad road, bool isNewLoop);
    // To be called once the sequence of loops is known for good: the player's place may be beyond its end, or that of
    // the loop if the game was closed before the next one had begun.
    static void LeaveMissingLevel();

private:
    static void JumpTo(int loop, int level);
    // Tells everybody of the new loop, and saves it.
    static void BeginLoop();

    static inline auto& _road = Engine::Static<LevelRoad>();
    // The player was led here, and no level has counted since.
    static inline bool& _isTentative = Engine::Static(false);
    static inline bool& _hasOldKeepsakes = Engine::Static(false);
};

} // namespace Tarmora
