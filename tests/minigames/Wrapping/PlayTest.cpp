/*
 * Plays stretches of a wrapping level by touch and checks its rules: which roll goes on, when Done
 * can be tapped, when the knife moves, and what pauses, videos and debug actions change. The tests
 * follow the controller's stages, from Choosing through Mounting and Wrapping to Cutting and
 * Leaving, until Over ends the level. Heard and Reported tell what the game has sent out; a call
 * whose result is dropped clears earlier entries, so that a later check counts only what came
 * after it.
 */
#include "base/FxManager/PoolableFx.h"
#include "core/debug/DebugService.h"
#include "core/kit/SmilesProgressBar.h"
#include "core/progress/LevelController.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/platform/Clock.h"
#include "minigames/Wrapping/Knife.h"
#include "minigames/Wrapping/WrappingDebug.h"
#include "screens/views/PopupMessage.h"
#include "tests/minigames/Wrapping/WrappingWorld.h"

namespace Tarmora::Wrapping
{

namespace
{

using namespace Engine;
using testing::ElementsAre;
using testing::IsEmpty;

class WrappingPlay : public WrappingWorld
{
protected:
    static bool IsHome(const FilmSelector& roll)
    {
        // Being near the slot is not enough: the roll's body must also hang under its own movable
        // object again, not under the spool.
        return roll.ControlledObject->Parent() == roll.MovableObject &&
               glm::distance(roll.ControlledObject->Position(), roll.OriginPoint()) < 0.001f;
    }

    static std::vector<FilmTypes> RollsInView()
    {
        std::vector<FilmTypes> films;
        for (const auto& roll : Scene::Active().FindAll<FilmSelector>(Search::ActiveOnly))
            films.push_back(roll->FilmType());
        return films;
    }

