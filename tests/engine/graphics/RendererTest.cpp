/*
 * Renders small scenes from scene objects down to pixels and checks the colour at single places.
 * The fixture sets the screen size and makes one orthographic camera, and each test adds its own
 * renderers. Seen shoots a new picture at every call, so a test changes something and simply looks
 * again. The scenes are shared state outside the fixture, which is why its destructor unloads them
 * all.
 */
#include "engine/graphics/Renderer.h"

#include "engine/Frame.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Graphics.h"
#include "engine/graphics/LineRenderer.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Screen.h"
#include "tests/engine/graphics/Studio.h"

namespace Engine
{

namespace
{

// A scene with a camera that shows x and y from -1 to 1.
class RendererTest : public Studio
{
protected:
    RendererTest()
    {
        Screen::SetSize(90, 160);
        auto& camera = SceneObject::Create("Camera").SetPosition({0, 0, -10}).Add<Camera>();
        camera.SetOrthographic(true);
        // The size is half the height in units: 160 pixels show 32 units, so one unit is 5 pixels,
        // the factor Seen uses.
        camera.SetSize(16);
        camera.SetBackgroundColor({0, 0, 0, 1});
    }
    ~RendererTest() override { Scene::UnloadAll(); }

    // The scene owns the renderer, so the reference holds until the object is destroyed or the
    // scene is unloaded.
    static MeshRenderer& MakeSquare(const Vector3& position, std::shared_ptr<Material> material)
    {
        auto& renderer = SceneObject::Create("Square").SetPosition(position).Add<MeshRenderer>();
        renderer.SetMesh(Square());
        renderer.SetSharedMaterial(std::move(material));
        return renderer;
    }

    // The colour at a place in the world.
    Color32 Seen(float x, float y)
    {
        // The origin is in the middle, at pixel (45, 80). For x = 4.5 the column is 45 + 22.5, cut
        // down to 67.
        const Picture picture = TheGraphics.Shoot();
        return picture.At(static_cast<int>(45 + x * 5), static_cast<int>(80 + y * 5));
    }

