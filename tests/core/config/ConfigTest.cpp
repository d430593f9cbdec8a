/*
 * Feeds the configuration from two sides, the game's own files and a record from afar, and checks
 * what the config classes answer. Receive writes a record to RemoteConfig.json in the data folder
 * and Update has RemoteController read it. Settings that can be used replace the game's own; those
 * that can't are reported or fall back to defaults. Other tests cover missing files, queries out
 * of range and a saved place that the new sequence doesn't have.
 */
#include "core/config/GameConfig.h"
#include "core/config/GameModeConfigs.h"
#include "core/config/LevelCycleConfig.h"
#include "core/config/RemoteController.h"
#include "core/config/SceneLoader.h"
#include "core/publisher/QuorvikGameConfig.h"
#include "engine/Frame.h"
#include "tests/core/CoreWorld.h"

#include <gmock/gmock.h>

namespace Tarmora
{

namespace
{

using enum CharacterType;

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct ConfigTest : CoreWorld
{
    static void Receive(const QuorvikGameConfig& record)
    {
        // A failed ASSERT leaves just this helper, not the test that called it.
        ASSERT_TRUE(Engine::Files::Replace(Engine::Files::DataFolder() + "/RemoteConfig.json", Engine::ToJson(record)));
        Update();
    }

    static void Update()
    {
        // One frame has to be enough for the task, because callers look at the settings as soon as
        // this returns.
        const Engine::Task<> task = RemoteController::Init();
        Engine::Frame::Run();
        ASSERT_TRUE(task.IsFinished());
    }

    // Loops of one level each. "FindPair" is the one game that there is.
    void WriteOwn(const std::vector<CharacterType>& characters)
    {
        std::vector<TestLoop> loops;
        for (const CharacterType character : characters)
            loops.push_back({character, "FindPair"});
        WriteLoops(loops);
        // Art for all three characters, whatever loops were asked for, since a record from afar
        // may bring loops for the others.
        WriteArt({Rock, Lady, Korean});
        WriteModes({GameModes::FindPair});
    }
};

TEST_F(ConfigTest, WhatIsMissingIsEmpty)
{
    EXPECT_EQ(SceneLoader::MaxCountLoops(), 0);
    EXPECT_EQ(SceneLoader::Instance().LastCharacterInCycle(), None);
    EXPECT_EQ(LevelCycleConfig::Instance().GetDataForCycle(Rock), nullptr);
    EXPECT_FALSE(GameModeConfigs::GetModeConfig(GameModes::FindPair));
    EXPECT_FALSE(GameConfig::Instance().GameData().ShowSkipButton);
    // SceneLoader was asked twice but is reported once.
    EXPECT_THAT(Errors(), ElementsAre("SceneLoader not found.", "LevelCycleConfig not found.",
                                      "GameModeConfigs not found.", "GameConfig not found."));
}

TEST_F(ConfigTest, KeepsakesGoToTheRewardLevelsInOrder)
{
    Write("LevelsConfig/SceneLoader.json", R"({"type": "Tarmora.SceneLoader", "_modesSequence": [{
        "LevelData": [{}, {"IsReward": true}, {}, {"IsReward": true}, {"IsReward": true}],
        "Rewards": [{"Type": "GolfCup"}, {"Type": "VelmorCD", "GiftSpriteName": "RedBlue"}]}]})");
    const SceneLoader& loops = SceneLoader::Instance();
    std::vector<int> levels;
    for (const auto& [level, reward] : loops.GetRewardsByLoop(0))
        levels.push_back(level);
    // Three levels are marked for a reward but there are only two rewards. Levels 1 and 3 take
    // them in turn, and level 4 goes without.
    EXPECT_THAT(levels, ElementsAre(1, 3));
    EXPECT_EQ(loops.GetRewardModel(0, 3)->Type, RewardType::VelmorCD);
    EXPECT_EQ(loops.GetRewardModel(0, 3)->GiftSpriteName, GiftSpriteName::RedBlue);
    EXPECT_FALSE(loops.GetRewardModel(0, 4));
}

