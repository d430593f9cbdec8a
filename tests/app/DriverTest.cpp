/*
 * Drives a small scene through text commands and checks the answers. The fixture builds the scene
 * on a freshly reset platform, and its Driver turns commands into frames, touches or a look at the
 * scene. A touched bell leaves a report, which the events command hands out, and changes the
 * fields _rings and _trail, which get reads. Commands count pixels from the top while Input counts
 * them from the bottom, so a touch at 80 30 is recorded as 80, 70 on this screen of height 100.
 */
#include "app/Driver.h"

#include "engine/graphics/Camera.h"
#include "engine/graphics/Graphics.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/GraphicsContext.h"
#include "engine/platform/Input.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Random.h"
#include "engine/platform/Reports.h"
#include "engine/platform/Screen.h"
#include "tests/engine/objects/AssetFolder.h"

#include <gmock/gmock.h>

namespace Hall
{

using namespace Engine;

// Counts its touches, and hops about.
class Bell final : public Component
{
public:
    // The commands get and tree reach the private fields through this list, and tree shows them in
    // this order.
    static void Describe(Fields<Bell>& fields) { fields.Add<&Bell::_rings, &Bell::_trail, &Bell::_neighbour>(); }

private:
    // The count goes up before it is reported, so the first press says 1.
    void OnPointerPressed() override { Reports::Add("ring", {{"times", ++_rings}}); }
    void OnPointerHeld() override { _trail.push_back(Input::Touches().at(0).Position); }
    void OnUpdate() override
    {
        // Uses up random numbers in each update, so that runs with different seeds end at
        // different depths. The camera is orthographic, so depth doesn't move a bell on the
        // screen.
        Object().SetLocalPositionZ(Random::Real(0, 1));
        // Ends the run from within a frame, as a game would. EndsByCommandOrWithTheGame gets here
        // with its third tap.
        if (_rings == 3)
            Application::Quit(4);
    }

    int _rings = 0;
    std::vector<Vector2> _trail;
    // Stays unset, so tree shows it as null.
    Ref<SceneObject> _neighbour;
};

// A camera that shows 10 x 10 units on 100 x 100 pixels, and two bells before it.
class DriverTest : public testing::Test
{
protected:
    // Ten pixels are one unit and the origin is in the middle of the screen, so the bell at (2, 1)
    // appears at 50 + 20 = 70 and 50 - 10 = 40.
    DriverTest()
    {
        Platform::Reset();
        Screen::SetSize(100, 100);
        auto& camera = SceneObject::Create("Camera").SetLocalPosition(0, 0, -5).Add<Camera>();
        camera.SetOrthographic(true);
        camera.SetSize(5);
        SceneObject& shelf = SceneObject::Create("Shelf");
        // The bell at x = 2 is made first, so it is the one meant by a name that fits both. Bell#2
        // is the one at -2.
        for (const float x : {2.0f, -2.0f}) {
            SceneObject& bell = SceneObject::Create("Big bell", shelf).SetLocalPosition(x, 1, 0);
            bell.Add<BoxCollider>();
            bell.Add<Bell>();
        }
        SceneObject::Create("Far away").SetLocalPosition(50, 0, 0);
        // Can't be found or tapped, but still counts among the objects of stats.
        SceneObject::Create("Hidden").SetActive(false);
    }
    ~DriverTest() override
    {
        // Scene, pointer and platform are shared by the whole process and would otherwise reach
        // into the next test.
        Scene::UnloadAll();
        Pointer::Reset();
        Platform::Reset();
    }

    std::string Run(std::string_view command) { return _driver.Run(command); }
    // Reads from the first of the two bells, as the name fits both.
    std::string ValueOf(const std::string& field) { return Run(R"(get "Big bell" Bell )" + field); }

