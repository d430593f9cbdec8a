/*
 * Checks which callbacks components hear, in what order, and when objects really go away. Diarist
 * components write each callback into a shared diary, and their hooks change the tree in the
 * middle of a callback, where the order is easiest to break. Destroy() and Scene::Unload() only
 * mark things; Lifecycle::Bury(), or a whole Frame::Run(), tells them of their end and removes
 * them. The tests call Read() to drop entries of the preparation before the part they look at.
 */
#include "engine/objects/Lifecycle.h"

#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Log.h"

#include <gmock/gmock.h>

namespace Engine
{

namespace
{

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

std::vector<std::string> diary;

// Writes down what it hears.
class Diarist : public Component
{
public:
    // Each hook runs after its entry is written, so whatever the hook causes stands later in the
    // diary.
    std::function<void()> WhenCreated, WhenUpdated, WhenDestroyed;
    Ref<Diarist> Friend;

private:
    void Write(const char* what) { diary.push_back(Object().Name() + " " + what); }

    void OnCreated() override
    {
        Write("created");
        if (WhenCreated)
            WhenCreated();
    }
    void OnEnabled() override { Write("enabled"); }
    void OnStarted() override { Write("started"); }
    void OnUpdate() override
    {
        Write("updated");
        if (WhenUpdated)
            WhenUpdated();
    }
    void OnDisabled() override { Write("disabled"); }
    void OnDestroyed() override
    {
        Write("destroyed");
        if (WhenDestroyed)
            WhenDestroyed();
    }
};

struct LifecycleTest : testing::Test
{
    LifecycleTest() { diary.clear(); }
    // Scenes outlive a test, so objects left over are removed here; what they write on the way out
    // is cleared by the next constructor.
    ~LifecycleTest() override { Scene::UnloadAll(); }

    // Takes the entries and leaves the diary empty, so each expectation covers just what happened
    // since the last Read().
    static std::vector<std::string> Read() { return std::exchange(diary, {}); }

    // Under an active parent, or none, "created" and "enabled" are written inside Add, before the
    // caller can set a hook. A test that needs WhenCreated has to start from a template.
    static Diarist& Make(const char* name, Ref<SceneObject> parent = {})
    {
        return SceneObject::Create(name, parent).Add<Diarist>();
    }
};

TEST_F(LifecycleTest, CopiesAreCreatedInsideTheCallAndStartedBeforeTheirFirstStep)
{
    SceneObject& source = SceneObject::CreateTemplate("A");
    source.Add<Diarist>();
    SceneObject& child = SceneObject::Create("B", source);
    child.Add<Diarist>();
    Frame::Run();
    // Neither a template nor what hangs under it hears anything, even when a frame passes.
    EXPECT_THAT(Read(), IsEmpty());

    SceneObject& copy = Copy(source);
    EXPECT_THAT(Read(), ElementsAre("A created", "A enabled", "B created", "B enabled"));
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("A started", "B started", "A updated", "B updated"));

    Destroy(copy);
    // Destroying twice counts once. The copy still gets its update in the coming frame and hears
    // of its end after it.
    Destroy(copy);
    Frame::Run();
    EXPECT_THAT(Read(),
                ElementsAre("A updated", "B updated", "A disabled", "A destroyed", "B disabled", "B destroyed"));
    DestroyNow(source);
}

TEST_F(LifecycleTest, ThreeSwitchesStopTheStepsEachAlone)
{
    SceneObject& parent = SceneObject::Create("Parent");
    parent.SetActive(false);
    // The parent is already asleep, so this component isn't even told of its creation until the
    // parent wakes.
    Diarist& one = Make("A", parent);
    one.SetEnabled(false);
    Frame::Run();
    EXPECT_THAT(Read(), IsEmpty());

    parent.SetActive(true);
    // The object is active now, but the component's own switch is still off: created, not enabled.
    EXPECT_THAT(Read(), ElementsAre("A created"));
    one.SetEnabled(true);
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("A enabled", "A started", "A updated"));
    one.Object().SetActive(false);
    one.Object().SetActive(true);
    Frame::Run();
    // Off and on again is told at once, without waiting for a frame, and "started" doesn't come a
    // second time.
    EXPECT_THAT(Read(), ElementsAre("A disabled", "A enabled", "A updated"));