TEST_F(ConfigTest, QueriesPastTheEndsAreEmpty)
{
    WriteLoops({{Rock, "FindPair Dialog", true}});
    const SceneLoader& loops = SceneLoader::Instance();
    // There is one loop, number 0, so these are its nearest neighbours on both sides.
    for (const int loop : {-1, 1}) {
        EXPECT_EQ(loops.GetSettingModel(loop), nullptr);
        EXPECT_EQ(loops.GetCharacterType(loop), None);
        EXPECT_EQ(loops.CountLevelsInCycle(loop), 0);
        EXPECT_FALSE(loops.IsVipLoop(loop));
        EXPECT_TRUE(loops.GetRewardsByLoop(loop).IsEmpty());
    }
    // The loop's two games make levels 0 and 1.
    for (const int level : {-1, 2})
        EXPECT_FALSE(loops.GetGameMode(0, level));
    EXPECT_EQ(loops.GetLevelData(GameModes::Dialog), (LevelPlace{0, 1}));
    // A game that is in no loop gives a default place.
    EXPECT_EQ(loops.GetLevelData(GameModes::Runner), LevelPlace());
}

TEST_F(ConfigTest, SettingsFromAfarReplaceTheGamesOwn)
{
    WriteOwn({Rock});
    Write("Config/GameConfig.json", R"({"type": "Tarmora.GameConfig", "_gameData": {"ShowSkipButton": true},
        "_gameMechanicsConfig": [{"GameMode": "Dialog", "ShowBanner": true}]})");
    // The player was replaying a loop that the game doesn't know by itself.
    SaveManager::Save(LevelController::Path(), LevelData{1, 0, 1, 0, {Rock}, true});
    Start();

    QuorvikGameConfig record;
    record.LevelsList = R"({"Items": [{"CharacterType": 1}, {"CharacterType": 13, "Vip": true,
        "LevelData": [{"GameMode": 12, "OptionIndex": 2, "IsReward": true}, {"GameMode": 99}],
        "Rewards": [{"Type": 4, "GiftSpriteName": 3}]}, {"CharacterType": 5, "LevelData": [{"GameMode": 12}]}]})";
    record.GameConfig = R"({"StartingBannerLevel": 3, "Unknown": 1})";
    record.GameMechanicsConfig = R"({"Items": [{"GameMode": 12, "ShowBanner": true}, {"GameMode": 12}]})";
    record.NoThanksTextDelay = 3;
    Receive(record);

    const SceneLoader& loops = SceneLoader::Instance();
    // The first loop came without levels and still counts, so the indexes of the later loops are
    // those of the list.
    ASSERT_EQ(SceneLoader::MaxCountLoops(), 3);
    EXPECT_EQ(loops.GetLevelData(1, 0)->OptionIndex, 2);
    EXPECT_EQ(loops.GetRewardModel(1, 0)->GiftSpriteName, GiftSpriteName::YellowPink);
    EXPECT_THAT(LevelController::Road().UnmatchedVipCharacters(), ElementsAre(Korean));
    const GameConfig& config = GameConfig::Instance();
    EXPECT_EQ(config.GameData().StartingBannerLevel, 3);
    // The game data is replaced as a whole, not merged: ShowSkipButton is true in the game's own
    // file, but the record leaves it out, and so it is false.
    EXPECT_FALSE(config.GameData().ShowSkipButton);
    // The record has game mode 12 twice, and the first entry, the one with the banner, counts. The
    // list is replaced as a whole, too, so the game's own entry for Dialog is gone.
    EXPECT_TRUE(config.GameMechanicsConfig().Find(GameModes::FindPair)->ShowBanner);
    EXPECT_FALSE(config.GameMechanicsConfig().Contains(GameModes::Dialog));
    EXPECT_EQ(RemoteController::NoThanksTextDelay(), 3);
    EXPECT_EQ(RemoteController::NoThanksTextFade(), 0.9f);
    EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(ConfigTest, APlaceBeyondTheSequenceLeadsOnToALoopThatExists)
{
    struct
    {
        // The place in the save file before the record comes.
        LevelData Place;
        std::string Characters; // of the loops from afar
        // The loop where the player goes on. The second and the third case differ just in the
        // place's last flag, which decides between loop 1 and loop 0. In the fourth, index 1 has
        // the unknown character, so the way leads on to 2. In the last, place 2 is past the two
        // loops that came, the search starts over at the front, and index 0 can't be played, which
        // leaves 1.
        int Loop;
    } const cases[] = {
        {{2, 1, 3, 9, {Rock, Lady}, false}, R"({"CharacterType": 1}, {"CharacterType": 13})", 0},
        {{2, 1, 3, 9, {Rock, Lady}, false}, R"({"CharacterType": 1}, {"CharacterType": 5})", 1},
        {{2, 1, 3, 9, {Rock, Lady}, true}, R"({"CharacterType": 1}, {"CharacterType": 5})", 0},
        // Nobody knows character 99.
        {{1, 1, 3, 9, {Rock}, false}, R"({"CharacterType": 1}, {"CharacterType": 99}, {"CharacterType": 5})", 2},
        {{2, 1, 3, 9, {Rock, Lady}, false}, R"({"CharacterType": 99}, {"CharacterType": 1})", 1},
    };
    WriteOwn({Rock, Lady, Korean});
    for (const auto& [place, characters, loop] : cases) {
        SCOPED_TRACE(characters);
        SaveManager::Save(LevelController::Path(), place);
        Start();
        // Given before the record comes, to show below that the reward stays in the save file
        // until a level is won.
        PlayerData::AddReward(Korean, RewardType::KoreanHelmet, 0);
        std::string list = characters;
        // Gives each item a level, as a loop without a known game couldn't be played. The inserted
        // text has 33 characters and a '}' of its own. The step of 40 passes that one and the
        // item's brace, which now stands 33 further on; a shorter step would find them again and
        // insert without end. The next item's brace is more than 50 characters away, so it isn't
        // missed.
        for (std::size_t end = 0; (end = list.find('}', end)) != std::string::npos; end += 40)
            list.insert(end, R"(, "LevelData": [{"GameMode": 12}])");
        QuorvikGameConfig record;
        record.LevelsList = R"({"Items": [)" + list + "]}";
        Receive(record);
        EXPECT_EQ(LevelController::LevelLoop(), loop);
        EXPECT_EQ(LevelController::LevelNumber(), 0);
        // The level within the loop starts over at 0, while GlobalLevel isn't reset.
        EXPECT_EQ(LevelController::GlobalLevel(), 10);

        // With the next start the old place may be there again, unless the player has won something meanwhile.
        LevelController::SaveData();
        // Saving alone doesn't write the new place: the file still has the old one, and the reward
        // with it.
        EXPECT_EQ(SavedLevel(), place);
        EXPECT_THAT(SavedPlayer().Rewards, testing::Not(IsEmpty()));
        // A finished level makes the move final, so now both saves take over the new state.
        LevelController::IncrementLevel();
        LevelController::SaveData();
        PlayerData::SaveData();
        EXPECT_EQ(SavedLevel().LevelLoop, loop);
        EXPECT_THAT(SavedPlayer().Rewards, IsEmpty());
    }
    // No test file for GameConfig was written here, so complaints about it are the only errors
    // allowed.
    EXPECT_THAT(Errors(), testing::Each(HasSubstr("GameConfig"))) << "there is none";
}

