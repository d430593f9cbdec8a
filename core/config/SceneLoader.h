#pragma once

#include "core/config/ConfigAsset.h"
#include "core/config/SettingModel.h"
#include "engine/objects/OrderedMap.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Tarmora
{

// A level's place in the sequence of loops.
struct LevelPlace
{
    int Loop = 0;
    int Level = 0;

    bool operator==(const LevelPlace&) const = default;
};

// The sequence of loops that the game plays again and again. What is asked about a loop or level that isn't there gets
// an empty answer. Pointers are good until the sequence is replaced.
class SceneLoader final : public ConfigAsset<SceneLoader>
{
public:
    static constexpr std::string_view ResourcePath = "LevelsConfig/SceneLoader";

    static int MaxCountLoops() { return static_cast<int>(Instance()._modesSequence.size()); }
    const std::vector<SettingModel>& AllModesList() const { return _modesSequence; }
    CharacterType LastCharacterInCycle() const { return GetCharacterType(static_cast<int>(_modesSequence.size()) - 1); }

    const SettingModel* GetSettingModel(int loopIndex) const;
    CharacterType GetCharacterType(int loopIndex) const;
    int CountLevelsInCycle(int loopIndex) const;
    // This version has its character's art, and at least one of its levels.
    bool CanBePlayed(int loopIndex) const;
    // No loop counts as one while the unfinished characters are being replayed.
    bool IsVipLoop(int loopIndex) const;
    std::optional<GameModes> GetGameMode(int loopIndex, int levelNumber) const;
    const SettingLevelData* GetLevelData(int loopIndex, int levelNumber) const;
    // The first level with that mini-game, or the very first one.
    LevelPlace GetLevelData(GameModes gameModes) const;

    // By level number, ascending: the loop's reward levels get its keepsakes in order, as long as there are any.
    Engine::OrderedMap<int, RewardModel> GetRewardsByLoop(int loopIndex) const;
    std::optional<RewardModel> GetRewardModel(int loopIndex, int levelNumber) const;

    // The characters of the loops before that one.
    std::vector<CharacterType> GetCompletedCharacters(int index) const;

    // Takes over a sequence from outside; what can't be read, or has no level that can be played, changes nothing.
    void SetLevelData(const std::string& json);

    static void Describe(Engine::Fields<SceneLoader>& fields);

private:
    std::vector<SettingModel> _modesSequence;
};

} // namespace Tarmora
