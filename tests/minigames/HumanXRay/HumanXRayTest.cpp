/*
 * Tests the checkpoint as a player meets it: a finger drags the scanner window over a passenger's
 * things and presses a verdict button, and the tests then watch poses, positions, colours and
 * haptics frame by frame. The fixture turns this into a few gestures, while Inspector finds the
 * current objects in the active scene. Since the current passenger changes once a verdict has
 * played out, tests that follow someone further keep their own reference to him. Many step counts
 * are picked to land inside or just past an animation, so changing a duration in the game can call
 * for new counts here.
 */
#include "base/FxManager/PoolableFx.h"
#include "core/config/GameModeConfigs.h"
#include "engine/graphics/Camera.h"
#include "tests/minigames/HumanXRay/Inspector.h"
#include "tests/minigames/LevelWorld.h"

#include <set>

namespace Tarmora::HumanXRay
{

namespace
{

using namespace Engine;
using namespace Inspector;
using Test::Aim;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

// Their queues begin with: a bottle, a duck; headphones, a grenade; a teddy with a donut, a bottle.
constexpr int FirstShift = 0, SweetFace = 1, Appearances = 3;
// Match the parameter of ButtonFor, where true is the button that approves.
constexpr bool Approve = true, Reject = false;

class HumanXRayTest : public Test::LevelWorld
{
protected:
    void Start(int option) { LevelWorld::Start(GameModes::HumanXRay, option); }

    static const std::vector<Option>& AllOptions()
    {
        return GameModeConfigs::GetModeConfig<GameModeConfig>(GameModes::HumanXRay)->Options();
    }
    // The index counts within the current passenger's own things, so the same number means another
    // thing once the queue has moved on.
    static HiddenObject& Thing(std::size_t id) { return *Passenger().Hidden().at(id); }
    static Color ColorOf(const HiddenObject& thing)
    {
        return thing.Object().Find<Renderer>()->ColorOf(Property::Color);
    }
    static ProgressBar& Bar() { return *Window().Object().Find<ProgressBar>(); }
    static SceneObject& Guard() { return Find<Security>()->Object(); }
    static std::string_view PoseOf(const SceneObject& figure) { return figure.Get<Animator>()->State(); }
    // Judges the point alone, not the size of what stands there. Depth is ignored, and a point
    // exactly on the edge counts as outside.
    static bool IsInView(const Vector3& point)
    {
        const Vector3 place = Camera::Main()->ToViewport(point);
        return place.x > 0 && place.x < 1 && place.y > 0 && place.y < 1;
    }

    // In one frame. The finger stays down.
    void SlideTo(const Aim& aim)
    {
        if (!Thumb.IsDown())
            Thumb.Press(Window().Position());
        // So fast that any distance on the screen is covered in a single step.
        Thumb.MoveTo(aim, 1e6f);
    }

    // Lifts first, because SlideTo leaves the finger down on the window and a tap needs it free.
    void Decide(bool verdict)
    {
        Thumb.Lift();
        Thumb.Tap(ButtonFor(verdict));
    }

    void PassOn()
    {
        Decide(!Passenger().ThereAreProhibitedItems());
        // After the last passenger no further verdict is awaited, so completion has to end the
        // wait as well.
        Thumb.WaitUntil([] { return AwaitsVerdict() || Mode().IsCompleted(); });
        Step(31);
    }

