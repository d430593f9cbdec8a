/*
 * Taps its way through the level with the two fields and checks what follows: icons, haptics, log
 * lines and completion. A test calls Start first, then aims at differences that DifferencesOf
 * looks up by field and index. Taps run frames themselves and Step adds more, which gives icons
 * time to fade or go. The last test watches the heap instead.
 */
#include "engine/physics/BoxCollider.h"
#include "minigames/FindDifferences3D/GameMode.h"
#include "tests/minigames/LevelWorld.h"

#include <malloc.h>

namespace Tarmora::FindDifferences3D
{

namespace
{

using namespace Engine;
using Test::Aim;
using testing::ElementsAre;
using testing::IsEmpty;

// Options run from 0 to 5, so this is also the first number past the end, which
// AMissingOptionIsReplaced asks for.
constexpr int OptionCount = 6;

struct FindDifferencesTest : Test::LevelWorld
{
    void Start(int option = 0) { LevelWorld::Start(GameModes::FindDifferences, option); }

    // The same index in field 0 and field 1 means the same difference, and the tests lean on that
    // order.
    static std::vector<Ref<Difference>> DifferencesOf(std::size_t field)
    {
        return FindAll<Field>().at(field)->Object().FindAll<Difference>();
    }
    static std::size_t Stamps() { return FindAll<CompletionIcon>().size(); }

    const Aim NoDifference = Aim::Pixel({270, 300});
};

} // namespace

TEST_F(FindDifferencesTest, AFindIsStampedInBothFieldsAndCountsOnce)
{
    Start();
    const std::size_t count = DifferencesOf(0).size();
    // Stops one short, so that the tap on the last difference alone decides completion. With five,
    // i runs from 0 to 3 and the stamps go 2, 4, 6, 8.
    for (std::size_t i = 0; i + 1 < count; ++i) {
        Thumb.Tap(DifferencesOf(i % 2).at(i));
        Thumb.Tap(DifferencesOf(1 - i % 2).at(i));
        EXPECT_EQ(Stamps(), 2 * (i + 1));
        EXPECT_THAT(Heard("haptic"), ElementsAre("Success"));
    }
    EXPECT_FALSE(Mode().IsCompleted());
    Thumb.Tap(DifferencesOf(0).back());
    EXPECT_TRUE(Mode().IsCompleted());
}

TEST_F(FindDifferencesTest, EveryOptionHasFiveDifferencesOrMoreAndEachCountsInBothFieldsWhereItIsInEither)
{
    for (int option = 0; option < OptionCount; ++option) {
        SCOPED_TRACE(option);
        Start(option);
        const auto upper = DifferencesOf(0), lower = DifferencesOf(1);
        EXPECT_GE(upper.size(), 5u);
        ASSERT_EQ(upper.size(), lower.size());
        for (std::size_t i = 0; i < upper.size(); ++i) {
            const BoxCollider& above = *upper[i]->Object().Get<BoxCollider>();
            const BoxCollider& below = *lower[i]->Object().Get<BoxCollider>();
            // Local positions leave out where the two fields stand. Half the smaller box is the
            // limit in x and y: for widths of 0.4 and 0.6 the centres have to be less than 0.2
            // apart.
            const Vector3 apart = glm::abs(above.Object().LocalPosition() + above.Center() -
                                           below.Object().LocalPosition() - below.Center());
            const Vector3 reach = glm::min(above.Size(), below.Size()) / 2.0f;
            EXPECT_TRUE(apart.x < reach.x && apart.y < reach.y) << above.Object().Name();
        }
    }
}

TEST_F(FindDifferencesTest, AMissShowsForASecondAndCountsNothing)
{
    Start();
    Thumb.Tap(Aim::Pixel({270, 100}));
    EXPECT_THAT(Heard("haptic"), IsEmpty()) << "outside both fields";
    Thumb.Tap(NoDifference);
    EXPECT_THAT(Heard("haptic"), ElementsAre("Warning"));
    const Ref<ErrorIcon> mark = Find<ErrorIcon>();
    ASSERT_TRUE(mark);
    const Vector2 place = Aim(mark->Position()).OnScreen();
    EXPECT_NEAR(place.x, NoDifference.OnScreen().x, 0.5f);
    EXPECT_NEAR(place.y, NoDifference.OnScreen().y, 0.5f);
    EXPECT_NEAR(mark->Object().EulerAngles().x, 340.7f, 0.1f);
    // The Ref turns false once the icon is gone: 55 frames after the tap it still holds, after 60
    // it doesn't.
    Step(55);
    EXPECT_TRUE(mark);
    Step(5);
    EXPECT_FALSE(mark);
    EXPECT_EQ(Stamps(), 0u);
}

TEST_F(FindDifferencesTest, AMarkThatIsGivenBackFadesInNoFurther)
{
    Start();
    Thumb.Tap(NoDifference);
    Thumb.Tap(DifferencesOf(0).front());
    const Ref<ErrorIcon> missed = Find<ErrorIcon>();
    const Ref<CompletionIcon> found = Find<CompletionIcon>();
    // Given back while the fade still runs; a fade that went on would raise the alpha within the
    // next ten frames.
    missed->OnReleased();
    found->OnReleased();
    Step(10);
    EXPECT_EQ(missed->Object().Find<SpriteRenderer>()->Color().A, 0);
    EXPECT_EQ(found->Object().Find<SpriteRenderer>()->Color().A, 0);
}

TEST_F(FindDifferencesTest, NothingHappensBeforeTheStartOrInAPause)
{
    Start();
    Mode().PauseGame();
    Thumb.Tap("Clock");
    Thumb.Tap(NoDifference);
    EXPECT_THAT(Heard("haptic"), IsEmpty());
    Mode().ResumeGame();
    Thumb.Tap("Clock#2");
    EXPECT_THAT(Heard("haptic"), ElementsAre("Success"));

    // Loads again without waiting for play, so two frames later the taps still come too early.
    Mode().Unload().Forget();
    Mode().LoadLevel(0);
    Step(2);
    Thumb.Tap("Clock");
    Thumb.Tap(NoDifference);
    EXPECT_THAT(Heard("haptic"), IsEmpty());
}

TEST_F(FindDifferencesTest, AMissingOptionIsReplaced)
{
    Start(1);
    for (const int option : {-1, OptionCount}) {
        Mode().Unload().Forget();
        Mode().LoadLevel(option);
        EXPECT_THAT(Logged(), ElementsAre("[FindDifferences] Couldn't load mode config"));
        Step(1);
        EXPECT_EQ(DifferencesOf(0).size(), 7u);
    }
}

TEST_F(FindDifferencesTest, LevelAfterLevelTakesNoMoreMemory)
{
    Start();
    const auto memoryAfter = [&](int levels) {
        for (int level = 0; level < levels; ++level) {
            Thumb.Tap("Difference");
            Mode().RestartWithoutUi();
            WaitForPlay();
            Drive("stats"); // or the driver keeps the time of every frame
            EXPECT_THAT(Logged(), IsEmpty());
        }
        return mallinfo2().uordblks;
    };
    // Four levels go first, so that what is allocated once doesn't count. The 40 after them have
    // to add less than 20,000 bytes, so a leak of 500 bytes a level already fails.
    const std::size_t before = memoryAfter(4);
    EXPECT_LT(memoryAfter(40), before + 20'000);
}

} // namespace Tarmora::FindDifferences3D
