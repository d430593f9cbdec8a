/*
 * Feeds touches into the engine and checks what three components make of them: a surface that
 * tells of presses, drags and clicks, a thing that is dragged, and an area that is tapped. A
 * camera with a raycasting UICamera looks at a ball that carries the component under test. Press,
 * Move and Lift hand over one touch event and run a frame, so its handlers have had their turn
 * when the next line checks them.
 */
#include "core/kit/Drag3D.h"
#include "core/kit/SimpleInputManager.h"
#include "core/kit/TapArea.h"
#include "tests/core/kit/KitWorld.h"

namespace Tarmora
{

namespace
{

using Engine::Vector2;
using Engine::Vector3;

struct KitTouches : KitWorld
{
    template<class T>
    T& MakeBall()
    {
        auto& collider = Make<Engine::SphereCollider>("Ball", {1, 0, 0});
        // Off while it is put together, so that a SimpleInputManager has its collider by the time
        // it becomes active.
        collider.Object().SetActive(false);
        auto& touched = collider.Object().template Add<T>();
        if constexpr (std::is_same_v<T, SimpleInputManager>)
            Set(touched, "_collider", Engine::Ref<Engine::Collider>(collider));
        collider.Object().SetActive(true);
        return touched;
    }

    static void Press(Vector2 point)
    {
        Engine::InputFeed::TouchBegan(0, point);
        Run();
    }
    static void Move(Vector2 point)
    {
        Engine::InputFeed::TouchMoved(0, point);
        Run();
    }
    static void Lift(Vector2 point)
    {
        Engine::InputFeed::TouchEnded(0, point);
        Run();
    }

    Ambrell::UI::UICamera& Eye = []() -> Ambrell::UI::UICamera& {
        auto& camera = Make<Engine::Camera>("Camera", {0, 0, -10});
        auto& eye = camera.Object().Add<Ambrell::UI::UICamera>();
        eye.AssignRaycastLayerMask(Engine::LayerMask::Everything());
        Set(eye, "_raycastType", Ambrell::UI::RaycastType::Physics3D);
        return eye;
    }();
    // Has to stay below Eye: members are initialised in the order of their declaration, and this
    // one needs the camera.
    Vector2 Ball{Eye.HostCamera().ToScreen({1, 0, 0})};
};

} // namespace

TEST_F(KitTouches, ASurfaceTellsWhatTheFingerDoes)
{
    auto& surface = MakeBall<SimpleInputManager>();
    auto& blocker = Make<Engine::BoxCollider>("Blocker", {100, 0, 0});
    blocker.SetEnabled(false);
    Set(surface, "_blockerCollider", Engine::Ref<Engine::Collider>(blocker));
    std::string story;
    const auto tell = [&](const char* what) {
        // The word is captured by value because the parameter is gone once tell returns; the story
        // lives as long as the test.
        return [&story, what](const Vector3& point) {
            story += what + std::to_string(static_cast<int>(point.x - 500)) + "," +
                     std::to_string(static_cast<int>(point.z)) + " ";
        };
    };
    surface.Down.Add(surface, tell("down "));
    surface.Drag.Add(surface, tell("drag "));
    surface.Up.Add(surface, tell("up "));
    surface.Click.Add(surface, [&] { story += "click"; });
    const auto read = [&] { return std::exchange(story, {}); };
    const Vector2 start{Ball.x, Ball.y};
    const int x = static_cast<int>(start.x - 500);
    // Points carry the finger's place on the screen and a z of 5, so a shift in pixels can be
    // added to x.
    const auto at = [&](int shift) { return std::to_string(x + shift) + ",5 "; };

    Press(start);
    Move(start + Vector2(10, 0));
    Lift(start + Vector2(10, 0));
    EXPECT_EQ(read(), "down " + at(0) + "drag " + at(10) + "up " + at(10) + "click");

    // A click may be bound to stay near.
    surface.ClickSqrDeltaPos = 100;
    // The limit is squared: 10 pixels give 100 and still click, 11 give 121 and do not.
    for (const int way : {10, 11}) {
        Press(start);
        Lift(start + Vector2(way, 0));
        EXPECT_EQ(read().ends_with("click"), way == 10);
    }

    // The finger went down on a blocked surface and is still there when that opens.
    surface.SetBlocked(true);
    Press(start);
    Move(start);
    EXPECT_EQ(read(), "");
    surface.SetBlocked(false);
    Move(start + Vector2(5, 0));
    EXPECT_EQ(read(), "down " + at(5) + "drag " + at(5));
    surface.SetBlocked(true);
    Lift(start);
    // Blocked again before the lift, the surface tells a click but no up, and it still counts as
    // pressed.
    EXPECT_EQ(read(), "click");
    EXPECT_TRUE(surface.Pressed());
}

TEST_F(KitTouches, AThingKeepsItsPlaceUnderTheFinger)
{
    auto& thing = MakeBall<Drag3D>();
    std::string story;
    thing.Down.Add(thing, [&] { story += "down "; });
    // Released has to be told while IsDragging() is still true.
    thing.Released.Add(thing, [&] { story += thing.IsDragging() ? "released " : "too late "; });
    Run();

    const Vector2 grip = Ball + Vector2(20, 10), way{-150, 80};
    Press(grip);
    Move(grip + way);
    // The grip was 20 and 10 pixels off the centre and stays so, which is why the centre itself
    // moves by way. The third number is the depth from the camera at z -10 to the ball at 0.
    Engine::ExpectNear(Eye.HostCamera().ToScreen(thing.Position()), {Ball + way, 10}, 0.1f);
    EXPECT_NEAR(thing.Position().z, 0, 1e-3f);
    Lift(grip + way);
    Move(grip);
    EXPECT_EQ(story, "down released ");
    EXPECT_FALSE(thing.IsDragging());
}

TEST_F(KitTouches, AnAreaTellsOfPresses)
{
    auto& area = MakeBall<TapArea>();
    int presses = 0;
    area.Down.Add(area, [&] { ++presses; });
    Press(Ball);
    EXPECT_EQ(presses, 1);
    Lift(Ball);
    Press(Ball + Vector2(400, 0));
    EXPECT_EQ(presses, 1);
}

} // namespace Tarmora