    Graphics TheGraphics;
};

// Goes up the ranks one by one, from the shared material to the own one, to values for the whole
// renderer, to values for index 0, and then down again. The neighbour has the same shared material
// and shows that nothing leaks into it.
TEST_F(RendererTest, OwnValuesWinOverTheOwnMaterialAndThatOverTheSharedOne)
{
    const auto shared = Flat(Red);
    MeshRenderer &one = MakeSquare({0, 0, 0}, shared), &neighbour = MakeSquare({4, 0, 0}, shared);
    EXPECT_EQ(Seen(0, 0), Color32(Red));
    one.OwnMaterial()->SetColor("_Color", Green);
    EXPECT_EQ(Seen(0, 0), Color32(Green));
    one.SetColor("_Color", Blue);
    EXPECT_EQ(Seen(0, 0), Color32(Blue));
    EXPECT_EQ(one.ColorOf("_Color"), Blue);
    one.SetColor("_Color", White, 0);
    EXPECT_EQ(one.ColorOf("_Color"), White);

    // A copy looks as the source does now, and changes alone.
    auto copy = Copy(one.Object()).SetPosition({-4, 0, 0}).Get<MeshRenderer>();
    // The copy covers x from -5 to -3 and so doesn't touch the source, which ends at -1.
    EXPECT_EQ(Seen(-4, 0), Color32(White));
    // Values with and without an index are kept apart, so both sets must be emptied before the
    // material shows again.
    copy->SetValues({}, 0);
    copy->SetValues({});
    EXPECT_EQ(copy->ColorOf("_Color"), Green);
    copy->OwnMaterial()->SetColor("_Color", Red);

    one.SetValues({}, 0);
    one.SetValues({});
    // Green, though the copy's own material has just turned red: copying the object gave the copy
    // a material of its own.
    EXPECT_EQ(Seen(0, 0), Color32(Green));
    EXPECT_EQ(Seen(4, 0), Color32(Red));
    EXPECT_EQ(neighbour.SharedMaterial(), shared);
    shared->SetColor("_Color", Blue);
    EXPECT_EQ(Seen(4, 0), Color32(Blue));
}

TEST_F(RendererTest, WhatIsSwitchedOffIsNotSeenButHasItsBounds)
{
    MeshRenderer& renderer = MakeSquare({0, 0, 0}, Flat(Red));
    renderer.SetEnabled(false);
    EXPECT_EQ(Seen(0, 0), Color32(0, 0, 0));
    // The object is switched off before the renderer is switched on again, so now the object's
    // state alone hides the square.
    renderer.Object().SetActive(false);
    renderer.SetEnabled(true);
    EXPECT_EQ(Seen(0, 0), Color32(0, 0, 0));
    renderer.Object().SetPosition({3, 0, 0}).SetLocalScale({2, 1, 1});
    // The bounds follow the object even while it is inactive: 3 + 2 * 1 = 5.
    EXPECT_EQ(renderer.WorldBounds().Max, Vector3(5, 1, 0));
    renderer.Object().SetActive(true);
    EXPECT_EQ(Seen(4.5f, 0), Color32(Red));
    Destroy(renderer.Object());
    Frame::Run();
    EXPECT_EQ(Seen(4.5f, 0), Color32(0, 0, 0));
}

TEST_F(RendererTest, TheActiveSceneSaysWhatLiesBehind)
{
    // The scene becomes active before the camera is made, so the camera belongs to it and goes
    // when it is unloaded.
    Scene& level = Scene::Create("Level");
    level.SetActive();
    auto& camera = SceneObject::Create("Camera").Add<Camera>();
    // With the greater depth this camera is drawn after the fixture's, and its background covers
    // the whole picture.
    camera.SetDepth(1);
    camera.SetBackgroundColor(Blue);
    EXPECT_EQ(Seen(0, 0), Color32(Blue));
    level.Unload();
    Frame::Run();
    EXPECT_EQ(Seen(0, 0), Color32(0, 0, 0));
}

TEST_F(RendererTest, SpritesAreSlicedAndClipped)
{
    // Red edges around a green middle: 100 x 100 pixels, 2 x 2 units.
    const auto texture = std::make_shared<Texture>(100, 100);
    texture->SetPixels(std::vector<Color32>(10000, {255, 0, 0}));
    texture->SetPixels(25, 25, 50, 50, std::vector<Color32>(2500, {0, 255, 0}));
    auto& renderer = SceneObject::Create("Sprite").Add<SpriteRenderer>();
    renderer.SetSprite(std::make_shared<Sprite>(texture));
    // 100 pixels make 2 units, so the sprite reaches from -1 to 1 and its green middle from -0.5
    // to 0.5.
    EXPECT_EQ(renderer.WorldBounds().Max, Vector3(1, 1, 0));
    EXPECT_EQ(Seen(0, 0), Color32(0, 255, 0));
    EXPECT_EQ(Seen(0.7f, 0), Color32(255, 0, 0));

    renderer.SetColor({0, 1, 0, 0.5f});
    // Half of 255 over the black background gives 128, give or take one for rounding.
    EXPECT_THAT(Seen(0, 0), IsAbout(Color32(0, 128, 0), 1));
    renderer.SetColor({});

    renderer.SetMode(SpriteMode::Clipped);
    renderer.SetClip({0, 0, 0.25f, 1});
    // The clip keeps the left quarter of the 2 units, from -1 to -0.5. The bounds shrink with it.
    EXPECT_EQ(renderer.WorldBounds().Max, Vector3(-0.5f, 1, 0));
    EXPECT_EQ(Seen(-0.7f, 0), Color32(255, 0, 0));
    EXPECT_EQ(Seen(0, 0), Color32(0, 0, 0));

    renderer.SetMode(SpriteMode::Sliced);
    // Dimensions are in pixels, at the texture's 50 to a unit: 400 x 200 is 8 x 4 units, half of
    // which lies on each side.
    renderer.SetDimensions({400, 200});
    EXPECT_EQ(renderer.Size(), Vector2(8, 4));
    EXPECT_EQ(renderer.WorldBounds().Max, Vector3(4, 2, 0));
    // A width of nothing is allowed: the height stays and nothing is drawn.
    renderer.SetWidth(0);
    EXPECT_EQ(renderer.WorldBounds().Max, Vector3(0, 2, 0));
    EXPECT_EQ(Seen(0, 0), Color32(0, 0, 0));
}

TEST_F(RendererTest, ALineThatFacesTheCameraIsSeenUprightFromEverySide)
{
    auto& line = SceneObject::Create("Line").Add<LineRenderer>();
    line.SetColors(Red, Red);
    const Vector3 points[] = {{0, 1, 0}, {0, 6, 0}};
    line.SetPoints(points);
    line.SetFacesCamera(true);
    // The camera goes round the line and steps back along its own view, so the origin stays in the
    // middle. A line that didn't turn along would be seen from its edge at one of the two angles.
    for (const float turn : {0.0f, 90.0f}) {
        SceneObject& camera = Camera::All().front()->Object().SetRotation(Vector3(0, turn, 0));
        camera.SetPosition(camera.Forward() * -10.0f);
        EXPECT_EQ(Seen(0.3f, 5), Color32(255, 0, 0)) << turn;
        EXPECT_EQ(Seen(1, 5), Color32(0, 0, 0)) << turn;
        EXPECT_EQ(Seen(0, -3), Color32(0, 0, 0)) << turn;
    }
}

TEST_F(RendererTest, ALineLiesFlatAndRunsThroughItsPoints)
{
    Camera& camera = *Camera::All().front();
    // The camera looks straight down, so the second number given to Seen is z here.
    camera.Object().SetPosition({0, 10, 0}).SetRotation(Vector3(90, 0, 0));
    // The object stands far to the side, yet the line appears where its points say: they are
    // places in the world.
    auto& line = SceneObject::Create("Line").SetPosition({50, 0, 0}).Add<LineRenderer>();
    line.SetWidth(1, 1);
    line.SetColors(Red, Blue);
    EXPECT_EQ(Seen(0, 0), Color32(0, 0, 0));
    const Vector3 points[] = {{-6, 0, 0}, {0, 0, 0}, {0, 0, 6}};
    line.SetPoints(points);
    EXPECT_THAT(Seen(-5.8f, 0), IsAbout(Color32(250, 0, 5), 6));
    EXPECT_THAT(Seen(0, 5.8f), IsAbout(Color32(5, 0, 250), 6));
    // The colour runs along the length, 6 + 6 = 12 units. After 3 of them a quarter is blue: 191
    // and 64.
    EXPECT_THAT(Seen(-3, 0), IsAbout(Color32(191, 0, 64), 8));
    EXPECT_EQ(Seen(-3, 1), Color32(0, 0, 0));
    EXPECT_EQ(line.Points().size(), 3u);

    // It goes round the bend.
    line.SetWidth(4, 4);
    // With a half width of 2 the outer corner is round: (1.2, -1.2) is 1.7 from the bend and
    // covered, (1.8, -1.8) is 2.5 away and not, though a square corner would reach it.
    EXPECT_NE(Seen(1.2f, -1.2f), Color32(0, 0, 0));
    EXPECT_EQ(Seen(1.8f, -1.8f), Color32(0, 0, 0));
    EXPECT_NE(Seen(-1.8f, 1.8f), Color32(0, 0, 0));
    line.SetPoints({});
    EXPECT_EQ(Seen(-3, 0), Color32(0, 0, 0));
}

} // namespace

} // namespace Engine
