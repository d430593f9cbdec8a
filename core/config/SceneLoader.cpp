/*
 * Answers questions about the sequence of loops: which character, levels and rewards each has, and
 * whether it can be played. Nearly all lookups go through GetSettingModel and the bounds check in
 * At, so a wrong index turns into null, zero or an empty value. SetLevelData can replace the whole
 * sequence with one from JSON. It checks and amends the new list before it takes it over, so
 * readers meet either the old sequence or the finished new one.
 */
#include "core/config/SceneLoader.h"

#include "core/config/GameModeConfigs.h"
#include "core/config/JsonHelper.h"
#include "core/config/LevelCycleConfig.h"
#include "core/progress/LevelController.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Guard.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <utility>

namespace Tarmora
{

namespace
{

template<class T>
const T* At(const std::vector<T>& list, int index)
{
    return index >= 0 && index < static_cast<int>(list.size()) ? &list[static_cast<std::size_t>(index)] : nullptr;
}

bool HasArtAndLevels(const SettingModel& loop)
{
    // One level with a scene is enough; the others may lack theirs. The art is asked for first, so
    // a loop without it is turned down before its levels are searched.
    return LevelCycleConfig::Instance().GetDataForCycle(loop.CharacterType) &&
           std::ranges::any_of(loop.LevelData, [](const SettingLevelData& level) {
               return GameModeConfigs::SceneOf(level.GameMode).has_value();
           });
}

// What only later versions know counts as absent.
template<class E>
void ForgetUnknown(E& value)
{
    // Zero stands in for a number that the enumeration doesn't list: a gift box of 7 becomes 0,
    // which is PinkYellow.
    if (std::ranges::count(Engine::EntriesOf<E>(), value, &Engine::EnumEntry<E>::Value) == 0)
        value = {};
}

void AmendRewards(SettingModel& loop)
{
    // Only the rewards are amended. An unknown character or mini-game can stay, as the lookups of
    // art and scene find nothing for it.
    for (RewardModel& reward : loop.Rewards) {
        ForgetUnknown(reward.Type);
        ForgetUnknown(reward.GiftSpriteName);
    }
}

} // namespace

const SettingModel* SceneLoader::GetSettingModel(int loopIndex) const { return At(_modesSequence, loopIndex); }

CharacterType SceneLoader::GetCharacterType(int loopIndex) const
{
    const SettingModel* loop = GetSettingModel(loopIndex);
    return loop ? loop->CharacterType : CharacterType::None;
}

int SceneLoader::CountLevelsInCycle(int loopIndex) const
{
    const SettingModel* loop = GetSettingModel(loopIndex);
    // Zero for a missing loop lets callers count through its levels without a check of their own.
    return loop ? loop->CountModes() : 0;
}

bool SceneLoader::CanBePlayed(int loopIndex) const
{
    const SettingModel* loop = GetSettingModel(loopIndex);
    return loop && HasArtAndLevels(*loop);
}

// The answer comes from the road and not from the loop's own Vip flag, so the two can differ.
bool SceneLoader::IsVipLoop(int loopIndex) const { return LevelController::Road().IsVipLoop(loopIndex); }

std::optional<GameModes> SceneLoader::GetGameMode(int loopIndex, int levelNumber) const
{
    const SettingLevelData* level = GetLevelData(loopIndex, levelNumber);
    return level ? std::optional(level->GameMode) : std::nullopt;
}

const SettingLevelData* SceneLoader::GetLevelData(int loopIndex, int levelNumber) const
{
    const SettingModel* loop = GetSettingModel(loopIndex);
    return loop ? At(loop->LevelData, levelNumber) : nullptr;
}

LevelPlace SceneLoader::GetLevelData(GameModes gameModes) const
{
    // Goes loop by loop, and level by level within each, so the earliest match wins. A result of
    // 0, 0 may be a match or the fallback; GetGameMode tells which.
    for (LevelPlace place; place.Loop < static_cast<int>(_modesSequence.size()); ++place.Loop)
        for (place.Level = 0; place.Level < CountLevelsInCycle(place.Loop); ++place.Level)
            if (GetGameMode(place.Loop, place.Level) == gameModes)
                return place;
    return {};
}

Engine::OrderedMap<int, RewardModel> SceneLoader::GetRewardsByLoop(int loopIndex) const
{
    Engine::OrderedMap<int, RewardModel> rewards;
    const SettingModel* loop = GetSettingModel(loopIndex);
    // With reward levels 2, 5 and 8 but two rewards, 2 gets the first, 5 the second, and the
    // search ends before 8. The right side of the assignment is evaluated first, so Count doesn't
    // include the new entry yet. A missing loop has no levels, which keeps the null pointer from
    // being read.
    for (int level = 0; level < CountLevelsInCycle(loopIndex) && rewards.Count() < loop->Rewards.size(); ++level)
        if (GetLevelData(loopIndex, level)->IsReward)
            rewards[level] = loop->Rewards[rewards.Count()];
    return rewards;
}

std::optional<RewardModel> SceneLoader::GetRewardModel(int loopIndex, int levelNumber) const
{
    // Which reward a level gets depends on the reward levels before it, so the loop's whole map is
    // built for each question.
    const Engine::OrderedMap<int, RewardModel> rewards = GetRewardsByLoop(loopIndex);
    const RewardModel* reward = rewards.Find(levelNumber);
    return reward ? std::optional(*reward) : std::nullopt;
}

std::vector<CharacterType> SceneLoader::GetCompletedCharacters(int index) const
{
    std::vector<CharacterType> characters;
    // Ends at the shorter of the two: index 10 with four loops gives four characters. A character
    // with several loops appears once for each.
    for (int loop = 0; loop < index && GetSettingModel(loop); ++loop)
        characters.push_back(GetCharacterType(loop));
    return characters;
}

void SceneLoader::SetLevelData(const std::string& json)
{
    Engine::Guard(this, [&] {
        const int oldCount = static_cast<int>(_modesSequence.size());
        // Malformed text throws here, before the current sequence has been touched.
        auto loops = JsonHelper::LoadList<SettingModel>(json);
        // One playable loop carries the whole list. Unplayable ones stay in it and keep their
        // index, so CanBePlayed must still be asked for each.
        if (loops && std::ranges::any_of(*loops, &HasArtAndLevels)) {
            std::ranges::for_each(*loops, &AmendRewards);
            _modesSequence = std::move(*loops);
        } else {
            Engine::Log::Error("[SceneLoader] Could not parse levels json");
        }
        Engine::Log::Line("Count Loops: " + std::to_string(oldCount));
        Engine::Log::Line("Remote config: Levels: " + json);
    });
}

void SceneLoader::Describe(Engine::Fields<SceneLoader>& fields) { fields.Add<&SceneLoader::_modesSequence>(); }

} // namespace Tarmora
