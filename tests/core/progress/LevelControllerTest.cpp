/*
 * Moves a player along short made-up roads of loops and levels and checks the place, the day, the
 * character and the saved files. The tests write loops, art and modes first and then call Start,
 * which loads them together with the save. IncrementLevel moves the place in memory only and needs
 * SaveData to reach the file, while IncrementLoop and SetLevel write the file themselves. That is
 * why the tests look both at LevelController and at SavedLevel. Looking up a scene can also move
 * the place, past levels that cannot be played. The last test walks the game's own loops for a
 * thousand levels.
 */
#include "core/progress/LevelController.h"

#include "core/config/GameConfig.h"
#include "core/progress/SceneInfo.h"
#include "tests/core/CoreWorld.h"

#include <algorithm>
#include <bit>
#include <gmock/gmock.h>
#include <iterator>

namespace Tarmora
{

namespace
{

using enum CharacterType;

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct LevelControllerTest : CoreWorld
{
    LevelControllerTest()
    {
        // Spy is left without art and Dialog without a scene, so a test can use them for loops and
        // levels that must be passed over.
        WriteArt({Rock, Lady, Korean, Velmor});
        WriteModes({GameModes::FindPair});
        Write("Config/GameConfig.json", R"({"type": "Tarmora.GameConfig", "_gameData": {"StartingBannerLevel": 3}})");
    }

    static void StartWith(const std::vector<TestLoop>& loops)
    {
        WriteLoops(loops);
        Start();
    }

    static std::vector<int> Place() { return {LevelController::LevelLoop(), LevelController::LevelNumber()}; }

    // The name of the scene, after looking for one where the player is.
    static std::string FindScene()
    {
        // The lookup itself moves the player on when the level has no scene, so a test that wants
        // the final place has to call Place() after this, not before.
        const auto scene =
            SceneInfo::GetSceneReferenceByLevel(LevelController::LevelLoop(), LevelController::LevelNumber());
        return scene ? scene->Name() : "none";
    }
};

TEST_F(LevelControllerTest, AFreshStartIsDayOne)
{
    StartWith({{Rock, "FindPair"}});
    EXPECT_EQ(SavedLevel(), LevelData());
    EXPECT_THAT(Place(), ElementsAre(0, 0));
    EXPECT_EQ(LevelController::Day(), 1);

    const auto [newLevel, oldLevel] = LevelController::IncrementLevel();
    EXPECT_EQ(newLevel, 1);
    EXPECT_EQ(oldLevel, 0);
    // GlobalLevel counts from one: the fourth number of LevelData is 1 after one level, which
    // makes this 2.
    EXPECT_EQ(LevelController::GlobalLevel(), 2);
    EXPECT_EQ(SavedLevel().LevelNumber, 0);
    LevelController::SaveData();
    EXPECT_EQ(SavedLevel().LevelNumber, 1);
}

TEST_F(LevelControllerTest, AVipLoopIsTakenOrPassedOver)
{
    // All three cases leave loop 0. Taking the VIP loop leads to loop 1 on the same day, declining
    // it leads to loop 2 on day 2, and a plain step leads to loop 1 on day 2. So a VIP loop that
    // is taken costs no day.
    struct
    {
        bool IsVip, SkipVip;
        int Loop, Day;
    } const cases[] = {{true, false, 1, 1}, {true, true, 2, 2}, {false, false, 1, 2}};
    for (const auto& [isVip, skipVip, loop, day] : cases) {
        // Start would otherwise go on from the place that the case before has saved.
        std::filesystem::remove(LevelController::Path());
        StartWith({{Rock, "FindPair"}, {Lady, "FindPair", true}, {Korean, "FindPair"}, {Velmor, "FindPair"}});
        PlayerData::AddReward(Rock, RewardType::RockerMask1, 0);
        PlayerData::SaveData();

        LevelController::IncrementLoop(isVip, skipVip);
        EXPECT_EQ(SavedLevel(), (LevelData{loop, 0, day, 0, {Rock}, false}));
        // Changing the loop also empties the saved rewards, without a call to
        // PlayerData::SaveData.
        EXPECT_THAT(SavedPlayer().Rewards, IsEmpty());
    }
}

TEST_F(LevelControllerTest, LoopsWithoutArtOrLevelsArePassedOver)
{
    // Loop 1 has no level with a scene and loop 2 has no art, so the one step from loop 0 lands on
    // loop 3.
    StartWith({{Rock, "FindPair"}, {Velmor, "Dialog", true}, {Spy, "FindPair"}, {Lady, "FindPair"}});
    EXPECT_FALSE(LevelController::IsValidCycle());
    EXPECT_FALSE(SceneLoader::Instance().IsVipLoop(1)) << "nobody is asked to pay for it";
    EXPECT_EQ(LevelController::GetNextCharacterCycle(), Lady);
    LevelController::IncrementLoop(false, false);
    EXPECT_EQ(LevelController::LevelLoop(), 3);
    EXPECT_TRUE(LevelController::IsValidCycle());

    // Nor do they come after the others.
    LevelController::IncrementLoop(false, false);
    // The round ends here although Velmor's VIP loop was never played: a loop that cannot be
    // played is not queued for a replay. Two steps have made day 3, and the list of completed
    // characters begins empty again.
    EXPECT_EQ(SavedLevel(), (LevelData{0, 0, 3, 0, {}, false}));
}

TEST_F(LevelControllerTest, CharactersThatWereLeftOutAreReplayed)
{
    StartWith({{Rock, "FindPair"}, {Lady, "FindPair", true}, {Korean, "FindPair"}, {Velmor, "FindPair", true}});
    LevelController::IncrementLevel();
    // Declining Lady leads from loop 0 to loop 2. Declining Velmor there leaves no loop ahead, so
    // the replays begin with Lady's loop 1, on day 3, with the last field of LevelData now true.
    LevelController::IncrementLoop(true, true);
    LevelController::IncrementLoop(true, true);
    EXPECT_EQ(SavedLevel(), (LevelData{1, 0, 3, 1, {Rock, Korean}, true}));
    // A replayed loop is no longer offered as a VIP loop, so the player is not asked about it a
    // second time.
    EXPECT_FALSE(SceneLoader::Instance().IsVipLoop(1));

    // The one being played is not queued again.
    Start();
    EXPECT_THAT(LevelController::Road().UnmatchedVipCharacters(), ElementsAre(Velmor));
    LevelController::IncrementLoop(false, false);
    EXPECT_EQ(LevelController::LevelLoop(), 3);
    LevelController::IncrementLoop(false, false);
    // Each of the four steps since day 1 has added a day, the replays too, which gives 5. With the
    // queue used up the round starts over at loop 0.
    EXPECT_EQ(SavedLevel(), (LevelData{0, 0, 5, 1, {}, false}));
}

TEST_F(LevelControllerTest, WhateverIsDeclinedEachLoopHasItsTurnOnceInARound)
{
    const std::vector<TestLoop> loops = {{Rock, "FindPair"},         {Lady, "FindPair", true}, {Korean, "FindPair"},
                                         {Velmor, "FindPair", true}, {Rock, "FindPair"},       {Lady, "FindPair", true},
                                         {Korean, "FindPair"},       {Lady, "FindPair", true}};
    StartWith(loops);
    // The VIP loops are 1, 3, 5 and 7, so a round has four offers and 16 ways to answer them, one
    // bit for each offer. With 5, binary 0101, the first and third offers are declined: the player
    // goes through 0, 2, 3, 4, 6, 7 and then replays 1 and 5. A round ends at loop 0, where the
    // next value of declined takes over without a new save.
    for (int declined = 0; declined < 16; ++declined) {
        SCOPED_TRACE(declined);
        std::vector<int> played, replayed;
        // The round begins at loop 0 as well, so being there only ends it once something has been
        // played.
        for (int offers = 0; played.empty() || LevelController::LevelLoop() != 0;) {
            const int loop = LevelController::LevelLoop();
            (LevelController::AllCyclesCompleted() ? replayed : played).push_back(loop);
            // Stops the test if the road never comes back to loop 0, which would otherwise keep it
            // running for ever.
            ASSERT_LE(played.size() + replayed.size(), loops.size());
            // Loading again before each step shows that the file alone carries the round,
            // including the queue of declined loops.
            Start();
            const bool isOffered = SceneLoader::Instance().IsVipLoop(loop + 1);
            // The counter moves on only when there is an offer, because && does not evaluate its
            // right side otherwise; a plain step must not use up a bit.
            const bool isDeclined = isOffered && (declined >> offers++ & 1);
            const CharacterType next = LevelController::GetNextCharacterCycle();
            LevelController::IncrementLoop(isOffered, isDeclined);
            // The next character was asked for before the choice, as if the offer were taken, so
            // the comparison does not hold for a declined one.
            if (!isDeclined)
                EXPECT_EQ(PlayerData::CharacterType(), next) << "after loop " << loop;
        }
        EXPECT_TRUE(std::ranges::is_sorted(played));
        EXPECT_TRUE(std::ranges::is_sorted(replayed));
        EXPECT_EQ(std::ssize(replayed), std::popcount(static_cast<unsigned>(declined)));
        // Joined together, the two lists must hold each loop exactly once, so nothing is lost and
        // nothing is played both in its turn and as a replay.
        std::ranges::copy(replayed, std::back_inserter(played));
        EXPECT_THAT(played, testing::UnorderedElementsAre(0, 1, 2, 3, 4, 5, 6, 7));
    }
}

TEST_F(LevelControllerTest, LevelsThatCannotBePlayedArePassedOver)
{
    StartWith({{Rock, "FindPair Dialog FindPair Dialog"}, {Lady, "FindPair", true}, {Korean, "Dialog FindPair"}});
    EXPECT_EQ(FindScene(), "FindPair");
    EXPECT_THAT(Place(), ElementsAre(0, 0));

    LevelController::IncrementLevel();
    EXPECT_EQ(FindScene(), "FindPair");
    EXPECT_THAT(Place(), ElementsAre(0, 2));
    EXPECT_THAT(Errors(), ElementsAre("[SceneInfo] Scene with index 1 not found!"));
    // The lookup has gone from level 1 to level 2, but the file still has level 0: neither the
    // step nor the lookup saves the level.
    EXPECT_EQ(SavedLevel().LevelNumber, 0);

    // The loop's last level: the VIP loop after it is passed over too.
    LevelController::IncrementLevel();
    EXPECT_EQ(FindScene(), "FindPair");
    // The counter includes levels that were passed over: four of Rock's and the first of Korean's
    // make 5. The skipped VIP loop adds none, and the change of loop makes it day 2.
    EXPECT_EQ(LevelController::Road().Data(), (LevelData{2, 1, 2, 5, {Rock}, false}));
    EXPECT_EQ(PlayerData::CharacterType(), Korean);
    EXPECT_THAT(Errors(),
                ElementsAre("[SceneInfo] Scene with index 3 not found!", "[SceneInfo] Scene with index 0 not found!"));
}

// In the first case the lookup moves from level 1 to level 2 within the loop, in the second it
// moves from loop 0 to loop 1. Either way, saving must keep the old place and the reward in the
// files until the next IncrementLevel. Only then do the new place and, after a change of loop, the
// emptied rewards get there.
TEST_F(LevelControllerTest, APlaceToWhichTheGameLedByItselfIsSavedOnceALevelCountsThere)
{
    struct
    {
        std::string Levels; // of the first loop
        LevelData Next;     // after a win
        std::size_t Keepsakes;
    } const cases[] = {{"FindPair Dialog FindPair FindPair", {0, 3, 1, 3, {}, false}, 1},
                       {"FindPair Dialog", {1, 1, 2, 3, {Rock}, false}, 0}};
    const auto save = [] {
        PlayerData::SaveData();
        LevelController::SaveData();
    };
    for (const auto& [levels, next, keepsakes] : cases) {
        SCOPED_TRACE(levels);
        std::filesystem::remove(LevelController::Path());
        std::filesystem::remove(PlayerData::Path());
        StartWith({{Rock, levels}, {Lady, "FindPair FindPair"}});
        PlayerData::AddReward(Rock, RewardType::RockerMask1, 0);
        LevelController::IncrementLevel();
        save();
        const LevelData place = SavedLevel();
        int loopChanges = 0;
        // The listener holds loopChanges by reference and is bound to this owner, which is
        // declared later and is therefore destroyed first.
        const Engine::Lifetime owner;
        LevelController::ChangedCycle.Add(owner, [&] { ++loopChanges; });

        // The level is begun, and begun again.
        for (int i = 0; i < 2; ++i) {
            EXPECT_EQ(FindScene(), "FindPair");
            save();
            EXPECT_EQ(SavedLevel(), place);
            EXPECT_EQ(SavedPlayer().Rewards.size(), 1u);
        }
        LevelController::IncrementLevel();
        save();
        EXPECT_EQ(SavedLevel(), next);
        EXPECT_EQ(SavedPlayer().Rewards.size(), keepsakes);
        // Both cases start in loop 0 and go at most one loop further, so the number of the loop is
        // also the expected number of changes. Beginning the level twice must not raise it.
        EXPECT_EQ(loopChanges, next.LevelLoop);
    }
}

TEST_F(LevelControllerTest, WithoutAnyLevelThePlaceStaysTheSame)
{
    StartWith({{Rock, "Dialog Dialog"}, {Lady, "Dialog", true}});
    LevelController::IncrementLevel();
    PlayerData::AddReward(Rock, RewardType::RockerMask1, 0);
    PlayerData::SaveData();
    // The search has to end after finding nothing, and it must put the place back to level 1 and
    // keep the reward, as if no loop had been left.
    EXPECT_EQ(FindScene(), "none");
    EXPECT_THAT(Place(), ElementsAre(0, 1));
    EXPECT_EQ(LevelController::GlobalLevel(), 2);
    EXPECT_EQ(SavedPlayer().Rewards.size(), 1u);

    // Nor is there a loop to go to.
    std::filesystem::remove(Engine::Files::AssetFolder() + "/LevelsConfig/SceneLoader.json");
    // Without a list of loops, questions about the next one are answered with None and nullptr,
    // and a step leaves the player at loop 0, level 0.
    Start();
    EXPECT_EQ(FindScene(), "none");
    EXPECT_EQ(LevelController::GetNextCharacterCycle(), None);
    EXPECT_EQ(LevelController::GetNextSettingData(), nullptr);
    LevelController::IncrementLoop(false, false);
    EXPECT_THAT(Place(), ElementsAre(0, 0));
    EXPECT_THAT(Errors(), testing::Contains("[SceneInfo] No level can be played"));
}

TEST_F(LevelControllerTest, AnyNumbersInTheFileLeadToALevel)
{
    WriteLoops({{Rock, "FindPair"}, {Lady, "FindPair"}});
    // The two limits of int are there because adding to or subtracting from them would overflow;
    // -1, -5 and 7 are merely outside the two loops. They are tried as loop, day and counter, as
    // level alone, and as loop and level during replays.
    for (const int number : {-1, -5, 7, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()}) {
        for (const LevelData& data :
             {LevelData{number, 0, number, number, {}, false}, LevelData{0, number, 1, 0, {}, false},
              LevelData{number, number, 1, 0, {Rock}, true}})
        {
            SaveManager::Save(LevelController::Path(), data);
            Start();
            EXPECT_EQ(FindScene(), "FindPair") << number;
        }
    }
    // Reports of levels that were passed over are the one kind of error allowed here.
    EXPECT_THAT(Errors(), testing::Each(testing::StartsWith("[SceneInfo] Scene with index")));
}

TEST_F(LevelControllerTest, TheDebugPanelJumps)
{
    StartWith({{Rock, "FindPair FindPair"}, {Lady, "FindPair Dialog"}, {Korean, ""}});
    LevelController::IncrementLevel();
    struct
    {
        int Cycle, Level;
        std::vector<int> Place;
        // Levels are held within their loop: 9 becomes 1 and -4 becomes 0, and an empty loop gives
        // level 0. A loop out of range becomes loop 0, where the level still counts, so {9, 1}
        // leads to {0, 1}. The completed characters are those of the loops before the target.
        std::vector<CharacterType> Completed;
    } const cases[] = {{1, 1, {1, 1}, {Rock}}, {1, 9, {1, 1}, {Rock}},  {2, 3, {2, 0}, {Rock, Lady}},
                       {9, 1, {0, 1}, {}},     {1, -4, {1, 0}, {Rock}}, {-1, 0, {0, 0}, {}}};
    for (const auto& [cycle, level, place, completed] : cases) {
        LevelController::SetLevel(cycle, level);
        EXPECT_EQ(Place(), place);
        EXPECT_EQ(SavedLevel(), (LevelData{place[0], place[1], 1, 1, completed, false}));
    }
    LevelController::SelectGameMode(GameModes::Dialog);
    EXPECT_THAT(Place(), ElementsAre(1, 1));
    EXPECT_EQ(PlayerData::CharacterType(), Lady);

    // To where the player is already.
    PlayerData::AddReward(Lady, RewardType::WomensHat, 1);
    // A jump to the same loop must not clear the rewards as a change of loop does. The reward is
    // found although it was added with 1 and is asked for with 0.
    LevelController::SetLevel(1, 1);
    EXPECT_TRUE(PlayerData::HaveReward(RewardType::WomensHat, 0));
}

TEST_F(LevelControllerTest, BannersComeFromTheirFirstLevelOn)
{
    StartWith({{Rock, "FindPair"}});
    EXPECT_FALSE(LevelController::CanShowBanner());
    // The first banner level is 3, and the player starts on global level 1, so two steps are
    // needed.
    LevelController::IncrementLevel();
    LevelController::IncrementLevel();
    EXPECT_TRUE(LevelController::CanShowBanner());
    LevelController::IsDebugLevel = true;
    EXPECT_FALSE(LevelController::CanShowBanner());
    // The flag is static and would hide the banner by itself, so the check of -1 below would prove
    // nothing if it stayed set.
    LevelController::IsDebugLevel = false;
    GameConfig::Instance().SetGameConfigData(R"({"StartingBannerLevel": -1})");
    EXPECT_FALSE(LevelController::CanShowBanner());
    EXPECT_THAT(Errors(), testing::IsEmpty());
}

TEST_F(LevelControllerTest, OptionsAreTakenInTurn)
{
    StartWith({});
    // FindPair has three options, taken in turn by remainder: 3 gives 0 and 7 gives 1. A negative
    // index gives 0. Dialog below keeps its index as it is.
    for (const auto& [index, option] : {std::pair{-2, 0}, {0, 0}, {2, 2}, {3, 0}, {7, 1}})
        EXPECT_EQ(SceneInfo::GetOptionIndex({GameModes::FindPair, index, false}), option);
    EXPECT_EQ(SceneInfo::GetOptionIndex({GameModes::Dialog, 7, false}), 7);
}

// --- The game's own loops, as a player goes through them for weeks ---

TEST_F(LevelControllerTest, AThousandLevelsGoByInOrder)
{
    Engine::Files::SetAssetFolder({});
    // The game's own list has to be read before the asset folder is set to the test's own, from
    // which Start will load the shortened copy.
    const Engine::FileContent loops = Engine::Files::ReadAsset("LevelsConfig/SceneLoader.json");
    Engine::Files::SetAssetFolder(Engine::Files::DataFolder() + "/assets");
    ASSERT_TRUE(loops);
    // The first lap, in which each character has one loop.
    const std::size_t secondLap = loops.Bytes.rfind('{', loops.Bytes.rfind(R"("CharacterType": "Lady")"));
    Write("LevelsConfig/SceneLoader.json", loops.Bytes.substr(0, secondLap) + "]}");
    std::vector<GameModes> modes;
    for (const auto& [name, mode] : Engine::EntriesOf<GameModes>())
        if (mode != GameModes::Obsolete_CheckinCounterSelection)
            modes.push_back(mode);
    WriteModes(modes);
    WriteArt({Lady, Rock, Velmor, Zumbric, African, Korean, Dastrel, Grendox});
    Start();
    ASSERT_THAT(Errors(), IsEmpty());

    // Zumbric's and Dastrel's loops are offered. In each round the player takes others of them.
    const std::vector<CharacterType> rounds[] = {
        {Lady, Rock, Velmor, African, Korean, Grendox, Zumbric, Dastrel},
        {Lady, Rock, Velmor, Zumbric, African, Korean, Grendox, Dastrel},
        {Lady, Rock, Velmor, African, Korean, Dastrel, Grendox, Zumbric},
        {Lady, Rock, Velmor, Zumbric, African, Korean, Dastrel, Grendox},
    };
    // Bit 1 of the round stands for Zumbric and bit 2 for Dastrel, so the answers repeat every
    // four rounds like the table above. In round 1 Zumbric is taken in turn, and Dastrel is
    // declined and comes last.
    const auto takesOffer = [](int round, CharacterType character) {
        return (round & (character == Zumbric ? 1 : 2)) != 0;
    };

    int level = 1;
    int storedDay = 1;
    std::size_t keepsakes = 0;
    // The limit is checked between rounds only, so the last round is played to its end.
    for (int round = 0; level <= 1000; ++round) {
        for (const CharacterType character : rounds[round % 4]) {
            const int loop = LevelController::LevelLoop();
            const int count = SceneLoader::Instance().CountLevelsInCycle(loop);
            for (int number = 0; number < count; ++number, ++level) {
                // Every 13th level the progress is saved, one more step is made without saving,
                // and everything is loaded again. The checks below must then find the same level
                // as without the interruption.
                if (level % 13 == 0) {
                    PlayerData::SaveData();
                    LevelController::SaveData();
                    // The process is killed before the next level is saved, too: it has to be played again.
                    LevelController::IncrementLevel();
                    Start();
                }
                ASSERT_EQ(PlayerData::CharacterType(), character) << level;
                ASSERT_THAT(Place(), ElementsAre(loop, number)) << level;
                ASSERT_EQ(LevelController::Day(), level);
                // Day() goes up with each level, while the day in the file goes up with loops, so
                // the two are counted apart.
                ASSERT_EQ(SavedLevel().Day, storedDay) << level;
                ASSERT_EQ(PlayerData::Stars(), level - 1);
                ASSERT_EQ(PlayerData::Rewards().size(), keepsakes) << level;
                ASSERT_EQ(FindScene(), Engine::NameOf(*SceneLoader::Instance().GetGameMode(loop, number)));
                PlayerData::AddStarsWithoutSave(1);
                if (const auto keepsake = SceneLoader::Instance().GetRewardModel(loop, number)) {
                    PlayerData::AddReward(character, keepsake->Type, number);
                    ++keepsakes;
                }
                const auto [newLevel, oldLevel] = LevelController::IncrementLevel();
                ASSERT_EQ(LevelController::CycleLevelsIsOver(oldLevel, loop), newLevel == count);
            }
            // A loop gives two rewards here. The count starts again from zero because leaving the
            // loop clears them.
            ASSERT_EQ(std::exchange(keepsakes, 0), 2u);
            const bool isOffered = SceneLoader::Instance().IsVipLoop(loop + 1);
            const bool isTaken = isOffered && takesOffer(round, LevelController::GetNextCharacterCycle());
            LevelController::IncrementLoop(isOffered, isOffered && !isTaken);
            // Adds 1 for a plain, declined or replayed step and 0 when a VIP loop is taken.
            storedDay += !isTaken;
        }
    }
    EXPECT_THAT(Errors(), IsEmpty());
}

} // namespace

} // namespace Tarmora
