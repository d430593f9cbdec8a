/*
 * Drives an animator by hand and reads the pose back from the scene. A controller is written as a
 * small file, loaded and given to the animator of one object; then parameters are set and
 * Animation::Step moves time by a chosen number of seconds. A step of 0 lets transitions happen
 * without moving the clips. As the clips move the lid in a straight line, its x tells both the
 * clip and the moment in it.
 */
#include "engine/animation/Animator.h"

#include "engine/Frame.h"
#include "engine/animation/Animation.h"
#include "tests/LogTexts.h"
#include "tests/engine/objects/AssetFolder.h"

#include <gmock/gmock.h>

namespace Engine
{

namespace
{

using testing::ElementsAre;
using testing::FloatNear;
using testing::HasSubstr;

// A thing with a lid and a wheel. Each clip moves the lid along x, so that one number tells the pose.
class AnimatorTest : public AssetFolder
{
protected:
    AnimatorTest()
    {
        // Lid() and Wheel() go by the order in which the children are made. The 7 is a value that
        // no clip gives at its ends or that tests expect from one, so it shows that nothing moves
        // the lid.
        SceneObject::Create("Lid", Thing).SetLocalPosition(7, 0, 0);
        SceneObject::Create("Wheel", Thing);
    }

    // Wraps the given text in a file that already has four clips, each with two keys lasting a
    // second or with one key. The text follows as further members and starts on the seventh line,
    // which the test of mistakes relies on. Each call counts up to a new path, so controllers
    // don't replace one another's files.
    static std::shared_ptr<const AnimatorController> Controller(const std::string& rest)
    {
        static int count = 0;
        const std::string path = "Animators/Test" + std::to_string(++count);
        Write(path + ".animator", R"({
            "Clips": {
                "Rest": {"Lid": {"Position": [[0, 0, 0]]}},
                "Go": {"Lid": {"Position": [[10, 0, 0], [20, 0, 0]]}},
                "Back": {"Lid": {"Position": [[20, 0, 0], [10, 0, 0]]}},
                "Spin": {"Wheel": {"Rotation": [[0, 0, 0], [0, 90, 0]], "Scale": [[1, 1, 1], [3, 1, 1]]}}
            },)" + rest + "}");
        return AnimatorController::Load(path);
    }

    // To be called once per test, as it adds a new animator to the same object.
    Animator& Use(const std::string& rest)
    {
        auto& animator = Thing.Add<Animator>();
        animator.SetController(Controller(rest));
        return animator;
    }

    float Lid() const { return Thing.Child(0).LocalPosition().x; }
    SceneObject& Wheel() const { return Thing.Child(1); }

    // Made before the constructor's body runs, which hangs the lid and the wheel on it.
    SceneObject& Thing = SceneObject::Create("Thing");
};

// A blend of 0 makes changes of state take effect at once, so that poses can be compared exactly.
// Sit stops at its end and Jump goes on to Stand by itself. The transition to Lie has no From and
// is open from other states as well.
constexpr auto Passenger = R"(
    "Parameters": {"Speed": 0, "IsSitting": false, "Jump": "Trigger", "Fall": "Trigger", "Rise": "Trigger"},
    "Layers": [{
        "States": {
            "Stand": {"Clip": "Rest", "Blend": 0},
            "Walk": {"Clip": "Go", "Blend": 0},
            "Sit": {"Clip": "Back", "Blend": 0, "Loops": false},
            "Jump": {"Clip": "Go", "Blend": 0, "Then": "Stand"},
            "Lie": {"Clip": "Rest", "Blend": 0}
        },
        "Transitions": [
            {"From": "Stand", "To": "Walk", "When": "Speed"},
            {"From": "Walk", "To": "Stand", "Unless": "Speed"},
            {"From": ["Stand", "Walk"], "To": "Sit", "When": "IsSitting"},
            {"From": "Sit", "To": "Stand", "Unless": "IsSitting"},
            {"From": "Stand", "To": "Jump", "When": "Jump"},
            {"To": "Lie", "When": "Fall"},
            {"From": "Lie", "To": "Stand", "When": "Rise"}
        ]
    }])";

