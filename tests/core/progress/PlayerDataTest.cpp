/*
 * Checks the player's character, stars and rewards in memory, in the saved file and in the reports
 * sent out. Tests change PlayerData directly and compare it with SavedPlayer, because some calls
 * save at once and others wait.
 */
#include "core/progress/PlayerData.h"

#include "engine/platform/Reports.h"
#include "tests/core/CoreWorld.h"

#include <gmock/gmock.h>

namespace Tarmora
{

namespace
{

using Engine::Vector3;
using enum CharacterType;

using testing::ElementsAre;
using testing::IsEmpty;

// A component of the screen that counts the stars.
struct Counter : Engine::Tracked
{
    std::vector<std::string> Heard;

    void OnStars(int now, int before, std::optional<Vector3> place)
    {
        Heard.push_back(std::to_string(before) + " to " + std::to_string(now) + (place ? " from afar" : ""));
    }
};

struct PlayerDataTest : CoreWorld
{
    PlayerDataTest()
    {
        WriteLoops({{Rock, "FindPair"}, {Lady, "FindPair"}});
        WriteArt({Rock, Lady});
        Start();
        // Throws away the reports made by Start, so that a test sees only its own.
        Engine::Reports::Take();
    }
};

TEST_F(PlayerDataTest, TheFileFollowsTheLoopsCharacterWithTheNextSave)
{
    EXPECT_EQ(PlayerData::CharacterType(), Rock);
    EXPECT_EQ(SavedPlayer(), PlayerData::Model());
    // Setting the current character writes nothing, so the file still has None; a different one is
    // saved at once. After Start the loop decides again.
    PlayerData::SetCharacterType(Rock);
    EXPECT_EQ(SavedPlayer().CharacterType, None);
    PlayerData::SetCharacterType(Lady);
    EXPECT_EQ(SavedPlayer().CharacterType, Lady);
    Start();
    EXPECT_EQ(PlayerData::CharacterType(), Rock);
}

TEST_F(PlayerDataTest, EveryChangeOfTheBalanceIsTold)
{
    Counter counter;
    PlayerData::StarsChanged.Add<&Counter::OnStars>(counter);
    PlayerData::AddStarsWithoutSave(5, Vector3(1));
    EXPECT_EQ(SavedPlayer().Stars, 0);
    PlayerData::AddStars(10, "WheelPage", Vector3(1));
    EXPECT_EQ(SavedPlayer().Stars, 15);
    PlayerData::SubtractStars(250, "ChestPopup");
    // The balance may go below zero: 15 - 250 = -235.
    EXPECT_EQ(SavedPlayer().Stars, -235);
    EXPECT_THAT(counter.Heard, ElementsAre("0 to 5 from afar", "5 to 15 from afar", "15 to -235"));

    std::vector<std::string> reports;
    for (const Engine::Report& report : Engine::Reports::Take())
        reports.push_back(report.ToJson());
    // The total is the balance before the change, 5 and then 15. AddStarsWithoutSave sends no
    // report.
    EXPECT_THAT(reports, ElementsAre(testing::HasSubstr(R"("amount": 10, "total": 5, "place": "WheelPage")"),
                                     testing::HasSubstr(R"("amount": 250, "total": 15, "place": "ChestPopup")")));
}

TEST_F(PlayerDataTest, KeepsakesLastForTheirLoop)
{
    PlayerData::AddReward(Rock, RewardType::RockerMask2, 4);
    // Only the type is compared: the reward was added with 4 and is found with 0.
    EXPECT_TRUE(PlayerData::HaveReward(RewardType::RockerMask2, 0));
    EXPECT_FALSE(PlayerData::HaveReward(RewardType::RockerMask1, 4));
    Start();
    EXPECT_THAT(PlayerData::Rewards(), ElementsAre(PlayerData::RewardReceived{Rock, RewardType::RockerMask2, 4}));
    PlayerData::ClearReward();
    EXPECT_THAT(SavedPlayer().Rewards, IsEmpty());
}

} // namespace

} // namespace Tarmora
