/*
 * Checks when delayed calls come, and how MainThreadHelper brings actions and application events
 * to the main thread. Tell makes callbacks that add a word to Story, so the tests read the order
 * of calls from it after running frames.
 */
#include "base/DelayedCalls/DelayedCall.h"
#include "base/MainThreadHelper/MainThreadHelper.h"
#include "engine/platform/Application.h"
#include "engine/tasks/Waits.h"
#include "tests/base/SmallBase.h"

#include <thread>

namespace Ambrell
{

namespace
{

struct CallsTest : SmallBase
{
    std::function<void()> Tell(std::string what)
    {
        // Holds the test itself, so the callback must not be called after the test is gone.
        return [this, what] { Story.push_back(what); };
    }
};

} // namespace

// --- DelayedCall ---

TEST_F(CallsTest, CallsComeAfterSecondsAfterFramesAndInTheNextFrame)
{
    // The first four are told apart by frame and order: three come in the first frame, with "0
    // frames" last although it was asked for before "next frame", and "1 frame" comes in the
    // second.
    DelayedCall::Run(Engine::Seconds(0), Lifetime, Tell("0 s"));
    DelayedCall::RunAfterFrames(0, Lifetime, Tell("0 frames"));
    DelayedCall::RunAfterFrames(1, Lifetime, Tell("1 frame"));
    DelayedCall::RunNextFrame(Lifetime, Tell("next frame"));
    DelayedCall::Run(Engine::Seconds(0.05), Lifetime, Tell("0.05 s"));
    EXPECT_THAT(Story, IsEmpty());

    RunFrames();
    EXPECT_THAT(Story, ElementsAre("0 s", "next frame", "0 frames"));
    RunFrames();
    EXPECT_EQ(Story.back(), "1 frame");
    RunFrames();
    EXPECT_EQ(Story.back(), "0.05 s");
}

TEST_F(CallsTest, StoppedCallsAndThoseOfAGoneOwnerNeverCome)
{
    const auto stopped = DelayedCall::RunNextFrame(Lifetime, Tell("stopped"));
    DelayedCall::Stop(stopped);
    // An empty handle is accepted and stops nothing.
    DelayedCall::Stop({});
    auto& owner = Engine::SceneObject::Create("Owner");
    DelayedCall::Run(Engine::Seconds(0.1), owner, Tell("of the gone owner"));
    Engine::Destroy(owner);
    DelayedCall::RunNextFrame(Lifetime, Tell("comes"));
    // An empty function is accepted too, and leaves no error.
    DelayedCall::RunNextFrame(Lifetime, std::function<void()>());
    // Ten frames are well beyond the 0.1 seconds, as three were enough for 0.05 above, so a call
    // that was going to come would have come.
    RunFrames(10);
    EXPECT_THAT(Story, ElementsAre("comes"));

    DelayedCall::Run(Engine::Seconds(0.1), Lifetime, Tell("one"));
    DelayedCall::RunAfterFrames(2, Lifetime, Tell("two"));
    DelayedCall::StopAll();
    RunFrames(10);
    EXPECT_THAT(Story, ElementsAre("comes"));
    EXPECT_THAT(Errors(), IsEmpty());
}

// --- MainThreadHelper ---

TEST_F(CallsTest, ActionsOfOtherThreadsRunInOrderWithWhatTheyAddAndDespiteErrors)
{
    // Must run on the main thread and before the other thread starts, which relies on the helper
    // being there.
    MainThreadHelper::BeforeSceneLoad();
    MainThreadHelper::ApplicationUpdate.Add(Lifetime, Tell("update"));
    MainThreadHelper::ApplicationOnGui.Add(Lifetime, Tell("gui"));
    // Joined before a frame runs, so the actions are all waiting by then and Story is still empty.
    std::thread([this] {
        EXPECT_FALSE(MainThreadHelper::IsMainThread());
        MainThreadHelper::Run([this] {
            EXPECT_TRUE(MainThreadHelper::IsMainThread());
            Story.emplace_back("A");
            // Added while the actions run, so it comes after C but still in the same frame.
            MainThreadHelper::Run(Tell("added by A"));
        });
        MainThreadHelper::Run({});
        // The error goes to the log, and C runs nevertheless.
        MainThreadHelper::Run([] { throw std::runtime_error("B fails"); });
        MainThreadHelper::Run(Tell("C"));
    }).join();
    EXPECT_THAT(Story, IsEmpty());

    RunFrames();
    EXPECT_THAT(Story, ElementsAre("A", "C", "added by A", "update", "gui"));
    EXPECT_THAT(Errors(), ElementsAre("B fails"));
    RunFrames();
    // The actions ran once. The second frame adds just "update" and "gui" to the five entries.
    EXPECT_EQ(Story.size(), 7);
}

TEST_F(CallsTest, TellsOfFocusPauseAndTheEnd)
{
    MainThreadHelper::BeforeSceneLoad();
    MainThreadHelper::ApplicationFocusChanged.Add(
        Lifetime, [this](bool hasFocus) { Story.emplace_back(hasFocus ? "focus" : "no focus"); });
    MainThreadHelper::ApplicationPauseStatusChanged.Add(
        Lifetime, [this](bool paused) { Story.emplace_back(paused ? "paused" : "resumed"); });
    MainThreadHelper::ApplicationQuit.Add(Lifetime, Tell("quit"));

    Engine::Application::SetFocus(false);
    Engine::Application::SetPaused(true);
    RunFrames();
    Engine::Application::SetPaused(false);
    Engine::Application::SetFocus(true);
    RunFrames(2);
    // Takes the helper down with its scene, which is what tells of the end.
    Engine::Scene::UnloadAll();
    EXPECT_THAT(Story, ElementsAre("no focus", "paused", "resumed", "focus", "quit"));

    // After the end an action is dropped quietly, while starting a routine throws.
    MainThreadHelper::Run(Tell("too late"));
    EXPECT_ANY_THROW(MainThreadHelper::StartRoutineFromMainThread({}));
    RunFrames();
    EXPECT_EQ(Story.back(), "quit");
}

TEST_F(CallsTest, ThereIsOneHelper)
{
    // Two helpers placed by hand are one too many: both go, and BeforeSceneLoad makes its own.
    for (int i = 0; i < 2; ++i)
        Engine::SceneObject::Create("Placed").Add<MainThreadHelper>();
    MainThreadHelper::BeforeSceneLoad();
    EXPECT_THAT(Errors(), ElementsAre("More than one MainThreadHelper in the scene; all are removed."));
    Engine::SceneObject::Create("Late").Add<MainThreadHelper>();
    RunFrames();
    // Both placed ones and the late one are gone, which leaves the helper in the persistent scene.
    EXPECT_EQ(Engine::Scene::CountObjects(), 1);
    EXPECT_EQ(Engine::Scene::Persistent().Roots().front()->Name(), "MainThreadHelper");
}

} // namespace Ambrell