    // The poses that the current passenger goes through until he has left. He must never slide.
    std::vector<std::string> WatchHimLeave()
    {
        // Taken before the loop, since Passenger() would return the next in the queue as soon as
        // it moves up.
        const SceneObject& figure = Passenger().Object();
        std::vector<std::string> poses;
        int frames = 0;
        // Ends when he is 2.49 to either side, or after 600 frames, so that a passenger who gets
        // stuck fails the checks instead of hanging the test.
        for (float x = 0; std::abs(x) < 2.49f && frames < 600;) {
            Step(1);
            const std::string pose(PoseOf(figure));
            // Standing is left out and a pose that goes on is noted once: Fear, Fear, Stand, Walk
            // becomes Fear, Walk. A walk broken only by standing also stays a single entry.
            if (pose != "Stand" && (poses.empty() || poses.back() != pose))
                poses.push_back(pose);
            // The exchange stores the new x and hands back the old one, so this compares two
            // frames in a row.
            const bool hasMoved = std::exchange(x, figure.LocalPosition().x) != figure.LocalPosition().x;
            EXPECT_TRUE(!hasMoved || pose == "Walk" || pose == "Fall" || std::abs(x) > 2.49f) << pose << " at " << x;
            ++frames;
        }
        EXPECT_FALSE(IsInView(figure.Position()));
        return poses;
    }
};

} // namespace

TEST_F(HumanXRayTest, OptionsKeepTheRules)
{
    const std::set<std::string> forbidden{"Bottle", "Money", "Grenade", "Scissors", "Cactus"};
    // The loop's condition reads the options before its body starts a level, so one has to be
    // started ahead of it.
    Start(FirstShift);
    for (int index = 0; index < std::ssize(AllOptions()); ++index) {
        Start(index);
        const Option option = AllOptions()[static_cast<std::size_t>(index)];
        ASSERT_THAT(option.CharactersData, testing::Not(IsEmpty()));
        EXPECT_THAT(Passenger().Hidden(), testing::Not(IsEmpty()));
        std::set<bool> verdicts;
        // Holds None from the start, so an option that names no special character passes the last
        // check.
        std::set<CharacterType> people{CharacterType::None};
        for (const Option::CharacterData& entry : option.CharactersData) {
            SCOPED_TRACE(entry.Template.Path());
            EXPECT_FALSE(Passenger().CheckObjects());
            EXPECT_EQ(Passenger().Object().FindAll<HiddenObject>().size(), Passenger().Hidden().size());
            for (const Ref<HiddenObject>& thing : Passenger().Hidden()) {
                EXPECT_EQ(thing->IsForbidden(), forbidden.contains(thing->Object().Name()));
                EXPECT_EQ(thing->IsForbidden(), Passenger().ThereAreProhibitedItems())
                    << "only one thing can be scanned, so it has to tell the verdict";
                EXPECT_EQ(thing->Name() == HiddenObject::HiddenName::Grenade, thing->Object().Name() == "Grenade");
                SlideTo(thing);
                // Long enough to flinch.
                Step(20);
                for (const Ref<HiddenObject>& other : Passenger().Hidden())
                    EXPECT_EQ(other->IsFoundScanner(), other == thing) << other->Object().Name();
            }
            verdicts.insert(Passenger().ThereAreProhibitedItems());
            people.insert(Passenger().Type());
            // Moves the queue on, which keeps Passenger() in step with the entry of the outer
            // loop.
            PassOn();
        }
        // Both verdicts must occur in every option, or a player could win by pressing one button
        // throughout.
        EXPECT_EQ(verdicts.size(), 2u);
        EXPECT_THAT(people, Contains(option.CharacterType()));
    }
}

TEST_F(HumanXRayTest, AForbiddenThingFrightensItsOwnerAndTurnsRedAfterAnUnbrokenScan)
{
    Start(FirstShift);
    EXPECT_TRUE(Find<TutorialHand>()->IsPlaying());
    SlideTo(Thing(0));
    EXPECT_FALSE(Find<TutorialHand>()->IsPlaying());
    EXPECT_NEAR(Bar().Value(), 0.08f, 0.001f);
    // The bar gains about 0.42 in these 24 frames, so at that pace a whole scan takes some 53.
    Step(24);
    EXPECT_NEAR(Bar().Value(), 0.5f, 0.03f);
    EXPECT_EQ(PoseOf(Passenger().Object()), "Fear");

    SlideTo(Aim::Share(0.9f, 0.3f));
    EXPECT_FALSE(Bar().Object().IsActive());
    EXPECT_EQ(PoseOf(Passenger().Object()), "Stand");

    SlideTo(Thing(0));
    // With 45 frames a fresh scan is still short. Had the broken one counted, 24 + 45 = 69 would
    // have been enough. The 30 frames that follow bring the fresh scan alone to 75.
    Step(45);
    EXPECT_FALSE(Passenger().AllItemsFound());
    Step(30);
    EXPECT_TRUE(Passenger().AllItemsFound());
    EXPECT_EQ(ColorOf(Thing(0)), Color(1, 0, 0.14f, 1));
    EXPECT_FALSE(Bar().Object().IsActive());
    EXPECT_THAT(Heard("haptic"), testing::AllOf(Contains("LightImpact"), Contains("Success").Times(1)));

    // Before the find, sliding away calmed the owner; now the fear has to stay.
    SlideTo(Aim::Share(0.9f, 0.3f));
    EXPECT_EQ(PoseOf(Passenger().Object()), "Fear");
}

TEST_F(HumanXRayTest, OnlyOneThingOfAPassengerIsRevealed)
{
    Start(Appearances);
    const Color pale = ColorOf(Thing(0));
    SlideTo(Thing(0));
    // Too short to reveal a harmless thing, which takes between 60 and 90 frames. If this time
    // carried over to the second thing, that one would be found after its own first 60.
    Step(60);
    SlideTo(Thing(1));
    Step(60);
    EXPECT_FALSE(Thing(1).IsFound());
    EXPECT_EQ(PoseOf(Passenger().Object()), "Stand");
    Step(30);
    EXPECT_EQ(ColorOf(Thing(1)), Color(0.17f, 1, 0, 1));

    SlideTo(Thing(0));
    // Longer than any full scan above, yet the first thing keeps its colour because the other has
    // been revealed. AllItemsFound stays false, as one of the two is still hidden.
    Step(120);
    EXPECT_EQ(ColorOf(Thing(0)), pale);
    EXPECT_FALSE(Passenger().AllItemsFound());
}

TEST_F(HumanXRayTest, TheWindowStaysInViewAndAtItsDepth)
{
    Start(FirstShift);
    const float depth = Window().Position().z;
    for (const Aim& corner : {Aim::Share(0.01f, 0.01f), Aim::Share(0.99f, 0.99f)}) {
        SlideTo(corner);
        EXPECT_NEAR(Window().Position().z, depth, 0.001f);
        // Checks two opposite corners of the window, which is enough for an upright rectangle. The
        // finger aims almost at the edge of the screen, so the window cannot simply follow it
        // there.
        for (const float side : {-1.0f, 1.0f})
            EXPECT_TRUE(IsInView(Window().Position() + side * Vector3(0.29f, 0.27f, 0)));
    }
}

TEST_F(HumanXRayTest, AGrabEndsTheWindowsGlideHome)
{
    Start(FirstShift);
    Decide(Reject);
    Thumb.WaitUntil(AwaitsVerdict);
    // The window is still gliding at this point. The press has to stop it where it is, and thirty
    // frames with a resting finger must not move it.
    Step(14);
    Thumb.Press(Window());
    const Vector3 grabbed = Window().Position();
    EXPECT_GT(grabbed.y, 1);
    Step(30);
    EXPECT_LT(glm::distance(Window().Position(), grabbed), 0.001f);
}

TEST_F(HumanXRayTest, AWrongVerdictJoltsTheViewAndCostsNothing)
{
    // The first shift opens with a bottle and the other option with a duck, so each verdict is
    // tried once where it is right and once where it is wrong.
    const struct
    {
        int Option;
        bool Verdict, IsRight;
    } cases[] = {{FirstShift, Reject, true},
                 {FirstShift, Approve, false},
                 {SweetFace, Approve, true},
                 {SweetFace, Reject, false}};
    for (const auto& [option, verdict, isRight] : cases) {
        Start(option);
        // Looked up after Start in every round, so that the camera and its resting direction
        // belong to the level just started.
        const SceneObject& camera = Camera::Main()->Object();
        const Vector3 rest = camera.Forward();
        Decide(verdict);
        Step(2);
        EXPECT_EQ(glm::distance(camera.Forward(), rest) < 1e-5f, isRight);
        EXPECT_THAT(Heard("haptic"), ElementsAre(isRight ? "Success" : "Failure"));
        // The next verdict is awaited after a wrong one too: the game goes on, and by then the
        // view is back at rest.
        Thumb.WaitUntil(AwaitsVerdict);
        EXPECT_LT(glm::distance(camera.Forward(), rest), 1e-5f);
    }
}

TEST_F(HumanXRayTest, ButtonsSinkAndPuffButNothingAnswersWhileAVerdictPlaysOut)
{
    Start(SweetFace);
    const auto heightOf = [](bool verdict) {
        return ButtonFor(verdict).Object().At("Model")->Child(0).At("Cap")->Position().y;
    };
    const float up = heightOf(Approve);
    Thumb.Press(ButtonFor(Approve));
    Step(8);
    EXPECT_LT(heightOf(Approve), up - 0.02f);
    Thumb.Lift();
    Step(8);
    EXPECT_FLOAT_EQ(heightOf(Approve), up);
    EXPECT_GT(ButtonFor(Approve).Object().Find<ParticleSystem>()->Count(), 0);

    // The approval is still playing out, so this press must neither sink the button nor add a
    // second haptic, and the window cannot be taken either.
    Thumb.Press(ButtonFor(Reject));
    Step(8);
    EXPECT_FLOAT_EQ(heightOf(Reject), up);
    Thumb.Lift();
    Thumb.Press(Window());
    EXPECT_FALSE(Window().IsDragging());
    EXPECT_THAT(Heard("haptic"), ElementsAre("Success"));
}

TEST_F(HumanXRayTest, TheRejectedAreKnockedOverAndLeaveToTheLeftTheApprovedToTheRight)
{
    Start(SweetFace);
    const Vector3 guardsPlace = Guard().Position();
    // Kept from the start, because these passengers are checked after they have left or moved up.
    const std::vector<Ref<CharacterXRay>> queue = FindAll<CharacterXRay>();
    Decide(Reject);
    Step(45);
    EXPECT_FALSE(IsInView(Window().Position()));
    EXPECT_TRUE(IsInView(Find<Weapon>()->Object().Position()));
    EXPECT_EQ(PoseOf(Guard()), "Strike");
    EXPECT_THAT(WatchHimLeave(), ElementsAre("Fear", "Fall", "StandUp", "Walk"));
    EXPECT_LT(queue[0]->Position().x, -2);
    EXPECT_LT(Guard().Position().x, -1);
    EXPECT_FALSE(IsInView(Find<Weapon>()->Object().Position()));
    // The queue has closed up: the next passenger stands at the origin, and the fourth waits one
    // unit behind the third.
    EXPECT_NEAR(glm::length(queue[1]->Position()), 0, 0.001f);
    EXPECT_NEAR(queue[2]->LocalPosition().z, 0, 0.001f);
    EXPECT_NEAR(queue[3]->LocalPosition().z, -1, 0.001f);

    // Sends off the second passenger, so the approval below is given to the third, queue[2].
    PassOn();
    Decide(Approve);
    EXPECT_THAT(WatchHimLeave(), ElementsAre("Victory", "Walk"));
    EXPECT_GT(queue[2]->Position().x, 2);
    EXPECT_LT(glm::distance(Guard().Position(), guardsPlace), 0.001f);
}

TEST_F(HumanXRayTest, ForAQuickSecondRejectionTheGuardComesAtOnceFromWhereHeWaits)
{
    Start(SweetFace);
    const Vector3 guardsPlace = Guard().Position();
    Decide(Reject);
    Thumb.WaitUntil(AwaitsVerdict);
    // Makes sure of the premise: the guard is still away on the left when the second rejection
    // comes.
    ASSERT_LT(Guard().Position().x, 0);
    Decide(Reject);
    // He is put back near his waiting place at once instead of walking there. The tolerance leaves
    // room for his first steps.
    EXPECT_LT(glm::distance(Guard().Position(), guardsPlace), 0.2f);
    Step(31);
    EXPECT_EQ(PoseOf(Guard()), "Strike");
}

TEST_F(HumanXRayTest, AnApprovedGrenadeGoesOffAndItsCarrierWalksAway)
{
    Start(SweetFace);
    // The duck comes first in this option; the carrier of the grenade is next.
    PassOn();
    // Read and dropped, so that the haptics of the verdict just given stay out of the check at the
    // end.
    Heard("haptic");
    std::optional<Vector3> blast;
    // The effect may be over long before the carrier has left, so its place is noted in every
    // frame while it plays.
    AfterFrame = [&] {
        for (const Ref<Ambrell::PoolableFx>& effect : FindAll<Ambrell::PoolableFx>())
            if (effect->Name() == "BombFx" && effect->IsPlaying())
                blast = effect->Object().Position();
    };
    Decide(Approve);
    EXPECT_THAT(WatchHimLeave(), ElementsAre("Walk", "Fall", "StandUp", "Victory", "Walk"));
    // The hook refers to local variables and must not outlive them.
    AfterFrame = {};
    ASSERT_TRUE(blast);
    EXPECT_TRUE(IsInView(*blast + Vector3(0.25f, 0, 0)));
    EXPECT_THAT(Heard("haptic"), ElementsAre("Failure", "Failure"));
    EXPECT_TRUE(AwaitsVerdict());
}

TEST_F(HumanXRayTest, APauseFreezesAnArrestButLengthensNoWait)
{
    Start(FirstShift);
    Decide(Reject);
    // Positions alone could match while an animation ran on, so the progress of both animators is
    // compared as well.
    const auto moment = [] {
        return std::tuple(Guard().Position().x, Guard().Get<Animator>()->Position(), Passenger().Position().x,
                          Passenger().Animator().Position());
    };
    // As the guard comes, during the fall, and as both leave.
    for (const int frames : {10, 70, 55}) {
        Step(frames);
        Mode().PauseGame();
        const auto paused = moment();
        Step(120);
        EXPECT_EQ(moment(), paused);
        Mode().ResumeGame();
        Step(2);
        EXPECT_NE(moment(), paused);
    }
    // The unpaused frames add up to 10 + 70 + 55, three times 2, and 40, or 181. The next verdict
    // is awaited by then, although 360 paused frames lie in between.
    Step(40);
    EXPECT_TRUE(AwaitsVerdict());
}

TEST_F(HumanXRayTest, AnOptionWithoutPassengersIsReportedAndCompletes)
{
    Start(FirstShift);
    // Empties the first option in place, which is the one being played, so that the restart finds
    // nobody in the queue.
    const_cast<Option&>(AllOptions().front()).CharactersData.clear();
    Mode().RestartWithoutUi();
    WaitForPlay();
    EXPECT_TRUE(Mode().IsCompleted());
    EXPECT_THAT(Logged(), ElementsAre(testing::HasSubstr("has no passengers")));
}

TEST_F(HumanXRayTest, TheCameraCanFrameTheChestAndTheHandShowAnyWay)
{
    Start(FirstShift);
    const auto chest = [] { return Camera::Main()->ToViewport(Passenger().Position() + Vector3(0, 0.75f, 0)); };
    const Vector3 before = chest();
    Find<CameraManager>()->MoveToCharacter();
    Step(37);
    // Compares only the place on the screen, because z is the depth, which the next line expects
    // to shrink as the camera comes closer.
    EXPECT_LT(glm::distance(Vector2(chest()), Vector2(0.5f)), 0.05f);
    EXPECT_LT(chest().z, before.z * 0.6f);
    Find<CameraManager>()->ResetPosition();
    Step(31);
    EXPECT_LT(glm::distance(chest(), before), 0.001f);

    const Vector3 end{0.5f, 1.5f, 0};
    Find<GameController>()->ShowHand({0, 1, 0}, end, 1);
    Step(70);
    EXPECT_LT(glm::distance(Find<TutorialHand>()->Object().Position(), end), 0.001f);
}

} // namespace Tarmora::HumanXRay
