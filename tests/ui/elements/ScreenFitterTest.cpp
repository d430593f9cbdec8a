/*
 * Checks that colliders and sprites are resized to what the camera of their layer shows. The
 * fixture sets a screen of 1 to 2 and a camera on layer 0; the tests then vary the screen, the
 * fitted axes or the layer.
 */
#include "ui/elements/ScreenFitter.h"

#include "tests/ui/UiWorld.h"
#include "ui/elements/BoxCollider2DScaler.h"
#include "ui/elements/SpriteRendererResizer.h"

namespace Ambrell::UI
{

namespace
{

using Engine::Vector2, Engine::Vector3;
using testing::ElementsAre;

struct ScreenFitterTest : UiWorld
{
    // 10 x 20 units.
    ScreenFitterTest()
    {
        Engine::Screen::SetSize(500, 1000);
        // Half the height that goes with a width of 10 at 9 to 16. On this narrower screen the
        // width stays 10 and the height grows to 10 / 0.5 = 20.
        MakeCamera(0).HostCamera().SetSize(10 / (9.0f / 16) / 2);
    }
};

TEST_F(ScreenFitterTest, CollidersFollowTheScreen)
{
    Engine::SceneObject& wall = Make<Engine::Collider2D>("Wall").Object();
    const Engine::Ref<Engine::Collider2D> collider = wall.Get<Engine::Collider2D>();
    auto& scaler = wall.Add<BoxCollider2DScaler>();
    Engine::ExpectNear(Vector3(collider->Size(), 0), {10, 20, 0});
    Engine::Frame::Run();

    scaler.Axes = Axes::Horizontal;
    Engine::Screen::SetSize(1000, 1000);
    Engine::Frame::Run();
    // A square screen is wider than 9 to 16, so here the height of 17.78 stays and the width
    // equals it. The collider's height keeps the old 20, as that axis is no longer fitted.
    EXPECT_NEAR(collider->Size().x, 10 / (9.0f / 16), 1e-4f);
    EXPECT_NEAR(collider->Size().y, 20, 1e-4f);
}

TEST_F(ScreenFitterTest, WithoutACameraNothingFits)
{
    // The fixture's camera is on layer 0, so layer 7 has none.
    MakeOn<Engine::Collider2D>(7, "Wall").Object().Add<BoxCollider2DScaler>();
    EXPECT_THAT(Logged(), ElementsAre("UI Camera is missing: Wall"));
}

TEST_F(ScreenFitterTest, SpritesCoverTheScreen)
{
    const Axes both = Axes::Horizontal | Axes::Vertical;
    struct
    {
        Axes Fitted;
        bool KeepAspect, MinAspect;
        Vector2 Offset;
        Vector3 Scale;
    } const cases[] = {
        {both, false, false, {0, 0}, {5, 20, 1}},
        {both, true, false, {0, 0}, {20, 20, 1}},
        {both, true, true, {0, 0}, {5, 5, 1}},
        {both, false, false, {0.1f, 0}, {5.1f, 20, 1}},
        {Axes::Vertical, false, false, {0, 0}, {3, 20, 1}},
        {Axes{}, false, false, {0, 0}, {3, 4, 1}},
    };
    // The sprite is 2 by 1, so covering 10 by 20 takes scales of 5 and 20. Keeping the aspect uses
    // the larger for both, _minAspect the smaller. The offset is added to the scale, an axis that
    // is not fitted keeps its 3 or 4, and z becomes 1 in each case.
    for (const auto& [fitted, keepAspect, minAspect, offset, scale] : cases) {
        Engine::SceneObject& sky = MakeSprite({2, 1}).Object().SetLocalScale({3, 4, 2});
        auto& resizer = sky.Add<SpriteRendererResizer>();
        Set(resizer, "_axes", fitted);
        Set(resizer, "_keepAspect", keepAspect);
        Set(resizer, "_minAspect", minAspect);
        Set(resizer, "_offset", offset);
        Engine::Frame::Run();
        Engine::ExpectNear(sky.LocalScale(), scale);
    }
}

} // namespace

} // namespace Ambrell::UI
