/*
 * Moves a rider frame by frame and checks where a following camera shows it. The fixture sets up
 * the main camera, the follower and the rider; Run moves the rider and Seen measures its place in
 * the viewport.
 */
#include "engine/graphics/FollowCamera.h"

#include "tests/engine/physics/SmallWorld.h"

namespace Engine
{

namespace
{

struct FollowCameraTest : SmallWorld
{
    FollowCameraTest()
    {
        Lens.SetMain(true);
        Lens.Object().SetRotation({30, 20, 0});
        Follow.TargetOffset = {0, 1, 0};
        Follow.ScreenY = 0.3f;
        Follow.Distance = 6;
    }

    void Run(int frames, const Vector3& speed = Vector3(0))
    {
        for (int i = 0; i < frames; ++i) {
            // Speed is per second at 60 frames a second. The rider moves first, so the frame
            // already sees its new place.
            Rider.SetPosition(Rider.Position() + speed / 60.0f);
            Frame::Run();
        }
    }
    Vector3 Seen(const Vector3& lag = Vector3(0)) const
    {
        return Lens.ToViewport(Rider.Position() + Follow.TargetOffset - lag);
    }

    // Stands before Lens, whose initializer reads it.
    const Vector3 Start{3, 4, -20};
    // The middle across, then ScreenY and Distance as set above.
    const Vector3 Framed{0.5f, 0.3f, 6};
    Camera& Lens = Make<Camera>("Camera", Start);
    FollowCamera& Follow = Make<FollowCamera>("Follow");
    SceneObject& Rider = SceneObject::Create("Rider");
};

} // namespace

TEST_F(FollowCameraTest, FramesItsTargetUntilItIsSwitchedOff)
{
    Run(2);
    ExpectNear(Lens.Object().Position(), Start);
    Follow.SetTarget(Rider);
    Run(5, {1, 0, 10});
    ExpectNear(Seen(), Framed);
    ExpectNear(Lens.Object().EulerAngles(), {30, 20, 0});

    const Vector3 last = Lens.Object().Position();
    Follow.SetEnabled(false);
    Run(5, {1, 0, 10});
    ExpectNear(Lens.Object().Position(), last);
}

TEST_F(FollowCameraTest, GlidesToANewTargetAndLagsAlongDampedAxesOnly)
{
    Follow.GlideTime = 1;
    Follow.Damping = {0.2f, 0, 0};
    Follow.SetTarget(Rider);
    Run(1);
    ExpectNear(Lens.Object().Position(), Start, 0.05f);
    // Three seconds outlast the glide. What remains is speed times damping, 2 * 0.2 = 0.4 along x;
    // z has no damping and no lag, even at speed 10.
    Run(180, {2, 0, 10});
    ExpectNear(Seen({2 * 0.2f, 0, 0}), Framed);
    Run(180);
    ExpectNear(Seen(), Framed);
}

} // namespace Engine
