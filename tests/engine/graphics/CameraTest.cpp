/*
 * Checks a camera's measures against each other and against its matrices, and which camera counts
 * as the main one. Screen points are in pixels from the lower left, with the distance ahead of the
 * camera as z; viewport points run from 0 to 1 instead. Each test starts from a reset platform and
 * unloads its scenes at the end, because the main camera is looked up globally.
 */
#include "engine/graphics/Camera.h"

#include "engine/objects/Scene.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"
#include "tests/Near.h"

#include <glm/geometric.hpp>
#include <gtest/gtest.h>

namespace Engine
{

namespace
{

struct CameraTest : testing::Test
{
    CameraTest() { Platform::Reset(); }
    ~CameraTest() override { Scene::UnloadAll(); }

    static Camera& Make(const char* name) { return SceneObject::Create(name).Add<Camera>(); }
};

TEST_F(CameraTest, TheWholeComposedRectangleStaysInView)
{
    Camera& camera = Make("Camera");
    camera.SetOrthographic(true);
    // The composed rectangle is 21.6 x 38.4. A taller screen keeps the width and shows more
    // height: 2400 * 21.6 / 1080 = 48. A wider one keeps the height: 1536 * 38.4 / 2048 = 28.8.
    struct
    {
        int Width, Height;
        Vector2 Shown;
    } cases[] = {{1080, 1920, {21.6f, 38.4f}}, {1080, 2400, {21.6f, 48}}, {1536, 2048, {28.8f, 38.4f}}};
    for (const auto& [width, height, shown] : cases) {
        Screen::SetSize(width, height);
        const Rectangle extents = camera.Extents();
        EXPECT_NEAR(extents.Width, shown.x, 1e-3f);
        EXPECT_NEAR(extents.Height, shown.y, 1e-3f);
        EXPECT_NEAR(extents.X, -shown.x / 2, 1e-3f);
        EXPECT_NEAR(camera.UnitsPerPixel(), shown.x / width, 1e-6f);
    }
}

TEST_F(CameraTest, FromTheScreenToTheWorldAndBack)
{
    Camera& camera = Make("Camera");
    camera.Object().SetPosition({1, 2, -100}).SetRotation(Vector3(10, 20, 30));
    for (const bool isOrthographic : {true, false}) {
        SCOPED_TRACE(isOrthographic);
        camera.SetOrthographic(isOrthographic);
        const Vector3 world = camera.ToWorld({200, 1700, 12});
        ExpectNear(camera.ToScreen(world), {200, 1700, 12}, 0.01f);
        const Ray ray = camera.RayThrough({200, 1700});
        // The cross product of parallel vectors is zero, so the point lies on the ray's line.
        ExpectNear(glm::cross(glm::normalize(world - ray.Origin), ray.Direction), Vector3(0));

        // What is drawn stands where the measures say.
        const Vector4 clip = camera.Projection() * camera.WorldToCamera() * Vector4(world, 1);
        const Vector3 viewport = camera.ToViewport(world);
        // Clip space runs from -1 to 1 and is halved and shifted to 0 to 1. Both sides take z from
        // the clip point, so only x and y are really compared.
        ExpectNear(Vector3(clip) / clip.w * 0.5f + 0.5f, Vector3(viewport.x, viewport.y, (clip.z / clip.w + 1) / 2));
        const Vector4 nearPlane = camera.Projection() * Vector4(0, 0, camera.Near(), 1);
        EXPECT_NEAR(nearPlane.z / nearPlane.w, -1, 1e-4f);
    }

    camera.Object().SetPosition({0, 0, -10}).SetRotation(Vector3(0));
    // In perspective all pixels meet in the camera at distance 0; the orthographic view below
    // keeps them apart.
    ExpectNear(camera.ToWorld({1080, 0, 0}), {0, 0, -10});
    // Behind the camera: mirrored, and no nearer to the edge than in front.
    const Vector3 ahead = camera.ToViewport({1, 2, 0});
    ExpectNear(camera.ToViewport({1, 2, -20}), {1 - ahead.x, 1 - ahead.y, -10});
    camera.SetOrthographic(true);
    ExpectNear(camera.ToWorld({1080, 0, 0}), {10.8f, -19.2f, -10});
}

TEST_F(CameraTest, TheMainCameraIsTheActiveScenes)
{
    EXPECT_EQ(Camera::Main(), nullptr);
    Camera& other = Make("Other");
    EXPECT_EQ(Camera::Main(), nullptr);
    other.SetMain(true);
    Scene& level = Scene::Create("Level");
    level.SetActive();
    EXPECT_EQ(Camera::Main().Get(), &other);
    Camera& own = Make("Own");
    // Both cameras are marked as main now; once this one is disabled, the other takes over again.
    own.SetMain(true);
    EXPECT_EQ(Camera::Main().Get(), &own);
    own.SetEnabled(false);
    EXPECT_EQ(Camera::Main().Get(), &other);
}

} // namespace

} // namespace Engine
