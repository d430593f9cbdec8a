// The rules for the sequence of loops that the game is delivered with.

#include "app/Game.h"
#include "core/config/GameConfig.h"
#include "core/config/GameModeConfigs.h"
#include "core/config/LevelCycleConfig.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "engine/objects/Assets.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Files.h"
#include "minigames/SeatingPeople/DebugLevelType.h"

#include <gmock/gmock.h>
#include <numeric>
#include <set>
#include <span>

namespace Tarmora
{

namespace
{

using Engine::NameOf;
using testing::HasSubstr;
using testing::Not;
using enum GameModes;

// Loop i and loop i + 8 belong to the same character.
constexpr std::size_t LoopsInALap = 8;

// The helpers turn a level into its pace, its stage of the journey and the character it is made
// for, and the tests state their rules in these terms. A new game mode has to be entered in
// StageOf, and in PaceOf and CanBeGivenUp where it applies.
class GameLoops : public testing::Test
{
protected:
    GameLoops()
    {
        // The classes have to be known before a config is read from its file. Files and assets
        // start afresh, so that what another test has put there isn't taken for the delivered
        // sequence.
        Skyquay::Game::RegisterClasses();
        Engine::Files::Reset();
        Engine::Assets::Reset();
    }
    // What was loaded here mustn't be met by tests that follow.
    ~GameLoops() override { Engine::Assets::Reset(); }

    static const std::vector<SettingModel>& Loops() { return SceneLoader::Instance().AllModesList(); }

    static bool CanBeGivenUp(GameModes game)
    {
        // A level that can be given up is no place for anything that the player has to reach or
        // receive.
        return game == BaggageSorting || game == PassportControl || game == FillBus;
    }

    // 'H' where the player has to be quick or to hit a moment, 'Q' where there is time to think.
    static char PaceOf(const SettingLevelData& level)
    {
        // A game that isn't listed counts as quiet, so a new hectic one has to be added by hand.
        const std::set hectic{Wrapping, BaggageSorting, TicketsCutting, PassportControl, DutyFree,
                              DutyRace, FillBus,        Runner,         BoardingThePlane};
        return hectic.contains(level.GameMode) ? 'H' : 'Q';
    }

    static int Repeats(const std::string& paces)
    {
        // Compares each pace with the next one by walking the string against itself, shifted by
        // one: "HHQ" gives 1 and "QQQ" gives 2. The string mustn't be empty, as begin() + 1 would
        // be past its end.
        return std::transform_reduce(paces.begin() + 1, paces.end(), paces.begin(), 0, std::plus(), std::equal_to());
    }

    // Of all the orders that are still one journey. The levels before `first` stay as they are.
    static int FewestRepeats(const SettingModel& loop, std::string paces, std::size_t first = 0)
    {
        // All stages are settled, so this order is complete and can be counted.
        if (first == paces.size())
            return Repeats(paces);
        // Finds the end of the stage that begins at `first`. This takes the levels of one stage to
        // stand together, which the test of the journey makes sure of.
        std::size_t end = first;
        while (end < paces.size() && StageOf(loop.LevelData[end].GameMode) == StageOf(loop.LevelData[first].GameMode))
            ++end;
        // The span writes into this call's own copy of the paces. An order tried here is passed
        // down to the later stages, but doesn't reach the caller.
        const std::span stage = std::span(paces).subspan(first, end - first);
        // next_permutation gets through all the orders only if it starts with the smallest, and
        // ends when it is back there. Equal paces aren't told apart, so HQQ has three orders
        // instead of six. With two stages of H and Q each, HQQH has one repeat and HQHQ has none,
        // so the result is 0.
        std::ranges::sort(stage);
        int fewest = Repeats(paces);
        do
            fewest = std::min(fewest, FewestRepeats(loop, paces, end));
        while (std::ranges::next_permutation(stage).found);
        return fewest;
    }

    // None if it suits anybody.
    static CharacterType MadeFor(const SettingLevelData& level)
    {
        // The list has one entry for each option of the game, so OptionIndex picks the character.
        return GameModeConfigs::GetModeConfig(level.GameMode)->CharacterTypes().at(level.OptionIndex);
    }

