#pragma once

#include "base/GameKinds.h"
#include "engine/objects/Fields.h"

#include <vector>

namespace Tarmora
{

// The colours of the gift boxes.
enum class GiftSpriteName : int
{
    PinkYellow = 0,
    VioletGreen = 1,
    RedBlue = 2,
    YellowPink = 3,
    YellowRed = 4
};

// One level of a loop.
struct SettingLevelData
{
    GameModes GameMode{};
    int OptionIndex = 0;
    // The loop's next keepsake is won here.
    bool IsReward = false;

    static void Describe(Engine::Fields<SettingLevelData>& fields);
};

// A keepsake in its box.
struct RewardModel
{
    RewardType Type{};
    Tarmora::GiftSpriteName GiftSpriteName{};

    static void Describe(Engine::Fields<RewardModel>& fields);
};

// One loop: the levels that are played with one character.
struct SettingModel
{
    bool Vip = false;
    Tarmora::CharacterType CharacterType{};
    std::vector<SettingLevelData> LevelData;
    std::vector<RewardModel> Rewards;

    int CountModes() const { return static_cast<int>(LevelData.size()); }

    static void Describe(Engine::Fields<SettingModel>& fields);
};

} // namespace Tarmora
