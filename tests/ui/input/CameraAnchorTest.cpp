/*
 * Checks that anchors put objects at the corners and edges of what their layer's camera shows, and
 * clear of covered parts of the screen. MakeAnchor places an anchor on the page layer at z 3;
 * SetScreen changes the screen and runs the frame in which the anchors follow. An anchor also
 * finds its first place without a frame, once both it and its camera exist.
 */
#include "ui/input/CameraAnchor.h"

#include "tests/ui/UiWorld.h"

namespace Ambrell::UI
{

namespace
{

using Engine::ExpectNear;
using testing::ElementsAre;
using testing::IsEmpty;

// The camera shows x from -10.8 to 10.8 and y from -19.2 to 19.2, 50 pixels a unit.
struct CameraAnchorTest : UiWorld
{
    CameraAnchorTest() { ScreenUtility::Init(); }

    static CameraAnchor& MakeAnchor(Ambrell::Anchor point, Engine::Ref<Engine::SceneObject> parent = {})
    {
        auto& anchor = MakeOn<CameraAnchor>(LayerManager::Page(), "Anchor", {0, 0, 3}, parent);
        anchor.SetAnchor(point);
        // Drops what was logged while the anchor was set up, such as a complaint about a camera
        // that is not there yet.
        Logged();
        return anchor;
    }

    static void SetScreen(int width, int height, Engine::Screen::Inset covered)
    {
        Engine::Screen::SetSize(width, height);
        Engine::Screen::SetInset(covered);
        Engine::Frame::Run();
    }
};

TEST_F(CameraAnchorTest, StaysAtItsPointOnEveryScreen)
{
    MakeCamera(LayerManager::Page());
    const CameraAnchor& corner = MakeAnchor(Ambrell::Anchor::UpperRight);
    CameraAnchor& edge = MakeAnchor(Ambrell::Anchor::MiddleLeft);
    // 100 pixels are 2 units at 50 a unit. They stay 2 on the tall screen below, where a unit has
    // 25 pixels.
    edge.SetOffsetY(100);
    ExpectNear(corner.Object().LocalPosition(), {10.8f, 19.2f, 3});
    ExpectNear(edge.Object().LocalPosition(), {-10.8f, 2, 3});

    // Twice as tall, and with half as many pixels to a unit.
    SetScreen(540, 1920, {});
    // The width stays 21.6 units, now on 540 pixels, so the height is 1920 / 25 = 76.8 and half of
    // it 38.4.
    ExpectNear(corner.Object().LocalPosition(), {10.8f, 38.4f, 3});
    ExpectNear(edge.Object().LocalPosition(), {-10.8f, 2, 3});
}

TEST_F(CameraAnchorTest, StandsThereBeforeTheFirstFrame)
{
    Engine::ResetStatics();
    Engine::Screen::SetInset({.Top = 100});
    MakeCamera(LayerManager::Page());
    // No frame has run, so the inset has to count at once: 19.2 - 100 / 50 = 17.2.
    ExpectNear(MakeAnchor(Ambrell::Anchor::UpperRight).Object().LocalPosition(), {10.8f, 17.2f, 3});
}

TEST_F(CameraAnchorTest, KeepsClearOfWhatCoversTheScreen)
{
    MakeCamera(LayerManager::Page());
    CameraAnchor &upper = MakeAnchor(Ambrell::Anchor::UpperLeft), &lower = MakeAnchor(Ambrell::Anchor::LowerRight),
                 &whole = MakeAnchor(Ambrell::Anchor::UpperLeft);
    for (CameraAnchor* anchor : {&upper, &lower, &whole})
        Set(*anchor, "_safeZoneOffset", Engine::Vector2(0.5f, 1));
    Set(whole, "_ignoreSafeZone", true);

    // A notch: nothing is covered below, so the lower edge stays.
    SetScreen(1080, 1920, {.Left = 50, .Top = 100});
    // The inset moves the anchor in by 1 and 2 units. The offset then goes outwards by 0.5 in x,
    // on the right as well, where nothing is covered, and down by 1 in y.
    ExpectNear(upper.Object().LocalPosition(), {-10.8f + 1 - 0.5f, 19.2f - 2 - 1, 3});
    ExpectNear(lower.Object().LocalPosition(), {10.8f + 0.5f, -19.2f, 3});
    ExpectNear(whole.Object().LocalPosition(), {-10.8f, 19.2f, 3});
    EXPECT_FLOAT_EQ(CameraAnchor::LeftBorder(), 1);
    EXPECT_FLOAT_EQ(CameraAnchor::TopBorder(), 2);
    EXPECT_FLOAT_EQ(CameraAnchor::RightBorder() + CameraAnchor::BottomBorder(), 0);

    SetScreen(1080, 1921, {.Bottom = 50});
    // The covered unit below lifts the anchor by 1, and the offset takes it down by 1 again.
    EXPECT_NEAR(lower.Object().LocalPosition().y, -19.21f + 1 - 1, 0.01f);
}

TEST_F(CameraAnchorTest, BelowAnotherAnchorItsHeightIsCountedFromThere)
{
    MakeCamera(LayerManager::Page());
    const CameraAnchor& bar = MakeAnchor(Ambrell::Anchor::UpperCenter);
    const CameraAnchor& button = MakeAnchor(Ambrell::Anchor::LowerRight, bar.Object());
    // The parent stands at y 19.2, so the local y has to be -38.4 to reach the lower edge. z adds
    // up to 3 + 3.
    ExpectNear(button.Object().Position(), {10.8f, -19.2f, 6});
    SetScreen(540, 1920, {});
    ExpectNear(button.Object().Position(), {10.8f, -38.4f, 6});
}

TEST_F(CameraAnchorTest, FindsItsPlaceWhenItsCameraComesLater)
{
    CameraAnchor& anchor = MakeAnchor(Ambrell::Anchor::LowerLeft);
    anchor.ForceUpdateTransform();
    EXPECT_THAT(Logged(), ElementsAre("Camera null"));
    MakeCamera(LayerManager::Popup());
    // A camera of another layer does not place the anchor.
    ExpectNear(anchor.Object().Position(), {0, 0, 3});
    MakeCamera(LayerManager::Page());
    ExpectNear(anchor.Object().Position(), {-10.8f, -19.2f, 3});
    EXPECT_THAT(Logged(), IsEmpty());
}

} // namespace

} // namespace Ambrell::UI
