/*
 * Tests a row of squares, one for each level of a loop, by what its sprites show. The fixture
 * keeps one row from the recycler for the whole test. SetLoop replaces the level data and comes
 * before SetInfo, which fills the row; Seen then turns one part of all squares into a string to
 * compare.
 */
#include "screens/widgets/LevelStatisticsElement.h"

#include "core/config/SceneLoader.h"
#include "core/progress/PlayerData.h"
#include "tests/core/kit/KitWorld.h"
#include "ui/recycler/Recycler.h"

namespace Tarmora
{

namespace
{

using namespace Engine;
using Ambrell::UI::Recycler;

struct LevelStatisticsElementTest : KitWorld
{
    // One loop, whose second and third levels have keepsakes.
    static void SetLoop(int levelCount)
    {
        std::string levels;
        // Each entry ends in a comma, the last one too, so the reader of this text has to accept a
        // trailing comma.
        for (int i = 0; i < levelCount; ++i)
            levels += i == 1 || i == 2 ? R"({"IsReward": true},)" : "{},";
        const auto number = [](auto value) { return std::to_string(static_cast<int>(value)); };
        SceneLoader::Instance().SetLevelData(R"({"Items": [{"CharacterType": )" + number(CharacterType::Lady) +
                                             R"(, "LevelData": [)" + levels + R"(], "Rewards": [{"Type": )" +
                                             number(RewardType::WomensHat) + R"(}, {"Type": )" +
                                             number(RewardType::GolfCup) + "}]}]}");
        Logged();
    }

    std::vector<Ref<LevelProgressIndicator>> Squares() const { return Row->Object().FindAll<LevelProgressIndicator>(); }

    // On which squares that part is seen: "XX...".
    std::string Seen(const char* part) const
    {
        std::string seen;
        for (const auto& square : Squares()) {
            // Only the part's own alpha and scale count, not those of its parents.
            const SceneObject& object = *square->Container().At(part);
            seen += object.Get<SpriteRenderer>()->Color().A > 0 && object.LocalScale().x > 0.4f ? 'X' : '.';
        }
        return seen;
    }

    Ref<LevelStatisticsElement> Row = Recycler::Get<LevelStatisticsElement>();
};

} // namespace

TEST_F(LevelStatisticsElementTest, ShowsWhatWasPlayedAndWon)
{
    SetLoop(5);
    PlayerData::AddReward(CharacterType::Lady, RewardType::WomensHat, 1);
    Row->SetInfo(2);
    EXPECT_EQ(Seen("Fill"), "XX...");
    EXPECT_EQ(Seen("Pin"), ".XX..");
    EXPECT_EQ(Seen("Pin/Tick"), ".X...");
    EXPECT_EQ(Seen("Pin/Gift"), "..X..");
    const Tween popIn = Row->ShowCurrentIndicator();

    // SetInfo(2) filled the squares before index 2; ChangeInfo(3) also fills the one with index 3,
    // so four are seen.
    Row->ChangeInfo(3);
    EXPECT_EQ(Seen("Fill"), "XXXX.");
    Row->SetInfo(5);
    EXPECT_EQ(Seen("Fill"), "XXXXX");
    EXPECT_FALSE(Row->CurrentIndicator());
    EXPECT_EQ(Row->ShowCurrentIndicator(), popIn);
}

TEST_F(LevelStatisticsElementTest, ThePulseMovesOnButNotBeyondTheLoop)
{
    SetLoop(3);
    Row->SetInfo(1);
    Row->ShowCurrentIndicator();
    Row->HighlightCurrentElement();
    RunSeconds(0.6);
    EXPECT_EQ(Seen("Fill"), "XX.");
    EXPECT_EQ(Seen("Pulse"), ".X.");
    // The first round moves the pulse from index 1 to 2. The second finds no square behind it and
    // must change nothing.
    for (int i = 0; i < 2; ++i) {
        Row->HighlightNextElement();
        RunSeconds(0.6);
        EXPECT_EQ(Seen("Fill"), "XXX");
        EXPECT_EQ(Seen("Pulse"), "..X");
    }
}

TEST_F(LevelStatisticsElementTest, RowsAreCentredAndFitBetweenThePhotos)
{
    // Loops that no size serves get the first, and only those beyond 80 levels are shrunk.
    const std::pair<int, float> widths[] = {{8, 14.06f}, {10, 14.06f}, {14, 14.18f}, {80, 142.22f}, {81, 14.2f}};
    for (const auto& [levelCount, width] : widths) {
        SetLoop(levelCount);
        Row->SetInfo(0);
        const LevelProgressIndicator& last = *Squares().back();
        // In a row centred on 0, twice the last square's position is the distance between the
        // outer centres. One scaled square more gives the full width.
        EXPECT_NEAR(2 * last.LocalPosition().x + last.Width() * last.Container().LocalScale().x, width, 0.01f);
        EXPECT_FLOAT_EQ(Squares().front()->LocalPosition().x, -last.LocalPosition().x);
    }
}

TEST_F(LevelStatisticsElementTest, AWaveThatWasHiddenDuringItsDelayNeverComes)
{
    SetLoop(3);
    Row->SetInfo(0);
    // The round without hiding comes first and shows that the wave is there 0.12 seconds after its
    // delay. Without it, a scale of 1 in the second round would prove nothing.
    for (const bool isHidden : {false, true}) {
        Row->ShowBounceAnimation(0.3f);
        if (isHidden)
            Row->HideBounceAnimation();
        RunSeconds(0.42);
        EXPECT_NEAR(Squares().front()->Container().LocalScale().x, isHidden ? 1 : 1.2f, 0.05f);
    }
}

} // namespace Tarmora
