#pragma once

#include "base/GameKinds.h"
#include "core/saves/SavedRecord.h"

#include <string_view>
#include <vector>

namespace Tarmora
{

// Where the player is in the endless sequence of loops, as it is saved.
struct LevelData
{
    int LevelLoop = 0;
    int LevelNumber = 0;
    int Day = 1;
    int GlobalLevel = 0; // how many levels were finished or passed over
    std::vector<CharacterType> CompletedCharacters;
    // Every loop had its turn; the characters that were left out have theirs now.
    bool AllCyclesCompleted = false;

    bool operator==(const LevelData&) const = default;

    static constexpr std::string_view SavedName = "Tarmora.LevelData";
    using SavedMembers =
        SavedList<&LevelData::LevelLoop, &LevelData::LevelNumber, &LevelData::Day, &LevelData::GlobalLevel,
                  &LevelData::CompletedCharacters, &LevelData::AllCyclesCompleted>;
};

} // namespace Tarmora