TEST_F(ConfigTest, NoSettingFromAfarKeepsThePlayerFromGoingOn)
{
    WriteOwn({Rock});
    QuorvikGameConfig record;
    record.LevelsList =
        R"({"Items": [{"CharacterType": 1, "Rewards": [{"Type": 99, "GiftSpriteName": -1}, {}], "LevelData": [
        {"GameMode": 12, "IsReward": true}, {"GameMode": 12, "IsReward": true}]}]})";
    Receive(record);
    // A reward type and a sprite that nobody knows become default values. The reward itself stays,
    // so that the level marked for it still has something to give.
    const RewardModel gift = SceneLoader::Instance().GetRewardModel(0, 0).value();
    EXPECT_EQ(gift.Type, RewardType()) << "nobody pays for what isn't there";
    EXPECT_EQ(gift.GiftSpriteName, GiftSpriteName());
    EXPECT_TRUE(SceneLoader::Instance().GetRewardModel(0, 1)) << "a loop's last level may have one, too";

    // Both 0 and 60 are accepted as they are. What lies outside isn't moved to the nearest limit:
    // 61 doesn't become 60, but gives the defaults, 1.25 for the delay and 0.9 for the fade.
    for (const auto& [sent, delay, fade] : {std::tuple(0.0f, 0.0f, 0.0f),
                                            {60.0f, 60.0f, 60.0f},
                                            {61.0f, 1.25f, 0.9f},
                                            {-1.0f, 1.25f, 0.9f},
                                            {1e30f, 1.25f, 0.9f}})
    {
        record.NoThanksTextDelay = record.NoThanksTextFade = sent;
        Receive(record);
        EXPECT_EQ(RemoteController::NoThanksTextDelay(), delay) << sent;
        EXPECT_EQ(RemoteController::NoThanksTextFade(), fade) << sent;
    }
}