TEST_F(AnimatorTest, FloatsAndBoolsLeadFromStateToState)
{
    Animator& animator = Use(Passenger);
    Animation::Step(0.25f);
    EXPECT_EQ(animator.State(), "Stand");

    animator.SetFloat("Speed", 1);
    Animation::Step(0.25f);
    EXPECT_EQ(animator.State(), "Walk");
    // The step counts for the state it leads to: a quarter of the way from 10 to 20 is 12.5. One
    // more second ends at 1.25, which wraps to the same quarter.
    EXPECT_FLOAT_EQ(Lid(), 12.5f);
    Animation::Step(1);
    EXPECT_FLOAT_EQ(Lid(), 12.5f) << "a walk goes round";

    animator.SetBool("IsSitting", true);
    Animation::Step(5);
    // Back runs from 20 to 10 and doesn't loop, so after 5 seconds it rests on its last key.
    EXPECT_FLOAT_EQ(Lid(), 10) << "sitting down happens once";

    animator.SetBool("IsSitting", false);
    // Both are taken back before the step. If Speed were left at 1, the way would lead on from
    // Stand to Walk.
    animator.SetFloat("Speed", 0);
    Animation::Step(0);
    EXPECT_EQ(animator.State(), "Stand");
}

TEST_F(AnimatorTest, ClipsAreFoundInTheirFolderOrByTheirPaths)
{
    const std::string own = Files::AssetFolder();
    // The clips are borrowed from the game's own assets, and the folder is set back before the
    // controller is loaded from the test's files.
    Files::SetAssetFolder({});
    const std::string walk = Files::ReadAsset("models/FigureClips/Walk.glb").Bytes;
    const std::string fall = Files::ReadAsset("models/FigureClips/Fall.glb").Bytes;
    Files::SetAssetFolder(own);
    Write("Shared/Walk.glb", walk);
    Write("Own/Trip.glb", fall);

    // Walk has no clip of its own and is looked up by its name in the model's folder, while Trip
    // gives a whole path. Fly exists nowhere; that is reported, and the other states are loaded
    // all the same.
    const auto controller = Controller(R"("Model": "/Shared", "Layers": [{
        "States": {"Walk": {}, "Trip": {"Clip": "/Own/Trip"}, "Fly": {}}
    }])");
    const auto& states = controller->Layers.at(0).States;
    EXPECT_FLOAT_EQ(states[0].Clip.Length(), 0.7f);
    EXPECT_FLOAT_EQ(states[1].Clip.Length(), 1.2f);
    EXPECT_THAT(Errors(), ElementsAre(HasSubstr("there is no clip Fly")));
}

TEST_F(AnimatorTest, DataMayWireCallsOfItsParameters)
{
    Animator& animator = Use(Passenger);
    // Finds the operation by its name and passes the argument as text, the way data does. The
    // state is copied into a string before the animator can change it.
    const auto call = [&](std::string_view operation, std::string argument) {
        TypeOf<Animator>().Fields().FindOperation(operation)->Run(ComponentType::Whole(animator), &argument);
        Animation::Step(0);
        return std::string(animator.State());
    };
    EXPECT_EQ(call("TurnOn", "IsSitting"), "Sit");
    EXPECT_EQ(call("TurnOff", "IsSitting"), "Stand");
    EXPECT_EQ(call("SetTrigger", "Fall"), "Lie");
    // No transition leads from Lie to Jump; Play goes there without one.
    EXPECT_EQ(call("Play", "Jump"), "Jump");
}

TEST_F(AnimatorTest, TriggersAreKeptUntilAStateAwaitsThemAndUsedInTheirOrder)
{
    Animator& animator = Use(Passenger);
    // Stand has no use for Rise, so the trigger waits.
    animator.SetTrigger("Rise");
    Animation::Step(0);
    EXPECT_EQ(animator.State(), "Stand");

    animator.SetTrigger("Fall");
    animator.SetTrigger("Jump");
    // One step of no length takes three transitions: Fall to Lie, the waiting Rise back to Stand,
    // then Jump. Had Jump been used before Fall, the way would have ended in Stand.
    Animation::Step(0);
    EXPECT_EQ(animator.State(), "Jump") << "fell, rose and jumped";
    // The first step brings the clip to its end, the second shows where Then leads. A trigger left
    // over would have moved it on from Stand.
    Animation::Step(1);
    Animation::Step(0);
    EXPECT_EQ(animator.State(), "Stand") << "each was used once";
}