    // A new parent counts like a switch.
    SceneObject& asleep = SceneObject::Create("Asleep");
    asleep.SetActive(false);
    one.Object().PutUnder(asleep);
    EXPECT_THAT(Read(), ElementsAre("A disabled"));

    // What never was active hears nothing of its end.
    Make("B", asleep);
    Destroy(asleep);
    Frame::Run();
    // A was disabled when it moved under the sleeping parent, so only its destruction is left to
    // tell.
    EXPECT_THAT(Read(), ElementsAre("A destroyed"));
}

TEST_F(LifecycleTest, WhatACallbackTakesElsewhereIsCreatedAllTheSame)
{
    SceneObject& parent = SceneObject::CreateTemplate("A");
    SceneObject& child = Make("B", parent).Object();
    // B leaves its parent while the news is on its way down the tree; it must be told
    // nevertheless, and once.
    parent.Add<Diarist>().WhenCreated = [&] { child.RemoveParent(); };
    // Moving a template into a scene brings it to life, which is when its hook runs.
    parent.MoveTo(Scene::Active());
    EXPECT_THAT(Read(), ElementsAre("A created", "A enabled", "B created", "B enabled"));
}

TEST_F(LifecycleTest, EverythingIsWholeWhileItHearsOfItsEnd)
{
    Diarist& parent = Make("A");
    Diarist& rescued = Make("Rescued", parent.Object());
    Diarist& child = Make("B", parent.Object());
    Diarist& other = Make("Other");
    Diarist& late = Make("Late");
    parent.Friend = child;
    child.Friend = parent;
    parent.WhenDestroyed = [&] {
        // A child taken out while its parent hears of its end is spared and hears nothing.
        rescued.Object().RemoveParent();
        // Destroying something during the burial adds it to the same burial, after the tree under
        // way.
        Destroy(other.Object());
    };
    child.WhenDestroyed = [&] {
        // A has already heard of its destruction but must still be whole: memory may go only after
        // the last of them was told.
        EXPECT_EQ(child.Friend->Object().Name(), "A");
        // What is put under a dying object dies with it, in the same go.
        late.Object().PutUnder(child.Object());
    };
    const Ref<Diarist> handle = child;
    Destroy(parent.Object());
    Read();
    Lifecycle::Bury();
    EXPECT_THAT(Read(), ElementsAre("A disabled", "A destroyed", "B disabled", "B destroyed", "Late disabled",
                                    "Late destroyed", "Other disabled", "Other destroyed"));
    EXPECT_FALSE(handle);
    // Only the rescued object is left.
    EXPECT_EQ(Scene::CountObjects(), 1u);
    EXPECT_EQ(rescued.Object().Parent(), nullptr);
}

TEST_F(LifecycleTest, WhatWasTakenElsewhereInTimeHearsNothing)
{
    Scene& level = Scene::Create("Level");
    const auto makeInLevel = [&](const char* name) -> Diarist& {
        Diarist& made = Make(name);
        made.Object().MoveTo(level);
        return made;
    };
    Diarist& rescuer = makeInLevel("Rescuer");
    Diarist& root = makeInLevel("Root");
    Diarist& firstChild = Make("A", rescuer.Object());
    Diarist& secondChild = Make("B", rescuer.Object());
    SceneObject& part = SceneObject::Create("Part", rescuer.Object());
    // Runs after the scene was marked for unloading: B moves under Root and Root becomes
    // persistent, so both leave the dying scene before their turn.
    firstChild.WhenDestroyed = [&] {
        secondChild.Object().PutUnder(root.Object());
        MakePersistent(root.Object());
        DestroyNow(Ref<SceneObject>(part));
    };
    // Part is marked by itself, marked again with its scene, and destroyed at once from the
    // callback; the burial has to cope with all three.
    Destroy(part);
    level.Unload();
    Read();
    Lifecycle::Bury();
    EXPECT_THAT(Read(), ElementsAre("Rescuer disabled", "Rescuer destroyed", "A disabled", "A destroyed"));
    // Root and B remain.
    EXPECT_EQ(Scene::CountObjects(), 2u);
}

