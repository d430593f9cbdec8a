/*
 * Holds one record of character, stars and rewards in memory and writes the whole of it to one
 * file. Init reads that file or starts an empty record, and needs the loop to be known by then,
 * since the loop decides the character. A change to the stars goes through Balance, then
 * StarsChanged tells the new and the old value, and the saving calls write the file last.
 */
#include "core/progress/PlayerData.h"

#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/publisher/AnalyticsController.h"
#include "core/saves/SaveManager.h"
#include "engine/objects/Static.h"
#include "engine/platform/Files.h"

#include <algorithm>
#include <cstdint>
#include <limits>

namespace Tarmora
{

namespace
{

// The balance after a change; it stops at the ends of its range.
int Balance(std::int64_t old, std::int64_t change)
{
    using Range = std::numeric_limits<int>;
    // The sum is made in 64 bits, so two ints can't overflow before the cut: 2147483647 + 5 stays
    // 2147483647.
    return static_cast<int>(std::clamp<std::int64_t>(old + change, Range::min(), Range::max()));
}

} // namespace

PlayerData::Model& PlayerData::_data = Engine::Static<Model>();

std::string PlayerData::Path() { return Engine::Files::DataFolder() + "/" + std::string(FileName); }

void PlayerData::Init()
{
    if (std::optional<Model> saved = SaveManager::Read<Model>(Path())) {
        _data = std::move(*saved);
    } else {
        _data = {};
        SaveData();
    }
    // The file may be older than the loop.
    const Tarmora::CharacterType present = SceneLoader::Instance().GetCharacterType(LevelController::LevelLoop());
    // A loop without a character leaves the saved one. The correction is only in memory until the
    // next save.
    if (present != Tarmora::CharacterType::None)
        _data.CharacterType = present;
}

void PlayerData::SaveData() { SaveManager::Save(Path(), _data); }

void PlayerData::SetCharacterType(Tarmora::CharacterType value)
{
    if (value == _data.CharacterType)
        return;
    _data.CharacterType = value;
    SaveData();
}

std::string PlayerData::Name() { return LevelController::GetCharacterName(CharacterType()); }

void PlayerData::AddStars(int count, std::string_view place, std::optional<Engine::Vector3> position)
{
    // Reported before the change, so the total sent is the old balance: 5 stars added to 10 are
    // reported as 5 and 10.
    AnalyticsController::TrackSoftIncome(count, Stars(), place);
    AddStarsWithoutSave(count, position);
    SaveData();
}

void PlayerData::SubtractStars(int count, std::string_view place)
{
    AnalyticsController::TrackSoftOutcome(count, Stars(), place);
    const int old = Stars();
    // Widened before the sign is turned, because the lowest int has no positive counterpart in 32
    // bits.
    _data.Stars = Balance(old, -std::int64_t{count});
    StarsChanged(Stars(), old, std::nullopt);
    SaveData();
}

void PlayerData::SaveAhead(int comingStars)
{
    // Only the copy gets the coming stars. Memory keeps the old balance and StarsChanged stays
    // silent, so adding them later doesn't count them twice. Any SaveData before that writes the
    // old balance back.
    Model ahead = _data;
    ahead.Stars = Balance(ahead.Stars, comingStars);
    SaveManager::Save(Path(), ahead);
}

void PlayerData::AddStarsWithoutSave(int count, std::optional<Engine::Vector3> position)
{
    const int old = Stars();
    _data.Stars = Balance(old, count);
    StarsChanged(Stars(), old, position);
}

void PlayerData::AddReward(Tarmora::CharacterType characterType, RewardType type, int levelNumber)
{
    _data.Rewards.push_back({characterType, type, levelNumber});
    // The reward is already in the list when listeners hear of it, and the file is written after
    // they are done.
    ReceivedReward(type);
    SaveData();
}

bool PlayerData::HaveReward(RewardType type, int)
{
    return std::ranges::find(_data.Rewards, type, &RewardReceived::RewardType) != _data.Rewards.end();
}

void PlayerData::ClearReward()
{
    ClearRewardWithoutSave();
    SaveData();
}

} // namespace Tarmora