    Skyquay::Driver _driver;
};

using testing::HasSubstr;
using testing::MatchesRegex;

TEST_F(DriverTest, FindsObjectsByNamePathAndClass)
{
    const std::string both = Run(R"(find "Big bell")");
    EXPECT_EQ(both, R"({"found": [)"
                    R"({"path": "Shelf/Big bell", "position": [2, 1, 0], "screen": [70, 40]}, )"
                    R"({"path": "Shelf/Big bell", "position": [-2, 1, 0], "screen": [30, 40]}]})");
    EXPECT_EQ(Run(R"(find "Shelf/Big bell")"), both);
    EXPECT_EQ(Run("find Hall.Bell"), both);
    EXPECT_EQ(Run("find Bell#2"),
              R"({"found": [{"path": "Shelf/Big bell", "position": [-2, 1, 0], "screen": [30, 40]}]})");
    EXPECT_EQ(Run(R"(find "Far away")"),
              R"({"found": [{"path": "Far away", "position": [50, 0, 0], "screen": null}]})");
    // Numbers start at 1 and end with the last match, a class name must be whole, and inactive
    // objects are left out.
    for (const char* nothing : {"find Bell#3", "find Bell#0", "find ell", "find Hidden", "find Nobody"})
        EXPECT_EQ(Run(nothing), R"({"found": []})") << nothing;
}

TEST_F(DriverTest, TouchesObjectsAndPoints)
{
    // A tap takes three frames and presses in the first. The next tap therefore begins after frame
    // 3 and rings in frame 4, at 4/60 s.
    EXPECT_THAT(Run(R"(tap "Big bell")"), HasSubstr(R"({"touched": "Shelf/Big bell", "frame": 3,)"));
    EXPECT_EQ(ValueOf("_rings"), R"({"value": 1})");
    Run("tap 30 40");
    EXPECT_EQ(Run("get Bell#2 Bell _rings"), R"({"value": 1})");
    EXPECT_THAT(Run("tap 50 90"), HasSubstr(R"({"touched": null,)"));
    EXPECT_EQ(Run("events"), R"({"events": [)"
                             R"({"event": "ring", "frame": 1, "time": 0.016666666666666666, "times": 1}, )"
                             R"({"event": "ring", "frame": 4, "time": 0.06666666666666667, "times": 1}]})");
    // Asking for the events takes them away.
    EXPECT_EQ(Run("events"), R"({"events": []})");
}

TEST_F(DriverTest, ShowsAnObjectWithWhatIsOnAndBelowIt)
{
    const std::string bell = Run("tree Bell#2");
    EXPECT_THAT(bell, testing::StartsWith(R"({"path": "Shelf/Big bell", "active": true, "position": [-2, 1, 0], )"
                                          R"("rotation": [0, 0, 0], "scale": [1, 1, 1], )"
                                          R"("components": [{"type": "Engine.BoxCollider", )"));
    EXPECT_THAT(bell, testing::EndsWith(R"({"type": "Hall.Bell", "_rings": 0, "_trail": [], "_neighbour": null}], )"
                                        R"("children": []})"));
    // Objects further down are given by name only.
    EXPECT_THAT(Run("tree Shelf"), HasSubstr(R"("children": [{"name": "Big bell"}, {"name": "Big bell"}]})"));

    const auto board = std::make_shared<Mesh>();
    board->SetBounds({{-2, -1, 0}, {2, 1, 0}});
    SceneObject& sign = SceneObject::Create("Sign").SetLocalPosition(1, 2, 3);
    // Sign has no mesh of its own, so its box comes from this child: half of 4 x 2 units around
    // (1, 2, 3) goes from 0 to 2 and from 1.5 to 2.5.
    SceneObject::Create("Board", sign).SetLocalScale(0.5f).Add<MeshRenderer>().SetMesh(board);
    EXPECT_THAT(Run("tree Sign"), HasSubstr(R"("box": [[0, 1.5, 3], [2, 2.5, 3]], "components")"));
}

using DriverFiles = AssetFolder;
// The tree command also shows a template from the asset folder, named with a leading slash and
// without its ending. The alias gives this test a suite name of its own, as one suite can't mix
// two fixtures.
TEST_F(DriverFiles, ShowATemplate)
{
    Write("Signs/Exit.json", R"({"children": [{"name": "Board"}]})");
    EXPECT_THAT(Skyquay::Driver().Run("tree /Signs/Exit"), HasSubstr(R"("children": [{"name": "Board"}])"));
}

TEST_F(DriverTest, AFingerMovesUntilItIsLifted)
{
    // Each touch command runs one frame. The press isn't noted in _trail, but the move and the
    // step after it are, which makes two entries at 80, 70.
    Run("touch down 70 40");
    Run("touch move 80 30");
    Run("step 1");
    Run("touch up");
    Run("step 2");
    EXPECT_EQ(ValueOf("_trail"), R"({"value": [[80, 70], [80, 70]]})");
}

TEST_F(DriverTest, TellsWhatWasLogged)
{
    // Drops what was logged before, so that the answer holds just these three.
    Log::Take();
    Log::Line("Boarding");
    Log::Warning("Late");
    Log::Error("\"Lost\"");
    EXPECT_EQ(Run("log"), R"({"log": [{"level": "line", "text": "Boarding"}, {"level": "warning", "text": "Late"}, )"
                          R"({"level": "error", "text": "\"Lost\""}]})");
    EXPECT_EQ(Run("log"), R"({"log": []})");
}