TEST_F(LifecycleTest, LentThingsHearLastAndSurviveWhenGivenBack)
{
    SceneObject& level = SceneObject::Create("Level");
    Diarist& given = Make("Given", level);
    Diarist& kept = Make("Kept", level);
    Diarist& borrower = Make("Borrower", level);
    // Things on loan are told after the others of their tree, so a borrower can still give them
    // back in its own OnDestroyed. Given goes back and lives; Kept stays and hears last, though it
    // was made before Borrower.
    Lifecycle::SetOnLoan(given.Object(), true);
    Lifecycle::SetOnLoan(kept.Object(), true);
    borrower.WhenDestroyed = [&] { given.Object().RemoveParent(); };
    Read();
    Destroy(level);
    Lifecycle::Bury();
    EXPECT_THAT(Read(), ElementsAre("Borrower disabled", "Borrower destroyed", "Kept disabled", "Kept destroyed"));
}

TEST_F(LifecycleTest, ErrorsAreLoggedAndTheFrameGoesOn)
{
    Diarist& broken = Make("Broken", SceneObject::Create("Level"));
    Make("Next");
    // Friend was never set, so using it throws inside the update.
    broken.WhenUpdated = [&] { broken.Friend->Object(); };
    Log::Take();
    Read();
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("Broken started", "Next started", "Broken updated", "Next updated"));
    const std::vector<LogRecord> log = Log::Take();
    ASSERT_EQ(log.size(), 1u);
    EXPECT_THAT(log[0].Text, HasSubstr("Level/Broken"));
    // The message names the place of the use in this test, and the digit after the colon shows
    // that a real line came along.
    EXPECT_THAT(
        log[0].Text,
        testing::ContainsRegex("Diarist was used while it is empty, at tests/engine/objects/LifecycleTest.cpp:[1-9]"));
}

TEST_F(LifecycleTest, ScenesTakeTheirObjectsWithThemAndTheFormerOneIsActiveAgain)
{
    Scene& menu = Scene::Create("Menu");
    menu.SetActive();
    Scene& level = Scene::Create("Level", 3);
    level.SetActive();
    const Ref<SceneObject> inLevel = SceneObject::Create("A");
    const Ref<SceneObject> kept = SceneObject::Create("B");
    MakePersistent(*kept);
    const Ref<Scene> handle = level;
    EXPECT_EQ(Scene::Named("Level"), handle);
    level.Unload();
    // The formerly active scene takes over at once, while the unloaded one still exists until the
    // frame has run.
    EXPECT_EQ(&Scene::Active(), &menu);
    EXPECT_TRUE(handle);
    Frame::Run();
    EXPECT_FALSE(handle);
    EXPECT_FALSE(inLevel);
    EXPECT_EQ(kept->OwnScene(), &Scene::Persistent());

    Scene::Create("Parked things");
    Scene& other = Scene::Create("Other", 4);
    menu.Unload();
    // Neither remaining scene was ever made active; Other, created with a number, is chosen over
    // the parked one, which isn't taken even when Other is gone.
    EXPECT_EQ(&Scene::Active(), &other);
    other.Unload();
    EXPECT_EQ(&Scene::Active(), &Scene::Persistent());
}

} // namespace

} // namespace Engine
