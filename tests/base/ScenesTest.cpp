/*
 * Checks loading and unloading of scenes, with the component that a load returns and the errors
 * for calls at the wrong time. The fixture writes small scenes to a temporary asset folder. Each
 * operation is awaited by a helper that puts its result or its error text into Story, and After
 * runs frames until something stands there.
 */
#include "base/SceneManagement/Scenes.h"

#include "engine/Frame.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "tests/engine/objects/AssetFolder.h"

#include <gmock/gmock.h>

namespace Ambrell::SceneManagement
{

class Mode : public Engine::Component, public ISceneComponent
{};

// Needs two frames to come and to go.
class SlowMode final : public Mode, public ISceneComponentLoadable
{
public:
    Engine::Task<> Load() override
    {
        co_await Engine::Frames(2);
        // Read only after the two frames, so the flag must stay set until the load has ended.
        if (MustFail)
            throw std::runtime_error("No luggage");
        IsReady = true;
    }
    Engine::Task<> Unload() override
    {
        co_await Engine::Frames(2);
        IsReady = false;
    }

    static inline bool MustFail = false;
    static inline bool IsReady = false;
};

namespace
{

struct ScenesTest : Engine::AssetFolder
{
    ScenesTest()
    {
        Engine::ComponentTypes::Add<Mode, SlowMode>();
        Write("Scenes.json", R"(["/Scenes/Level", "/Scenes/Slow", "/Scenes/Empty", "/Scenes/Lost"])");
        // The component sits on an inactive child below the second root, so the search has to go
        // deep and include what is switched off.
        Write("Scenes/Level.json", R"({"objects": [{"name": "Decoration"}, {"name": "Root", "children": [
            {"name": "Mode", "active": false, "components": [{"type": "Ambrell.SceneManagement.Mode"}]}]}]})");
        Write("Scenes/Slow.json",
              R"({"objects": [{"name": "Mode", "components": [{"type": "Ambrell.SceneManagement.SlowMode"}]}]})");
        Write("Scenes/Empty.json", R"({"objects": []})");
        // Listed among the scenes, but its content is an array and not an object, so loading it
        // fails.
        Write("Scenes/Lost.json", "[]");
        // These flags are static and would otherwise carry over from one test to the next.
        SlowMode::MustFail = SlowMode::IsReady = false;
    }

    // Errors become entries of Story too, since the task is forgotten and nobody else would
    // receive them.
    template<class T>
    Engine::Task<> Await(Engine::Task<Engine::Ref<T>> load)
    {
        try {
            const Engine::Ref<T> found = co_await load;
            Story.push_back(found ? found->Object().Name() + " in " + Engine::Scene::Active().Name() : "none");
        } catch (const std::exception& error) {
            Story.emplace_back(error.what());
        }
    }
    Engine::Task<> Await(Engine::Task<> unload)
    {
        try {
            co_await unload;
            Story.emplace_back("unloaded");
        } catch (const std::exception& error) {
            Story.emplace_back(error.what());
        }
    }

    // What the operation ends with.
    template<class Task>
    std::string After(Task task)
    {
        Story.clear();
        Await(task).Forget();
        // Five frames at most, so an operation that never ends gives "nothing" instead of hanging
        // the test.
        for (int i = 0; i < 5 && Story.empty(); ++i)
            Engine::Frame::Run();
        return Story.empty() ? "nothing" : Story.front();
    }

    std::vector<std::string> Story;
    Engine::Lifetime Lifetime;
    SceneReference Level{"Level"}, Slow{"Slow"}, Empty{"Empty"}, Lost{"Lost"};
};

} // namespace

TEST_F(ScenesTest, ALoadGivesTheScenesComponent)
{
    EXPECT_EQ(After(Scenes::Load<Mode>(Level)), "Mode in Level");
    EXPECT_EQ(After(Scenes::Load<Mode>(Level)), "Scene already loaded");
    // With false as the last argument a scene without the component is no error, and Level stays
    // the active scene.
    EXPECT_EQ(After(Scenes::Load<Mode>(Empty, LoadMode::Additive, false)), "none");
    EXPECT_EQ(Engine::Scene::Active().Name(), "Level");

    EXPECT_EQ(After(Scenes::Unload(Level)), "unloaded");
    EXPECT_FALSE(Level.Scene());
    EXPECT_EQ(After(Scenes::Unload(Level)), "Scene already unloaded");

    EXPECT_EQ(After(Scenes::Load<Mode>(Level, LoadMode::Single)), "Mode in Level");
    // The scenes replaced by a single load are gone one frame later at the latest.
    Engine::Frame::Run();
    EXPECT_FALSE(Empty.Scene());
}

TEST_F(ScenesTest, EachSceneIsBusyWithOneThing)
{
    Await(Scenes::Load<Mode>(Slow)).Forget();
    EXPECT_FALSE(Slow.Scene());
    EXPECT_EQ(After(Scenes::Load<Mode>(Slow)), "Scene loading in progress");
    EXPECT_EQ(After(Scenes::Unload(Slow)), "Scene already loading...");
    // Slow is still loading and its helper writes to the same Story, so Level has to finish first
    // for this to hold. Other scenes are not held up by a busy one.
    EXPECT_EQ(After(Scenes::Load<Mode>(Level)), "Mode in Level");
    for (int i = 0; i < 3; ++i)
        Engine::Frame::Run();
    EXPECT_TRUE(SlowMode::IsReady);
    EXPECT_EQ(After(Scenes::Unload(Slow)), "unloaded");
    EXPECT_FALSE(SlowMode::IsReady);
}

TEST_F(ScenesTest, AfterAFailureTheSceneCanBeLoadedAgain)
{
    // The second try must give the same error and not report a load in progress, which shows that
    // the failure freed the scene.
    for (int time = 0; time < 2; ++time)
        EXPECT_EQ(After(Scenes::Load<Mode>(Lost)), "there is no scene /Scenes/Lost");
    SlowMode::MustFail = true;
    EXPECT_EQ(After(Scenes::Load<Mode>(Slow)), "No luggage");
    // When the component's own Load throws, the scene that was already there is taken away again.
    EXPECT_FALSE(Slow.Scene());
    SlowMode::MustFail = false;
    EXPECT_EQ(After(Scenes::Load<SlowMode>(Slow)), "Mode in Slow");
    // Level holds a plain Mode, so asking for a SlowMode ends in an error and not in an empty
    // reference.
    EXPECT_THAT(After(Scenes::Load<SlowMode>(Level)), testing::HasSubstr("is not a"));
}

} // namespace Ambrell::SceneManagement