    // Luggage, checks, terminal, gate, on board.
    static std::ptrdiff_t StageOf(GameModes game)
    {
        // The position in this list is the number of the stage, so the order of the sets is the
        // order of the journey.
        const std::vector<std::set<GameModes>> stages{
            {SuitcasePacking, StencilDrawing, Wrapping, WeightSuitcases, BaggageSorting},
            {TicketsCutting, PassportStamp, PassportControl, HumanXRay},
            {FindDifferences, FindPair, Dialog, DutyFree, DutyRace},
            {FillBus, Runner, BoardingThePlane, LayingPath3D},
            {GameModes::SeatingPeople, MovingAroundSalon, FoodDiscovery}};
        const auto stage = std::ranges::find_if(stages, [game](const auto& games) { return games.contains(game); });
        EXPECT_NE(stage, stages.end()) << NameOf(game) << " has no stage here";
        // For a game without a stage this is 5, behind all the others, after the failure has been
        // noted.
        return stage - stages.begin();
    }
};

} // namespace

TEST_F(GameLoops, AreTwoLapsOfTheSameCharacters)
{
    // An ASSERT, because the lines below take the first loop for granted.
    ASSERT_EQ(Loops().size(), 2 * LoopsInALap);
    std::set<CharacterType> characters;
    for (std::size_t i = 0; i < Loops().size(); ++i) {
        const CharacterType character = Loops()[i].CharacterType;
        SCOPED_TRACE(NameOf(character));
        characters.insert(character);
        EXPECT_EQ(character, Loops()[i % LoopsInALap].CharacterType);
        EXPECT_EQ(Loops()[i].Vip, character == CharacterType::Zumbric || character == CharacterType::Dastrel);
        EXPECT_TRUE(LevelCycleConfig::Instance().GetDataForCycle(character)) << "no art";
        EXPECT_NE(LevelController::GetCharacterName(character), "");
    }
    // Eight different characters in a lap of eight means that nobody comes twice within it.
    EXPECT_EQ(characters.size(), LoopsInALap);
    EXPECT_FALSE(Loops().front().Vip);
    EXPECT_EQ(Loops().front().LevelData.front().GameMode, SuitcasePacking) << "it opens with something to handle";
    EXPECT_EQ(LevelController::GetCharacterName(CharacterType::None), "");
}

TEST_F(GameLoops, EachIsAJourneyWithItsKeepsakesOnTheWay)
{
    for (int index = 0; const SettingModel& loop : Loops()) {
        SCOPED_TRACE("loop " + std::to_string(index++));
        EXPECT_THAT(loop.LevelData.size(), testing::AllOf(testing::Ge(7), testing::Le(12)));
        EXPECT_TRUE(std::ranges::is_sorted(loop.LevelData, {}, [](auto& level) { return StageOf(level.GameMode); }))
            << "luggage, checks, terminal, gate, on board: that is the order";
        // As many marked levels as rewards: no marked level goes without and no reward is left
        // over.
        EXPECT_EQ(std::ranges::count(loop.LevelData, true, &SettingLevelData::IsReward), std::ssize(loop.Rewards));
        EXPECT_FALSE(loop.LevelData.back().IsReward) << "the loop's end would be passed over";

        std::set<GameModes> games;
        for (const SettingLevelData& level : loop.LevelData) {
            SCOPED_TRACE(NameOf(level.GameMode));
            EXPECT_TRUE(games.insert(level.GameMode).second) << "twice in one loop";
            EXPECT_FALSE(level.IsReward && CanBeGivenUp(level.GameMode)) << "the keepsake could be lost";
            EXPECT_FALSE(loop.Vip && level.OptionIndex == 0) << "who declines the loop would never be taught";
            EXPECT_THAT(MadeFor(level), testing::AnyOf(CharacterType::None, loop.CharacterType));
        }
    }
}

// There are more quiet levels than hectic ones, and all on board are quiet, so it can't hold everywhere.
TEST_F(GameLoops, LetQuietAndHecticGamesTakeTurns)
{
    // The first loop has the order in which a newcomer learns best.
    for (std::size_t i = 1; i < Loops().size(); ++i) {
        std::string paces;
        std::ranges::transform(Loops()[i].LevelData, std::back_inserter(paces), PaceOf);
        SCOPED_TRACE("loop " + std::to_string(i) + ": " + paces);
        // A loop may have repeats, but no more than the best order of its stages would have.
        EXPECT_EQ(Repeats(paces), FewestRepeats(Loops()[i], paces));
        EXPECT_THAT(paces, Not(HasSubstr("HHH")));
        // The first lap's last loop has three quiet games of luggage.
        if (i != LoopsInALap - 1)
            EXPECT_THAT(paces, Not(HasSubstr("QQQ")));
    }
}

TEST_F(GameLoops, PlayEveryOptionOnceAndTheEasyOnesFirst)
{
    // Filled in the order of play, which the check for rising options relies on.
    std::map<GameModes, std::vector<SettingLevelData>> played;
    for (const SettingModel& loop : Loops())
        for (const SettingLevelData& level : loop.LevelData)
            played[level.GameMode].push_back(level);

    for (const auto& [game, config] : GameModeConfigs::Instance().GameModes()) {
        SCOPED_TRACE(NameOf(game));
        // The looks from this one on are for debugging and aren't played. Its number is also the
        // count of the options before it, which run from 0.
        const int firstDebugLook = static_cast<int>(SeatingPeople::DebugLevelType::BlueWallAndCarpet);
        std::vector<int> all(game == GameModes::SeatingPeople ? firstDebugLook
                                                              : GameModeConfigs::GetModeConfig(game)->OptionsCount());
        std::iota(all.begin(), all.end(), 0);

        std::vector<int> options;
        // A game that no loop has gets an empty list here and then fails the comparison with its
        // options.
        for (const SettingLevelData& level : played[game]) {
            // An option that is made for a character goes with that character, wherever that is.
            if (!options.empty() && MadeFor(level) == CharacterType::None)
                EXPECT_GT(level.OptionIndex, std::ranges::max(options));
            // Options made for a character count for the maximum as well: if such an option 3 has
            // been played, an open option 2 may not follow.
            options.push_back(level.OptionIndex);
        }
        // Any order will do here, but an option that is missing or comes twice fails.
        EXPECT_THAT(options, testing::UnorderedElementsAreArray(all));
    }
}

TEST_F(GameLoops, LeadToTheWheelAndToTheQuestionWhateverThePlayerDoes)
{
    const GameData& tuning = GameConfig::Instance().GameData();
    // These are the levels right before the two events. One that can be given up or has a keepsake
    // could lead past them. A tuning value of 0, or one beyond the loop's size, makes at throw.
    for (const SettingLevelData& before : {Loops().front().LevelData.at(tuning.WheelData.StartLevel - 1),
                                           Loops().at(tuning.RateUsLoop).LevelData.at(tuning.RateUsLevel - 1)})
        EXPECT_FALSE(before.IsReward || CanBeGivenUp(before.GameMode)) << NameOf(before.GameMode);
}

} // namespace Tarmora