    // The container that the level has put on the panel.
    std::shared_ptr<WrappingDebug> BeginWithPanel(int option)
    {
        // Has to be set before Begin, so that the panel is there when the level adds its
        // container.
        AfterFrame = &DebugService::Init;
        Begin(option);
        // The cast gives null if the first container is of another type, and at(0) throws if there
        // is none.
        return std::dynamic_pointer_cast<WrappingDebug>(DebugService::Containers().at(0));
    }
};

} // namespace

TEST_F(WrappingPlay, OnlyTheFirstLoopChoosesTheFirstRoll)
{
    Begin(0);
    EXPECT_EQ(Spool().CurrentFilm()->FilmType(), FilmTypes::SimpleFilm);
    EXPECT_EQ(Reported("SimpleRollSelected").size(), 1u);

    // Changes only the loop number in a copy of the road's data: 0 until a WrappingController
    // exists, 1 from then on.
    AfterFrame = [] {
        LevelData data = LevelController::Road().Data();
        data.LevelLoop = Find<WrappingController>() ? 1 : 0;
        LevelController::LeadTo(LevelRoad(data), false);
    };
    Start(GameModes::Wrapping);
    // Nothing is tapped in these 120 frames. In the first loop a roll would have gone on by
    // itself; here the stage must still be Choosing.
    Step(120);
    EXPECT_EQ(Game().CurrentStage(), Stage::Choosing);
    Choose(FilmTypes::Loli);
}

TEST_F(WrappingPlay, ALiftedRollThatAsksToReturnSinksIntoItsSlot)
{
    Begin(1);
    FilmSelector& roll = Roll(FilmTypes::Foil);
    // Read before the roll is lifted, as this is the place it must come back to.
    const Vector3 slot = roll.GetCurrentPosition();
    roll.SetPosition(slot + Vector3(0, 0.2f, 0));
    roll.Return(roll);
    Step(60);
    EXPECT_LT(glm::distance(roll.GetCurrentPosition(), slot), 0.001f);
}

TEST_F(WrappingPlay, DoneComesWithTheLastFaceAndSurvivesAChangeOfRoll)
{
    Begin(1);
    const double start = Clock::Time();
    Thumb.HoldUntil(Middle(), [] { return Done().IsShown(); });
    // Two thirds of the bar, and what the run-up loses.
    EXPECT_NEAR(Clock::Time() - start, 2.0 / 3 / 0.18 + 0.5 / 3, 0.06);

    Step(40);
    Thumb.Tap(Roll(FilmTypes::Foil));
    WaitFor(Stage::Mounting);
    // Done stays locked while the new roll is mounted. The tap below works without more winding,
    // so the progress made with the first film is kept.
    EXPECT_TRUE(Done().Locked);
    WaitFor(Stage::Wrapping);
    Thumb.Tap(Done());
    EXPECT_EQ(Game().CurrentStage(), Stage::Cutting);
}

TEST_F(WrappingPlay, APauseStopsTheTurntableStartsNoneAtRestAndOpensNoRolls)
{
    Start(GameModes::Wrapping);
    WaitFor(Stage::Mounting);
    Step(20);
    // Resuming during Mounting must not open the rolls. If the tap on Loli counted, Loli would be
    // the film on the spool below.
    Game().PauseGame();
    Game().ResumeGame();
    Thumb.Tap(Roll(FilmTypes::Loli));
    WaitFor(Stage::Wrapping);
    EXPECT_EQ(Spool().CurrentFilm()->FilmType(), FilmTypes::SimpleFilm);

    Game().PauseGame();
    Hold(30);
    EXPECT_EQ(Find<SmilesProgressBar>()->Value(), 0);
    Game().ResumeGame();

    // Like a lifted finger, it slows down from full speed, however fast the turntable is by then.
    Thumb.Press(Middle());
    // Ten frames are too few to reach full speed, yet one frame after the pause the multiplier
    // must be just under 1.
    Step(10);
    Game().PauseGame();
    Step(1);
    EXPECT_THAT(Game().RotationSpeedMul(), testing::AllOf(testing::Gt(0.9f), testing::Lt(1)));
    Step(35);
    EXPECT_EQ(Game().RotationSpeedMul(), 0);

    // The finger has to come anew.
    Game().ResumeGame();
    // This is the finger that was down before the pause, so neither its move nor its lifting may
    // start the turntable.
    Thumb.MoveTo(Middle().Shifted({0, 60}));
    Thumb.Lift();
    Step(5);
    EXPECT_EQ(Game().RotationSpeedMul(), 0);
}

TEST_F(WrappingPlay, OfTwoQuickTapsTheFirstCountsAndExchangedRollsLandInTheirSlots)
{
    // The second item's rolls were put on the table while it was away.
    Begin(1);
    FinishItem();
    // Clears the report of the first item's roll, so that the count below covers only the two
    // taps.
    Reported("SimpleRollSelected");
    Thumb.Tap(Roll(FilmTypes::Kitchen));
    Thumb.Tap(Roll(FilmTypes::SimpleBlooded1));
    WaitFor(Stage::Wrapping);
    EXPECT_EQ(Spool().CurrentFilm()->FilmType(), FilmTypes::Kitchen);
    EXPECT_EQ(Reported("SimpleRollSelected").size(), 1u);

    Choose(FilmTypes::SimpleBlooded1);
    // The roll that was taken off must be back in its slot by the time the new one is on.
    EXPECT_TRUE(IsHome(Roll(FilmTypes::Kitchen)));
    Choose(FilmTypes::Kitchen);
    EXPECT_TRUE(IsHome(Roll(FilmTypes::SimpleBlooded1)));
    // The spool carries the roll's own body, not a copy, which is why it has to be brought home
    // afterwards.
    EXPECT_EQ(Spool().RollModel(), Roll(FilmTypes::Kitchen).ControlledObject);
}

TEST_F(WrappingPlay, TheRollsWaitWhileTheFilmIsCutByDownwardSwipesOnly)
{
    Begin(0);
    // Both are kept from before the cut, to see afterwards that the item is destroyed while the
    // roll's body still exists but is hidden.
    const Ref<SceneObject> body = Spool().RollModel();
    const Ref<ItemData> first = Game().Item();
    PlayUntil([] { return Game().CurrentStage() == Stage::Cutting; });
    Step(40);
    EXPECT_FALSE(Roll(FilmTypes::Zebra).Object().Get<Collider>()->IsEnabled());

    const SceneObject& knife = Find<Knife>()->Object();
    const Vector3 top = knife.Position();
    // Goes sideways and then up, from 0.7 to 0.3 of the height. Neither may move the knife.
    Thumb.DragAlong({Aim::Share(0.2f, 0.7f), Aim::Share(0.8f, 0.7f), Aim::Share(0.8f, 0.3f)});
    Hold(30);
    EXPECT_EQ(knife.Position(), top);

    FinishItem();
    EXPECT_FALSE(first);
    EXPECT_FALSE(body->IsActiveInHierarchy());
}

TEST_F(WrappingPlay, ACutTakesTwoSecondsHoweverOftenTheFingerMoves)
{
    const struct
    {
        int FramesInASecond;
        // Frames stepped after each move without moving the finger: with 1, the cut also has to go
        // on while the finger rests.
        int Rest;
    } phones[] = {{15, 0}, {60, 0}, {120, 1}};
    for (const auto& phone : phones) {
        SCOPED_TRACE(phone.FramesInASecond);
        Begin(0);
        PlayUntil([] { return Game().CurrentStage() == Stage::Cutting; });
        Step(40);
        Clock::SetDrivenRate(phone.FramesInASecond);
        Thumb.Press(Aim::Share(0.5f, 0.25f));
        const double start = Clock::Time();
        // The limit of three seconds ends the loop if the cut never finishes, so the check below
        // fails and the test does not hang.
        while (Game().CurrentStage() == Stage::Cutting && Clock::Time() < start + 3) {
            Thumb.MoveTowards(Aim::Share(0.5f, 0.9f), 200);
            Step(phone.Rest);
        }
        EXPECT_NEAR(Clock::Time() - start, 2, 0.1);
    }
}

TEST_F(WrappingPlay, TheLevelIsWonWhileTheCameraLeavesTheLastCut)
{
    Begin(0);
    FinishItem();
    PlayUntil([] { return Game().CurrentStage() == Stage::Over; });
    const SceneObject& camera = Camera::Main()->Object();
    // The position is copied when the lambda is made, so the wait ends at the camera's first move
    // away from the cut.
    Thumb.WaitUntil([&, cut = camera.Position()] { return camera.Position() != cut; });
    const double start = Clock::Time();
    Thumb.WaitUntil([] { return Game().IsCompleted(); });
    EXPECT_NEAR(Clock::Time() - start, 0.2, 0.04);
}

TEST_F(WrappingPlay, AFingerThatIsDownTooSoonNeitherWindsNorCuts)
{
    Start(GameModes::Wrapping);
    WaitFor(Stage::Mounting);
    // Pressed during Mounting and still down when Wrapping starts. Such a touch must not wind,
    // even when it moves.
    Thumb.Press(Middle());
    WaitFor(Stage::Wrapping);
    Thumb.MoveTo(Middle().Shifted({0, 60}));
    Step(30);
    Thumb.Lift();
    Step(5);
    EXPECT_EQ(Find<SmilesProgressBar>()->Value(), 0);

    PlayUntil([] { return Game().CurrentStage() == Stage::Cutting; });
    Thumb.Press(Middle());
    Step(40);
    const SceneObject& knife = Find<Knife>()->Object();
    const Vector3 top = knife.Position();
    // A downward move that would cut, had the finger not been pressed at the very start of the
    // stage.
    Thumb.MoveTo(Middle().Shifted({0, 100}), 300);
    EXPECT_EQ(knife.Position(), top);
}

TEST_F(WrappingPlay, AFailedVideoLeavesTheRollLockedAndItsLossIsReported)
{
    Begin(1);
    Drive("ads Failed 10");
    Thumb.Tap(Roll(FilmTypes::Unicorn));
    Step(30);
    EXPECT_TRUE(Scene::Persistent().Find<PopupMessage>(Search::ActiveOnly));
    // The roll still asks for its video, so the failure has unlocked nothing.
    EXPECT_TRUE(Roll(FilmTypes::Unicorn).IsPremiumAvailable());
    EXPECT_EQ(Spool().CurrentFilm()->FilmType(), FilmTypes::SimpleFilm);

    Win();
    EXPECT_THAT(Heard("item"), IsEmpty());
    // No premium film was had in the whole level, so both that were offered count as lost.
    EXPECT_THAT(Heard("item loss"), ElementsAre("Unicorn", "Gold"));
    // One for each item after the first.
    EXPECT_EQ(std::ranges::count(Heard("rewarded offer"), "ad_rewarded_wrapping"), 2);
}

TEST_F(WrappingPlay, GoldIsHadForOneVideoFillsTheBarAndGivesItsSparkleBack)
{
    Begin(2);
    FinishItem();
    FinishItem();
    // Clears the losses of the first two items, so that the empty list at the end speaks for Gold
    // alone.
    Reported("item loss");
    Drive("ads Complete 10");
    Choose(FilmTypes::Gold);
    EXPECT_THAT(Heard("item"), ElementsAre("Gold"));
    EXPECT_EQ(Find<SmilesProgressBar>()->MaxValue(), 1);
    // Taken while Gold is on the spool, because the test must still reach the same effect after
    // the roll has gone.
    const auto sparkle = Spool().RollModel()->Find<Ambrell::PoolableFx>();
    Hold(60);
    EXPECT_TRUE(sparkle->IsPlaying());
    EXPECT_GT(Game().Item()->Object().Find<ParticleSystem>(Search::ActiveOnly)->Count(), 0);

    Choose(FilmTypes::Foil);
    EXPECT_FALSE(sparkle->InUse());
    // From here a video would fail, so Gold can only come back on if it needs no second one.
    Drive("ads Failed");
    Choose(FilmTypes::Gold);
    EXPECT_EQ(Reported("PremiumRollSelected").size(), 2u);
    Win();
    EXPECT_THAT(Heard("item loss"), IsEmpty());
}

TEST_F(WrappingPlay, DoneIsLockedFromTheTapOnAVideosRollUntilItFailsOrItsRollIsOn)
{
    Begin(1);
    Thumb.HoldUntil(Middle(), [] { return Done().IsShown(); });
    Step(40);
    Drive("ads Failed 10");
    Thumb.Tap(Roll(FilmTypes::Unicorn));
    EXPECT_TRUE(Done().Locked);
    Step(30);
    EXPECT_FALSE(Done().Locked);

    Drive("ads Complete 10");
    Thumb.Tap(Roll(FilmTypes::Unicorn));
    Step(12);
    // Clears earlier haptics, so that the check below hears only the tap on the locked Done.
    Heard("haptic");
    Thumb.Tap(Done());
    EXPECT_THAT(Heard("haptic"), IsEmpty());
    // Until the roll comes the old film can be wound.
    Thumb.Press(Middle());
    Step(10);
    EXPECT_GT(Game().RotationSpeedMul(), 0);
    WaitFor(Stage::Mounting);
    WaitFor(Stage::Wrapping);
    EXPECT_EQ(Spool().CurrentFilm()->FilmType(), FilmTypes::Unicorn);
    EXPECT_FALSE(Done().Locked);
}

TEST_F(WrappingPlay, TheHampersPuddleGrowsAndGoesWithIt)
{
    Begin(4);
    // The puddle is a root of the scene and not a child of the item, so its going has to be
    // checked separately.
    const MeshRenderer& puddle =
        *(*std::ranges::find(Scene::Active().Roots(), "Puddle", &SceneObject::Name))->Get<MeshRenderer>();
    Hold(105);
    EXPECT_NEAR(puddle.FloatOf("_Value"), 0.5f, 0.05f);
    EXPECT_TRUE(puddle.IsRunning());
    FinishItem();
    Choose(FilmTypes::Foil);
    EXPECT_FALSE(puddle.IsRunning());
}

TEST_F(WrappingPlay, TheDebugActionsLeaveTheGameAsPlayDoes)
{
    const std::shared_ptr<WrappingDebug> debug = BeginWithPanel(2);
    debug->SetItemSelector(10);
    EXPECT_EQ(debug->CurrentItemName(), "DastrelCase \t[Foil, Gold]");
    EXPECT_THAT(debug->CurrentItemAvailableFilms(), testing::StartsWith("SimpleFilm, BubbleWrap, "));
    // An index below the first item is brought back to 0, which is also the item that ApplyConfig
    // brings in further down.
    debug->SetItemSelector(-1);
    EXPECT_EQ(debug->ItemSelector(), 0);

    Hold(300);
    debug->CompleteStage();
    WaitFor(Stage::Choosing);
    EXPECT_THAT(RollsInView(),
                ElementsAre(FilmTypes::Stone, FilmTypes::Army, FilmTypes::Caution, FilmTypes::GrendoxGold));
    EXPECT_FALSE(Done().IsShown());

    // In the middle of a roll's way onto the spool.
    Thumb.Tap(Roll(FilmTypes::Army));
    // The change must also work while a roll is moving: the stage starts again from Arriving and
    // the rolls of the other item replace these.
    debug->ApplyConfig();
    WaitFor(Stage::Arriving);
    WaitFor(Stage::Choosing);
    EXPECT_THAT(RollsInView(), ElementsAre(FilmTypes::SimpleFilm, FilmTypes::Bucks1, FilmTypes::Bucks2));
    Choose(FilmTypes::Bucks1);
    FinishItem();
    FinishItem();

    debug->CompleteStage();
    Thumb.WaitUntil([] { return Game().IsCompleted(); });
    // The level has to take its container off the panel again when it is completed.
    EXPECT_THAT(DebugService::Containers(), IsEmpty());
}

} // namespace Tarmora::Wrapping