TEST_F(AnimatorTest, AFloatDrivesAPoseAtAnySpeed)
{
    Animator& animator = Use(R"("Parameters": {"Fill": 0}, "Layers": [{"States": {"Go": {"By": "Fill"}}}])");
    // The float is the share of the clip: 0.5 gives 15. Values outside 0 to 1 stop at the ends, so
    // -0.1 gives 10 and 1.7 gives 20.
    const std::pair<float, float> poses[] = {{0.5f, 15}, {-0.1f, 10}, {1.7f, 20}};
    // Time has no part in such a state, so the same poses are expected at a standstill and at ten
    // times the speed.
    for (const float speed : {0, 1, 10}) {
        animator.SetSpeed(speed);
        for (const auto& [fill, lid] : poses) {
            animator.SetFloat("Fill", fill);
            Animation::Step(0.3f);
            EXPECT_FLOAT_EQ(Lid(), lid) << "at " << speed;
        }
    }
}

TEST_F(AnimatorTest, HoldsAMomentUntilItPlays)
{
    Animator& animator = Use(R"("Layers": [{"States": {"Rest": {}, "Go": {}}}])");
    // Position is a share of the clip, so 0.4 puts the lid at 10 + 0.4 * 10 = 14. Neither time nor
    // switching the object off and on moves it from there.
    animator.Hold("Go", 0.4f);
    EXPECT_FLOAT_EQ(animator.Position(), 0.4f);
    Animation::Step(1);
    EXPECT_FLOAT_EQ(animator.Position(), 0.4f);
    EXPECT_FLOAT_EQ(Lid(), 14);
    Thing.SetActive(false);
    Thing.SetActive(true);
    EXPECT_FLOAT_EQ(animator.Position(), 0.4f);

    animator.Play("Go");
    Animation::Step(0.1f);
    EXPECT_FLOAT_EQ(Lid(), 11);
    // Playing the state it is already in starts it again: going on would give 13 after these 0.2
    // seconds, not 12.
    animator.Play("Go");
    Animation::Step(0.2f);
    EXPECT_FLOAT_EQ(Lid(), 12);
}

TEST_F(AnimatorTest, BlendsFromThePoseItIsInAlsoWhenABlendIsCutShort)
{
    // With speed 0 Go stays at its first key, 10, so that changes of the lid come from the blend
    // alone.
    Animator& animator = Use(R"("Layers": [{"States": {"Rest": {}, "Go": {"Speed": 0}}}])");
    Animation::Step(0);
    animator.FadeTo("Go", 1);
    Animation::Step(0);
    EXPECT_FLOAT_EQ(Lid(), 0);
    Animation::Step(0.5f);
    EXPECT_FLOAT_EQ(Lid(), 5);
    animator.FadeTo("Rest", 1);
    Animation::Step(0);
    // The second blend starts from the 5 that is seen, not from the 10 that the first one was
    // heading for. Otherwise the lid would jump here.
    EXPECT_FLOAT_EQ(Lid(), 5);
    Animation::Step(1);
    EXPECT_FLOAT_EQ(Lid(), 0);
}

TEST_F(AnimatorTest, KeepsItsPoseWhileItIsFrozenOrSwitchedOff)
{
    Animator& animator = Use(R"("Layers": [{"States": {"Go": {}}}])");
    Animation::Step(0.3f);
    animator.SetSpeed(0);
    Animation::Step(0.3f);
    EXPECT_FLOAT_EQ(Lid(), 13);
    animator.SetEnabled(false);
    // The speed is taken while the animator is switched off and counts afterwards: 0.3 and 0.1 * 2
    // make 0.5, which is 15.
    animator.SetSpeed(2);
    Animation::Step(0.3f);
    EXPECT_FLOAT_EQ(Lid(), 13);
    animator.SetEnabled(true);
    Animation::Step(0.1f);
    EXPECT_FLOAT_EQ(Lid(), 15);
}

