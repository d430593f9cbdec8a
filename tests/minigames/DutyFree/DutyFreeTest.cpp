/*
 * Tests the shelf-clearing mini-game from the choice of a trolley to the starry runway. Some tests
 * steer the claw with a simulated finger and look at shelves, load and camera view; others feed
 * Progress or ComboCounter directly, so that exact counts don't depend on what the claw hits.
 * Begin brings an option to the point where the claw bobs, and SteerTo then holds it at a row. One
 * test reads only the configured stages and checks that they can be filled.
 */
#include "core/config/GameModeConfigs.h"
#include "core/progress/PlayerData.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/EnumNames.h"
#include "minigames/DutyFree/GameController.h"
#include "tests/minigames/LevelWorld.h"

#include <set>

namespace Tarmora::DutyFree
{

using namespace Engine;
using Test::Aim;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace
{

// World heights of the claw for the highest and lowest row, as taken by SteerTo.
constexpr float TopRow = 1.41f;
constexpr float BottomRow = 0.61f;

class DutyFreeTest : public Test::LevelWorld
{
protected:
    // Returns when the claw bobs.
    void Begin(int option, bool isPremium = false)
    {
        Start(GameModes::DutyFree, option);
        Step(45);
        // Option 0 offers no choice of trolley, so there is no button to tap.
        if (option == 0)
            return;
        // The claw has no size until the choice is made; its growing shows that the tap was
        // accepted.
        Thumb.Tap(Button(isPremium));
        Thumb.WaitUntil([] { return Claw().LocalScale().x > 0; });
        Step(45);
    }

    // Leaves the finger down.
    void SteerTo(float height)
    {
        // A finger that is down already is kept, so that a test can steer again without a lift in
        // between.
        if (!Thumb.IsDown())
            Thumb.Press(Aim::Share(0.8f, 0.5f));
        // Corrects the finger by the claw's remaining error. Pixels count downwards: a claw at
        // 1.00 with 0.61 wanted moves the finger 300 * 0.39 = 117 pixels down. The height must be
        // within the claw's limits, or the loop finds no end.
        while (std::abs(height - Claw().Position().y) > 0.01f)
            Thumb.MoveTowards(Aim::Pixel(Thumb.Position() + Vector2(0, 300 * (Claw().Position().y - height))));
    }

    static SceneObject& Claw() { return Find<Hand>()->Object(); }
    static SceneObject& ComboPlate() { return *Find<ComboCounter>()->Object().At("Plate"); }
    static Ambrell::UI::Text& ComboCount() { return *ComboPlate().At("Count")->Get<Ambrell::UI::Text>(); }

    // The standard trolley's button comes first, the premium one's second.
    static Ref<BasketButton> Button(bool isPremium) { return FindAll<BasketButton>().at(isPremium ? 1 : 0); }
    static Basket& Trolley() { return *Scene::Active().Find<Basket>(Search::ActiveOnly); }
};

} // namespace

TEST_F(DutyFreeTest, EveryStageCanBeFilledAndNoneTooEarly)
{
    Start(GameModes::DutyFree);
    // Gathers the trolley types over all options; in the end each type of the enum must have been
    // offered somewhere.
    std::set<BasketType> offered;
    for (const Option& option : GameModeConfigs::GetModeConfig<ModeConfig>(GameModes::DutyFree)->Options()) {
        SCOPED_TRACE(option.Name());
        // An option with a premium trolley counts for that one, any other for its standard one.
        offered.insert(
            (option.PremiumBasket ? option.PremiumBasket : option.Basket).Get()->Find<Basket>()->BasketType());
        // Both sets start empty for each option, so the rules on repeated kinds hold within an
        // option and not between them.
        std::set<ThingType> asked;
        std::set<ThingType> carriedBefore;
        for (const ListData& stage : option.Data) {
            // A multiset, because the number of things of a kind on the shelf matters below.
            std::multiset<ThingType> carried;
            for (const Ref<Thing>& thing : stage.Shelf.Get()->FindAll<Thing>()) {
                carried.insert(thing->ThingType());
                const bool isAsked =
                    std::ranges::count(stage.ListDatas, thing->ThingType(), &DutyFreeData::ThingType) > 0;
                // Of the two exactly one must hold: a thing is pale, or the stage asks for it.
                EXPECT_NE(thing->Object().Name().ends_with("Pale"), isAsked) << thing->Object().Path();
            }
            EXPECT_FALSE(stage.ListDatas.empty());
            for (const DutyFreeData& target : stage.ListDatas) {
                SCOPED_TRACE(NameOf(target.ThingType));
                EXPECT_TRUE(asked.insert(target.ThingType).second);
                // A kind must not lie on an earlier stage's shelf, or it could be knocked down
                // before it is asked for.
                EXPECT_FALSE(carriedBefore.contains(target.ThingType));
                EXPECT_GE(carried.count(target.ThingType), 8U);
            }
            // Comes after the checks, so that a stage's own things are not held against it.
            carriedBefore.insert(carried.begin(), carried.end());
        }
    }
    EXPECT_EQ(offered.size(), EntriesOf<BasketType>().size());
}

TEST_F(DutyFreeTest, TheClawBobsThenFollowsTheFingerWithinItsLimits)
{
    Begin(0);
    const Vector3 start = Claw().Position();
    // Before the first touch the claw moves up and down but not forward.
    Step(30);
    EXPECT_EQ(Claw().Position().x, start.x);
    EXPECT_LT(Claw().Position().y, start.y - 0.3f);

    // Shares count from the top, so this drag goes up. It is longer than the claw's range, which
    // has to stop at the limit.
    Thumb.Drag(Aim::Share(0.5f, 0.9f), Aim::Share(0.5f, 0.2f));
    EXPECT_NEAR(Claw().Position().y, Hand::MaxY, 0.01f);
    Thumb.Drag(Aim::Share(0.5f, 0.2f), Aim::Share(0.5f, 0.9f));
    EXPECT_NEAR(Claw().Position().y, Hand::MinY, 0.01f);

    // With the finger lifted the claw hangs still; pressing again makes it run, about 0.9 units in
    // 59 frames.
    const Vector3 lifted = Claw().Position();
    Step(30);
    EXPECT_EQ(Claw().Position(), lifted);
    Thumb.Press(Aim::Share(0.5f, 0.5f));
    Step(59);
    EXPECT_NEAR(Claw().Position().x - lifted.x, 0.9f, 0.02f);
}

TEST_F(DutyFreeTest, AFingerThatIsDownAlreadyDoesNotFlingTheClaw)
{
    Start(GameModes::DutyFree);
    // The finger comes down before the claw is ready. The claw must then start from its own height
    // and not jump to the finger.
    Thumb.Press(Aim::Share(0.5f, 0.4f));
    Step(90);
    EXPECT_GT(Claw().Position().x, -0.5f);
    EXPECT_NEAR(Claw().Position().y, 1.3f, 0.01f);

    Mode().PauseGame();
    const Vector3 paused = Claw().Position();
    // Half a screen of movement during the pause must not be made up for afterwards: the claw runs
    // on at its old height.
    Thumb.MoveTo(Aim::Share(0.5f, 0.9f));
    EXPECT_EQ(Claw().Position(), paused);
    Mode().ResumeGame();
    Step(10);
    EXPECT_GT(Claw().Position().x, paused.x);
    EXPECT_NEAR(Claw().Position().y, paused.y, 0.01f);
}

TEST_F(DutyFreeTest, ALongRunEmptiesOneRowAndShowsNoEndOfTheShelves)
{
    Begin(0);
    SteerTo(BottomRow);
    // By now the run is long enough for shelves to be replaced, so from here to 12 the view is
    // checked in every frame.
    Thumb.WaitUntil([] { return Claw().Position().x > 3.2f; });
    while (Claw().Position().x < 12) {
        Step(1);
        const auto shelves = FindAll<Shelf>();
        ASSERT_LE(shelves.size(), 3U);
        // Turns a point beside the shelf's middle into a share of the screen's width, where 0 is
        // the left edge and 1 the right. The outer ends, 1.03 to either side, must lie beyond
        // both.
        const auto seenAt = [](const Ref<Shelf>& shelf, float x) {
            return Camera::Main()->ToViewport(shelf->Object().Position() + Vector3(x, 0, 0.2f)).x;
        };
        ASSERT_LT(seenAt(shelves.front(), -1.03f), 0);
        ASSERT_GT(seenAt(shelves.back(), 1.03f), 1);
    }
    // The claw ran along the lowest row, so the 20 things above 0.9 are untouched, and what is
    // left below lies ahead of the claw.
    const auto left = Find<Shelf>()->Object().FindAll<Thing>();
    EXPECT_EQ(std::ranges::count_if(left, [](const auto& thing) { return thing->Object().Position().y > 0.9f; }), 20);
    for (const Ref<Thing>& thing : left)
        EXPECT_TRUE(thing->Object().Position().y > 0.9f || thing->Object().Position().x > Claw().Position().x);

    Thumb.Lift();
    Step(60);
    auto load = Trolley().Object().FindAll<Thing>();
    // Things that were pushed out of the trolley are disabled and don't count as load.
    std::erase_if(load, [](const auto& thing) { return !thing->IsEnabled(); });
    EXPECT_EQ(load.size(), Basket::Capacity);
    for (const Ref<Thing>& thing : load)
        EXPECT_TRUE(Trolley().ColliderBounds().Contains(thing->Object().Position()));
}

TEST_F(DutyFreeTest, AStageEndsOnceWhenAllItsTargetsAreFull)
{
    Begin(2);
    int stages = 0;
    Find<Progress>()->SwitchedPlatform.Add(Mode(), [&stages] { ++stages; });
    // Reports fallen things straight to Progress, then gives the display time to catch up.
    const auto knock = [&](ThingType kind, int count) {
        for (int i = 0; i < count; ++i)
            Find<Progress>()->UpdateProgressBar(kind);
        Step(20);
    };
    // Perfume is full, and the second kind is not asked for. Shirts are one short: 29 of 30 is
    // 96.7, shown as 97%, and the stage must not end yet.
    knock(ThingType::Perfume, 40);
    knock(ThingType::Poo, 40);
    knock(ThingType::Cloth, 29);
    const SceneObject& shirts = FindAll<ProgressIndicator>().at(1)->Object();
    EXPECT_EQ(shirts.At("Percentage")->Get<Ambrell::UI::Text>()->Value(), "97%");
    EXPECT_FALSE(shirts.At("Shine")->IsActive());
    EXPECT_EQ(stages, 0);

    knock(ThingType::Cloth, 1);
    // Shirts beyond the full count must not end the stage a second time.
    knock(ThingType::Cloth, 5);
    EXPECT_TRUE(shirts.At("Shine")->IsActive());
    EXPECT_EQ(stages, 1);
    EXPECT_EQ(ComboCount().Value(), "Great!");
}

TEST_F(DutyFreeTest, AFullKindIsPaleOnEveryShelfAndTheOtherIsNot)
{
    Begin(2);
    // Collects the different meshes of a kind on the last shelf, so that a change of look shows as
    // a different set.
    const auto meshes = [](ThingType kind) {
        std::set<const Mesh*> found;
        for (const Ref<Thing>& thing : FindAll<Shelf>().back()->Object().FindAll<Thing>())
            if (thing->ThingType() == kind)
                found.insert(thing->Object().Get<MeshRenderer>()->Mesh().get());
        return found;
    };
    const auto perfume = meshes(ThingType::Perfume);
    const auto shirts = meshes(ThingType::Cloth);
    // Enough to fill the perfume target while shirts are still wanted.
    for (int i = 0; i < 35; ++i)
        Find<Progress>()->UpdateProgressBar(ThingType::Perfume);
    Step(20);
    const auto palePerfume = meshes(ThingType::Perfume);
    EXPECT_NE(palePerfume, perfume);

    const Ref<Shelf> last = FindAll<Shelf>().back();
    Thumb.Press(Aim::Share(0.5f, 0.5f));
    // A shelf that is placed after the kind was full must show it pale from the start.
    Thumb.WaitUntil([&] { return FindAll<Shelf>().back() != last; });
    EXPECT_EQ(meshes(ThingType::Perfume), palePerfume);
    EXPECT_EQ(meshes(ThingType::Cloth), shirts);
}

TEST_F(DutyFreeTest, TheKindThatEndedAStageIsNeitherAHitNorAMissWhateverFellAfterIt)
{
    // A kind that was full before the last one stays a hit; the other was never asked for.
    for (const ThingType next : {ThingType::Perfume, ThingType::Alcohol}) {
        SCOPED_TRACE(NameOf(next));
        // Starts afresh for each kind, since the previous pass has used up the stage.
        Begin(2);
        for (const ThingType kind : {ThingType::Perfume, ThingType::Cloth}) {
            // Perfume is filled first, so it is the shirts that end the stage.
            for (int i = 0; i < 40; ++i)
                Find<Progress>()->UpdateProgressBar(kind);
            Find<ComboCounter>()->UpdateInfo(ThingType::Perfume, false);
            Step(20);
        }
        Step(20);
        // The praise must survive one more shirt, which neither raises nor resets the combo.
        Find<ComboCounter>()->UpdateInfo(ThingType::Cloth, false);
        EXPECT_EQ(ComboCount().Value(), "Great!");
        EXPECT_TRUE(Find<ComboCounter>()->IsShowGreat());
        // Any other kind is judged as usual, and either result takes the praise away.
        Find<ComboCounter>()->UpdateInfo(next, false);
        EXPECT_FALSE(Find<ComboCounter>()->IsShowGreat());
    }
}

TEST_F(DutyFreeTest, FiveTargetsFitEveryScreenAboveTheClaw)
{
    Begin(6);
    const auto targets = FindAll<ProgressIndicator>();
    ASSERT_EQ(targets.size(), 5u);
    const Bounds board = Find<Progress>()->Object().At("Board")->Get<SpriteRenderer>()->WorldBounds();
    // The width that every screen shows.
    EXPECT_GT(board.Min.x, -10.8f);
    EXPECT_LT(board.Max.x, 10.8f);
    // The middle of each picture has to lie on the board, not its whole outline.
    for (const Ref<ProgressIndicator>& target : targets)
        for (const Ref<SpriteRenderer>& picture : target->Object().FindAll<SpriteRenderer>())
            EXPECT_TRUE(board.Contains(picture->WorldBounds().Center())) << picture->Object().Path();

    Thumb.Drag(Aim::Share(0.5f, 0.9f), Aim::Share(0.5f, 0.2f));
    // Board and claw are seen by different cameras, so both heights are turned into shares of the
    // screen before they are compared.
    const float head = Camera::Main()->ToViewport(Claw().At("Model")->Position() + Vector3(0, 0.17f, 0)).y;
    EXPECT_LT(head, targets[0]->Camera()->ToViewport(board.Min).y);
}

TEST_F(DutyFreeTest, TheComboCountsHitsAndAMissResetsIt)
{
    Begin(0);
    ComboCounter& combo = *Find<ComboCounter>();
    const Color calm = ComboCount().Color();
    // An asked kind makes the combo 1. The second call counts as a hit through its flag, whatever
    // its kind, and makes it 2.
    combo.UpdateInfo(ThingType::Alcohol, false);
    combo.UpdateInfo({}, true);
    Step(10);
    EXPECT_THAT(ComboCount().Value(), HasSubstr(">2<"));
    EXPECT_EQ(ComboPlate().LocalScale().x, 1);

    // Nobody asked for this kind, so it is a miss: the count is red after 12 frames and the plate
    // gone after 24.
    combo.UpdateInfo(ThingType::Cloth, false);
    Step(12);
    EXPECT_GT(ComboCount().Color().R, 0.9f);
    Step(12);
    EXPECT_EQ(ComboPlate().LocalScale().x, 0);
    // The count starts again at 1, and the red of the miss must not stay on it.
    combo.UpdateInfo(ThingType::Alcohol, false);
    EXPECT_THAT(ComboCount().Value(), HasSubstr(">1<"));
    EXPECT_EQ(ComboCount().Color(), calm);
}

TEST_F(DutyFreeTest, ThePraiseOutlastsALiftUnlessAHitHasReplacedIt)
{
    for (const bool isReplaced : {false, true}) {
        Begin(0);
        // Between two rows and before the first article.
        Thumb.Press(Aim::Share(0.5f, 0.5f));
        // Called directly, as filling a stage is not what this test is about.
        Find<ComboCounter>()->ShowGreat();
        Step(3);
        if (isReplaced)
            Find<ComboCounter>()->UpdateInfo(ThingType::Alcohol, false);
        Thumb.Lift();
        Step(40);
        // After the lift the plate stays only while it shows praise; an ordinary count goes away.
        EXPECT_EQ(ComboPlate().LocalScale().x > 0, !isReplaced);
    }
}

TEST_F(DutyFreeTest, APooStinksInTheTrolleyUntilItIsPushedOutAndACactusDoesNot)
{
    for (const auto& [option, kind] : {std::pair(2, ThingType::Poo), std::pair(3, ThingType::Cactus)}) {
        SCOPED_TRACE(NameOf(kind));
        Begin(option);
        const auto things = FindAll<Shelf>().at(1)->Object().FindAll<Thing>();
        const auto found =
            std::ranges::find_if(things, [kind](const auto& thing) { return thing->ThingType() == kind; });
        ASSERT_NE(found, things.end());
        // Kept as a reference, because the thing leaves its shelf for the trolley and has to be
        // followed there.
        const Ref<Thing> pile = *found;
        const Ref<ParticleSystem> stink = pile->Object().Find<ParticleSystem>();
        EXPECT_TRUE(stink->IsEmitting());

        SteerTo(pile->Object().Position().y);
        // A caught thing hangs below the trolley in the object tree, which is how the catch is
        // noticed.
        Thumb.WaitUntil([&] { return static_cast<bool>(pile->Object().FindAbove<Basket>()); });
        Step(45);
        // Both kinds give off particles on the shelf, but after the catch only this one goes on.
        EXPECT_EQ(stink->IsEmitting(), kind == ThingType::Poo);
        // Further load pushes the thing out and disables it, and its particles must stop with it.
        Thumb.WaitUntil([&] { return !pile->IsEnabled(); });
        EXPECT_FALSE(stink->IsEmitting());
    }
}

TEST_F(DutyFreeTest, OnTheRunwayTheTrolleyStaysAndStarsRaiseTheBalance)
{
    Begin(0);
    const int before = PlayerData::Stars();
    // Leaves the stages to the automatic player, until the runway appears.
    PlayUntil([] { return static_cast<bool>(Find<StarController>()); });
    // A segment has made way for it.
    Step(2);
    // A pause right at the start of the runway must not upset the collecting.
    Mode().PauseGame();
    Mode().ResumeGame();
    const std::size_t stars = FindAll<Star>().size();
    Win();

    // Collected stars disappear, so the difference is the number taken.
    const int collected = static_cast<int>(stars - FindAll<Star>().size());
    EXPECT_GT(collected, 15);
    EXPECT_EQ(PlayerData::Stars(), before + collected);
    const auto incomes = Reported("soft income");
    ASSERT_EQ(incomes.size(), 1U);
    // The report carries the amount gained first and the balance before it second.
    EXPECT_EQ(incomes[0].Values.at(0).second, ReportValue(collected));
    EXPECT_EQ(incomes[0].Values.at(1).second, ReportValue(before));
    EXPECT_NEAR(Trolley().Object().Position().x, Find<StarController>()->StartPlatform().Position().x, 0.15f);
}

TEST_F(DutyFreeTest, AFailedVideoOrAPauseLeavesTheChoiceOpen)
{
    Start(GameModes::DutyFree, 3);
    Step(45);
    // A tap during the pause must not choose anything.
    Mode().PauseGame();
    Thumb.Tap(Button(false));
    Mode().ResumeGame();
    Drive("ads Failed");
    Thumb.Tap(Button(true));
    // The button is switched off while the video is tried, and comes back once it has failed.
    Thumb.WaitUntil([] { return Button(true)->Object().Get<Collider>()->IsEnabled(); });
    EXPECT_THAT(Drive("find PopupMessage"), HasSubstr("screen"));
    Step(90);
    // No claw and no report: the player has still chosen nothing.
    EXPECT_EQ(Claw().LocalScale().x, 0);
    EXPECT_THAT(Reported("item loss"), IsEmpty());

    Thumb.Tap(Button(false));
    Step(90);
    EXPECT_EQ(Claw().LocalScale().x, 1);
    EXPECT_EQ(Trolley().BasketType(), BasketType::Standard);
    // Taking the standard trolley is reported as the loss of the premium one, and nothing as
    // gained.
    EXPECT_EQ(Reported("item loss").size(), 1U);
    EXPECT_THAT(Reported("item"), IsEmpty());
}

TEST_F(DutyFreeTest, OnlyTheMineCartHasRails)
{
    for (const bool isPremium : {false, true}) {
        Begin(3, isPremium);
        EXPECT_EQ(Trolley().BasketType(), isPremium ? BasketType::Railcar : BasketType::Standard);
        EXPECT_EQ(Reported("item").size(), isPremium ? 1U : 0U);
        // The rails belong to every shelf, but are drawn only for the cart that runs on them.
        for (const Ref<Shelf>& shelf : FindAll<Shelf>())
            EXPECT_EQ(shelf->Object().At("Rails")->Get<Renderer>()->IsEnabled(), isPremium);
    }
}

TEST_F(DutyFreeTest, TheMagnetEmptiesAllRowsWithoutACombo)
{
    Begin(1, true);
    // The claw stays at the top row, so the lower rows can be emptied only by the magnet.
    SteerTo(TopRow);
    // Set after the start, and checked from then on in each frame until the level is over.
    AfterFrame = [] { ASSERT_EQ(ComboPlate().LocalScale().x, 0); };
    Thumb.WaitUntil([] { return Claw().Position().x > 1.1f; });
    EXPECT_THAT(Find<Shelf>()->Object().FindAll<Thing>(), IsEmpty());
    Thumb.WaitUntil([] { return Mode().IsCompleted(); });
    EXPECT_THAT(FindAll<Star>(), IsEmpty());
    EXPECT_THAT(Heard("level"), ElementsAre("completed"));
}

} // namespace Tarmora::DutyFree