TEST_F(DriverTest, CountsWhatFramesCost)
{
    Run("step 10");
    // The six objects are the camera, the shelf, two bells, the far one and the hidden one.
    // Nothing is drawn because this driver has no Graphics.
    EXPECT_THAT(Run("stats"), MatchesRegex(R"(\{"frames": 10, "ms": [0-9.]+, "worst_ms": [0-9.]+, "draws": 0, )"
                                           R"("triangles": 0, "objects": 6, "blocks": 0, )"
                                           R"("frames_with_blocks": [0-9]+, "megabytes": [0-9.]+\})"));
    // The finger's position is written down: the list needs more room.
    Run("touch down 70 40");
    Run("touch move 70 41");
    // Stats count from the last time they were asked for, so this is 2 frames and not 12.
    EXPECT_THAT(Run("stats"), testing::AllOf(HasSubstr(R"("frames": 2,)"), testing::Not(HasSubstr(R"("blocks": 0)"))));
}

TEST_F(DriverTest, DrawsWhenAsked)
{
    const std::string file = Files::DataFolder() + "/picture.png";
    EXPECT_THAT(Run("shot " + file), HasSubstr("error"));

    // Declared before graphics, so it is still there when graphics is destroyed.
    const auto context = OpenOffscreenContext();
    Graphics graphics;
    Skyquay::Driver driver(&graphics);
    EXPECT_THAT(driver.Run("shot " + file), HasSubstr(R"("width": 100, "height": 100)"));
    EXPECT_TRUE(Files::Read(file));
    EXPECT_THAT(driver.Run("shot " + Files::DataFolder() + "/no/where.png"), HasSubstr("error"));
}

TEST_F(DriverTest, MistakesAreAnsweredAndTheRunGoesOn)
{
    const std::pair<const char*, const char*> mistakes[] = {
        {"dance", "there is no command"},
        {"", "there is no command"},
        {"step", "step N"},
        {"step 1 2", "step N"},
        {"step x", "is no number"},
        {"step -1", "backwards"},
        {"find \"Big", "double quote"},
        {"get Nobody Bell _rings", "no object Nobody"},
        {"tree Nobody", "no object Nobody"},
        {"get Shelf Bell _rings", "Shelf has no Bell"},
        {"get Bell Bell _clapper", "no field _clapper"},
        {"tap Nobody", "no active object"},
        {"tap Hidden", "no active object"},
        {"tap \"Far away\"", "out of view"},
        {"touch sideways", "a touch goes"},
    };
    for (const auto& [command, complaint] : mistakes)
        EXPECT_THAT(Run(command), testing::AllOf(HasSubstr(R"({"error": ")"), HasSubstr(complaint))) << command;
    // None of the mistakes let a frame pass.
    EXPECT_EQ(Run("step 0"), R"({"frame": 0, "time": 0})");
}

TEST_F(DriverTest, EndsByCommandOrWithTheGame)
{
    for (int i = 0; i < 3; ++i)
        Run("tap Bell");
    // The taps ring in frames 1, 4 and 7. The third ring quits during frame 7, and from then on
    // step runs nothing, so the frame stays 7.
    EXPECT_TRUE(_driver.IsOver());
    EXPECT_THAT(Run("step 100"), HasSubstr(R"("frame": 7,)"));

    Platform::Reset();
    EXPECT_FALSE(_driver.IsOver());
    EXPECT_EQ(Run("quit"), "{}");
    EXPECT_TRUE(_driver.IsOver());
}

TEST_F(DriverTest, DragsBetweenNamesAndPoints)
{
    // One frame presses, two move and one lifts. The moves from 70 40 go to 50 60 and 30 80, which
    // Input holds as 50, 40 and 30, 20.
    EXPECT_THAT(Run("drag Bell 30 80 2"), HasSubstr(R"("frame": 4,)"));
    Run("drag 70 40 10 10 1");
    EXPECT_EQ(ValueOf("_trail"), R"({"value": [[50, 40], [30, 20], [10, 90]]})");
    // In turn: no end, an end that isn't active, no steps, and a word too many.
    for (const char* wrong : {"drag 70 40", "drag Bell Hidden", "drag Bell Bell 0", "drag Bell Bell 1 2"})
        EXPECT_THAT(Run(wrong), HasSubstr("error")) << wrong;
}

// Two processes in a row, as it were.
TEST(DrivenRuns, AreAlikeWithTheSameSeed)
{
    // Uses the fixture by hand. TestBody must be defined for the struct to be created at all, and
    // each OneRun is a temporary that cleans up at the end of its statement, before the next run
    // begins.
    struct OneRun : DriverTest
    {
        explicit OneRun(std::uint64_t seed)
        {
            // Must come after the fixture's constructor, which resets the platform.
            Random::Seed(seed);
            Run("tap Bell");
            Run("step 20");
            Story = Run("find Bell") + Run("events");
        }
        void TestBody() override {}

        std::string Story;
    };
    const std::string first = OneRun(5).Story;
    EXPECT_EQ(OneRun(5).Story, first);
    EXPECT_NE(OneRun(6).Story, first);
}

} // namespace Hall
