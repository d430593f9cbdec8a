#pragma once

#include "base/GameKinds.h"
#include "core/saves/SavedRecord.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Tarmora
{

// What the player owns: the loop's character, stars, and the keepsakes of this loop.
class PlayerData
{
public:
    struct RewardReceived
    {
        Tarmora::CharacterType CharacterType{};
        Tarmora::RewardType RewardType{};
        int Level = 0;

        bool operator==(const RewardReceived&) const = default;

        static constexpr std::string_view SavedName = "Tarmora.PlayerData+RewardReceived";
        using SavedMembers =
            SavedList<&RewardReceived::CharacterType, &RewardReceived::RewardType, &RewardReceived::Level>;
    };

    struct Model
    {
        Tarmora::CharacterType CharacterType{};
        int Stars = 0;
        std::vector<RewardReceived> Rewards;

        bool operator==(const Model&) const = default;

        static constexpr std::string_view SavedName = "Tarmora.PlayerData+Model";
        using SavedMembers = SavedList<&Model::CharacterType, &Model::Stars, &Model::Rewards>;
    };

    // The new balance, the old one, and where in the world the stars fly from.
    static inline Engine::Event<int, int, std::optional<Engine::Vector3>> StarsChanged;
    static inline Engine::Event<RewardType> ReceivedReward;

    // Once, after LevelController::Init.
    static void Init();
    static constexpr std::string_view FileName = "PlayerData.byte";
    static std::string Path();
    static void SaveData();

    static Tarmora::CharacterType CharacterType() { return _data.CharacterType; }
    static void SetCharacterType(Tarmora::CharacterType value);

    // The character's, in the player's language.
    static std::string Name();

    // May be below 0.
    static int Stars() { return _data.Stars; }
    // Both are reported with the place where it happened, and saved.
    static void AddStars(int count, std::string_view place, std::optional<Engine::Vector3> position = {});
    static void SubtractStars(int count, std::string_view place);
    // The balance with stars that are earned, but will be added only when the player sees them fly.
    static void SaveAhead(int comingStars);
    // For stars that are picked up in a level, which reports them in one sum.
    static void AddStarsWithoutSave(int count, std::optional<Engine::Vector3> position = {});

    static const std::vector<RewardReceived>& Rewards() { return _data.Rewards; }
    // Saved at once, since it was paid for. Whoever hears of it saves the level that earned it, too.
    static void AddReward(Tarmora::CharacterType characterType, RewardType type, int levelNumber);
    // Whatever the level was.
    static bool HaveReward(RewardType type, int levelNumber);
    static void ClearReward();
    static void ClearRewardWithoutSave() { _data.Rewards.clear(); }

private:
    static Model& _data;
};

} // namespace Tarmora