TEST_F(ConfigTest, WhatCannotBeReadFromAfarChangesNothing)
{
    WriteOwn({Rock});
    Write("Config/GameConfig.json", R"({"type": "Tarmora.GameConfig", "_gameData": {"ShowSkipButton": true},
        "_gameMechanicsConfig": [{"GameMode": "Dialog", "ShowBanner": true}]})");
    // One message for each of the three settings that are sent as JSON within the record, in the
    // order in which they are applied.
    const auto unparsed =
        ElementsAre("[SceneLoader] Could not parse levels json", "[GameConfig] Could not parse game data json",
                    "[GameConfig] Could not parse gameMechanicsConfig json");
    // Broken JSON is reported with its position by the parser, in place of the messages above.
    const auto malformed = ElementsAre(HasSubstr("JSON:1"), HasSubstr("JSON:1"), HasSubstr("JSON:1"));

    const auto expectOwn = [] {
        EXPECT_EQ(SceneLoader::MaxCountLoops(), 1);
        EXPECT_TRUE(GameConfig::Instance().GameData().ShowSkipButton);
        EXPECT_TRUE(GameConfig::Instance().GameMechanicsConfig().Contains(GameModes::Dialog));
    };
    // A record without fields is still a record: its three JSON settings are empty and are
    // reported as such.
    ASSERT_TRUE(Engine::Files::Replace(Engine::Files::DataFolder() + "/RemoteConfig.json", "{}"));
    Update();
    EXPECT_THAT(Errors(), unparsed);
    expectOwn();
    // Apart from the empty string these are valid JSON, but no loop in them has both a known
    // character and a known game. If not a single loop can be played, the whole list is turned
    // down.
    for (const char* levels : {"", R"({"Items": [{}, {"Vip": true}]})",
                               R"({"Items": [{"CharacterType": 1, "LevelData": [{"GameMode": 99}]},
                                             {"CharacterType": 99, "LevelData": [{"GameMode": 12}]}]})"})
    {
        // With the empty list the other two settings are empty as well. Otherwise they are valid
        // JSON of the wrong kind, an array and a null where objects are expected.
        Receive(
            {.LevelsList = levels, .GameConfig = *levels ? "[]" : "", .GameMechanicsConfig = *levels ? "null" : ""});
        EXPECT_THAT(Errors(), unparsed);
        expectOwn();
    }
    Receive({.LevelsList = R"({"Items": [)", .GameConfig = "{", .GameMechanicsConfig = "?"});
    EXPECT_THAT(Errors(), malformed);
    expectOwn();

    // Another kind of record, one that was cut, one that is nested without end.
    for (const std::string& bytes : {std::string(), std::string("[1, 2]"), std::string(R"({"LevelsList": "{\"It)"),
                                     std::string(R"({"LevelsList": 7, "GameConfig": {}, "NoThanksTextDelay": "late"})"),
                                     std::string(1'000'000, '[')})
    {
        ASSERT_TRUE(Engine::Files::Replace(Engine::Files::DataFolder() + "/RemoteConfig.json", bytes));
        Update();
        // The text is cut for the message, since one of the cases is a million characters long.
        EXPECT_FALSE(Errors().empty()) << bytes.substr(0, 100);
        expectOwn();
        // The delay of an unreadable record isn't used either, so it is at its default.
        EXPECT_EQ(RemoteController::NoThanksTextDelay(), 1.25f);
    }

    // No record at all.
    ASSERT_TRUE(Engine::Files::Replace(Engine::Files::DataFolder() + "/RemoteConfig.json", "null"));
    // A null and a file that doesn't exist both mean that nothing was sent. Unlike "{}" above they
    // are no errors, and the game's own settings hold.
    Update();
    std::filesystem::remove(Engine::Files::DataFolder() + "/RemoteConfig.json");
    Update();
    EXPECT_THAT(Errors(), IsEmpty());
    expectOwn();
}

} // namespace

} // namespace Tarmora