TEST_F(AnimatorTest, GoesOnAfterAPauseAtTheSpeedThatWasSetLast)
{
    Animator& animator = Use(R"("Layers": [{"States": {"Go": {}}}])");
    animator.SetSpeed(2);
    animator.SetPaused(true);
    // Pauses aren't counted, so a single release ends both.
    animator.SetPaused(true);
    Animation::Step(0.3f);
    EXPECT_FLOAT_EQ(Lid(), 10);
    animator.SetPaused(false);
    Animation::Step(0.1f);
    EXPECT_FLOAT_EQ(Lid(), 12);

    animator.SetPaused(true);
    animator.SetSpeed(1);
    animator.SetPaused(false);
    // Leaving a pause must not bring back the speed from before it, which was 2.
    EXPECT_EQ(animator.Speed(), 1);
}

TEST_F(AnimatorTest, BeginsAfreshWhenItsObjectRestsAndKeepsWhatIsSetMeanwhile)
{
    Thing.SetActive(false);
    Animator& animator = Use(Passenger);
    // Set while the object is inactive, and still in force when it wakes: the first step leads to
    // Walk and half through its clip.
    animator.SetFloat("Speed", 1);
    Thing.SetActive(true);
    Animation::Step(0.5f);
    EXPECT_FLOAT_EQ(Lid(), 15);

    animator.SetTrigger("Rise");
    animator.SetTrigger("Fall");
    Thing.SetActive(false);
    // The return to the first state comes with switching off, without a step.
    EXPECT_EQ(animator.State(), "Stand");
    animator.SetBool("IsSitting", true);
    Thing.SetActive(true);
    Animation::Step(0);
    EXPECT_EQ(animator.State(), "Sit");
}

TEST_F(AnimatorTest, LayersReplaceOrAddToWhatIsBelow)
{
    // The first layer turns the wheel, the second moves the lid with a weight that starts at 0,
    // and the third adds to the wheel once Reach isn't zero. None has no clip, so until then the
    // third layer adds nothing.
    Animator& animator = Use(R"("Parameters": {"Turn": 0, "Reach": 0}, "Layers": [
        {"States": {"Spin": {"By": "Turn"}}},
        {"Weight": 0, "States": {"Go": {"By": "Reach"}}},
        {"Adds": true, "Joints": ["Wheel"], "States": {"None": {"Clip": null}, "Spin": {"By": "Reach", "Blend": 0}},
         "Transitions": [{"To": "Spin", "When": "Reach"}]}])");
    animator.SetFloat("Turn", 0.5f);
    Animation::Step(0);
    EXPECT_FLOAT_EQ(Lid(), 7) << "as it was made";
    EXPECT_NEAR(Wheel().LocalEulerAngles().y, 45, 0.01);

    animator.SetFloat("Reach", 0.5f);
    animator.SetLayerWeight(1, 0.25f);
    Animation::Step(0);
    EXPECT_FLOAT_EQ(animator.LayerWeight(1), 0.25f);
    // The lid goes a quarter of the way from 7 to 15, which is 9. The layer below has no track for
    // it, so the mix starts from the pose it was made with.
    EXPECT_FLOAT_EQ(Lid(), 7 + 0.25f * (15 - 7));
    // An adding layer brings the change since its first key: 45 degrees on top of 45. For the
    // scale it is 2 - 1 on top of 2, so 3, where multiplying would give 4.
    EXPECT_NEAR(Wheel().LocalEulerAngles().y, 90, 0.01);
    EXPECT_FLOAT_EQ(Wheel().LocalScale().x, 3);
}

TEST_F(AnimatorTest, TakesAnotherControllerWhileItRuns)
{
    Animator& animator = Use(Passenger);
    const auto own = animator.Controller();
    animator.SetFloat("Speed", 1);
    Animation::Step(0.5f);

    animator.SetController(Controller(R"("Parameters": {"IsSitting": false}, "Layers": [{
        "States": {"Spin": {"Speed": 0}, "Sit": {"Clip": "Spin"}},
        "Transitions": [{"To": "Sit", "When": "IsSitting"}]}])"));
    animator.SetBool("IsSitting", true);
    Animation::Step(0);
    EXPECT_EQ(animator.State(), "Sit");
    EXPECT_FLOAT_EQ(Lid(), 7) << "the new one leaves the lid alone";

    // The old controller starts over with its own defaults. With Speed still at 1, even a step of
    // 0 would have led to Walk.
    animator.SetController(own);
    Animation::Step(0);
    EXPECT_EQ(animator.State(), "Stand");
}

TEST_F(AnimatorTest, CopiesOfAMovingThingRestAsItDid)
{
    // The first state has no clip and leaves the lid alone, so a copy that begins there shows the
    // pose the lid was made with. Had the copy taken over the running state or its pose, its lid
    // would be at 15.
    Use(R"("Layers": [{"States": {"None": {"Clip": null}, "Go": {}}}])").Play("Go");
    Animation::Step(0.5f);
    const SceneObject& copy = Copy(Thing);
    Animation::Step(0);
    EXPECT_FLOAT_EQ(Lid(), 15);
    EXPECT_FLOAT_EQ(copy.Child(0).LocalPosition().x, 7);
}

TEST_F(AnimatorTest, TemplatesNameTheirController)
{
    // Makes the type name Engine.Animator known, which the template below refers to.
    Animation::Register();
    const std::string path = Controller(R"("Layers": [{"States": {"Go": {}}}])")->Path;
    Write("Thing.json", R"({"components": [{"type": "Engine.Animator", "_controller": "/)" + path + R"(", "_speed": 2}],
                            "children": [{"name": "Lid"}]})");
    const SceneObject& copy = Copy(*Assets::Get<SceneObject>("Thing"));
    // The speed of 2 from the template counts, so 0.2 seconds reach 0.4 of the clip. The clip
    // finds its joint by the name Lid in the copy.
    Animation::Step(0.2f);
    EXPECT_FLOAT_EQ(copy.Child(0).LocalPosition().x, 14);
    EXPECT_THAT(Errors(), testing::IsEmpty());
}

TEST_F(AnimatorTest, WarnsOnceOfWhatItsControllerHasNot)
{
    Animator& animator = Use(Passenger);
    // Drops what was logged so far, so that the list below holds the warnings of the loop alone.
    Log::Take();
    for (int i = 0; i < 2; ++i) {
        animator.SetTrigger("Dance");
        // The name exists, but as a bool. A parameter has to match in kind too, and this call must
        // not set it.
        animator.SetFloat("IsSitting", 1);
        animator.Play("Fly");
    }
    Animation::Step(0);
    EXPECT_EQ(animator.State(), "Stand");
    EXPECT_THAT(LogTexts::All(),
                ElementsAre(HasSubstr("no Trigger Dance"), HasSubstr("no Float IsSitting"), HasSubstr("no state Fly")));
}

// Each text has one mistake and must give one error, with the line in the file where the text
// begins.
TEST_F(AnimatorTest, MistakesInAFileAreToldWithTheirPlaces)
{
    const std::pair<const char*, const char*> cases[] = {
        {R"("Layers": [{"States": {"Fly": {}}}])", ":7: there is no clip Fly"},
        {R"("Layers": [{"States": {"Go": {"By": "Fill"}}}])", ":7: there is no parameter Fill"},
        {R"("Layers": [{"States": {"Go": {"Then": "Stop"}}}])", ":7: there is no state Stop"},
        {R"("Layers": [{"States": {"Go": {"Sped": 2}}}])", ":7: there is no field \"Sped\""},
        {R"("Layers": [{"States": {"Go": {}}, "Transitions": [{"To": "Go"}]}])", ":7: a transition needs"},
        {R"("Layers": [{}])", ":7: a layer needs a state"},
    };
    for (const auto& [text, mistake] : cases) {
        Controller(text);
        EXPECT_THAT(Errors(), ElementsAre(HasSubstr(mistake)));
    }
}

// Says where the lid is when late steps run.
class Watcher final : public Component
{
public:
    float Seen = 0;

private:
    // Spoils the pose before the animator has its turn. If the animator ran before this or after
    // the late step, the late step would see 99.
    void OnUpdate() override { Object().Child(0).SetLocalPositionX(99); }
    void OnLateUpdate() override { Seen = Object().Child(0).LocalPosition().x; }
};

TEST_F(AnimatorTest, MovesBetweenTheFramesStepsAndItsLateSteps)
{
    Use(R"("Layers": [{"States": {"Go": {}}}])");
    const auto& watcher = Thing.Add<Watcher>();
    // Six frames of a sixtieth of a second make 0.1, which puts the lid at 11.
    for (int frame = 0; frame < 6; ++frame)
        Frame::Run();
    EXPECT_THAT(watcher.Seen, FloatNear(11, 0.01f));
}

} // namespace

} // namespace Engine
